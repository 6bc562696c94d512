/*
 * Gives a page one function that shares a tournament, either as an item with a link or as a
 * message with its title, weekday and time.
 */
import type { Tournament } from '@/contract/tournaments';
import { clockFull } from '@/core/format/clockFull';
import { INDIA, weekdayDay } from '@/core/format/dates/dayWords';
import { useStrings } from '@/core/locale/useStrings';
import { useShareItem } from '@/features/share/useShareItem';
import { shareOrCopy } from '@/media/sharing/shareOrCopy';

/** With a link where one can be written, else in words alone. */
export function useShareTournament(communityId: string) {
  // May be missing, which is why it is tested before each use below.
  const shareItem = useShareItem(communityId);
  // Needed for the message alone; the item takes just the slug, id and title.
  const { shareMessage } = useStrings().lightKinds.tournament;
  return ({ id, title, startsAt }: Tournament) =>
    shareItem
      ? shareItem({ slug: 'tournament', id, title })
      : shareOrCopy({
          message: shareMessage(title, `${weekdayDay(startsAt, INDIA)}, ${clockFull(startsAt)}`),
        });
}
