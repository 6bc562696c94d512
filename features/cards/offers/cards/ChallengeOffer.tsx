/*
 * Draws a challenge in one of two ways. An owner whose day lies between 1 and the length gets the
 * check-in card, with progress from the challenge query; others, and an owner before the start or
 * after the end, get the band offer to join or open. The check-in card does not wait for the
 * query: it draws from the card first and gains streak, faces and counts once the answer is there.
 */
import { useQuery } from '@tanstack/react-query';

import { dotted } from '@/core/format/dotted';
import { useStrings } from '@/core/locale/useStrings';
import { challengeQuery } from '@/core/queries/challenges';
import { useNow } from '@/kit/useNow';

import { HubLinkCardView } from '../../frame/HubCard';
import { useHubVariant } from '../../frame/hubVariant';
import { useHubCommunityId } from '../../kit/useHubCreator';
import { Action, PricedButtonContext } from './Action';
import { BandOffer } from './BandOffer';
import type { OfferProps } from './ChatOffer';

const DAY_MS = 86_400_000;

/** A challenge. While it runs, whoever is in it reads how they have kept it. */
export function ChallengeOffer({ card, onOpen }: OfferProps) {
  const { itemCards, offers } = useStrings();
  const {
    challenge: words,
    label: { challenge: label },
    hubV8CT,
  } = offers;
  // The defaults lead to the plain offer: an empty startsAt parses to NaN and a length of 0 leaves
  // no valid day, so the range test below fails, unless in the first case the query tells the day.
  const { days = 0, joined = 0, myStreak, startsAt = '' } = card.challenge ?? {};
  const variant = useHubVariant();
  const communityId = useHubCommunityId() ?? '';
  const isMine = card.status === 'owned';
  // The empty community id merely completes the key; the query stays off without a real one, and
  // for a card that is not owned.
  const { data: told } = useQuery({
    ...challengeQuery(communityId, card.id),
    enabled: isMine && !!communityId,
  });
  const now = useNow();
  // The day told by the query wins over the clock. By the clock, a start 30 hours ago gives
  // floor(1.25) + 1 = 2, and a start one hour ahead gives floor(-0.04) + 1 = 0, which is outside
  // the run.
  const day = told?.today ?? Math.floor((now - Date.parse(startsAt)) / DAY_MS) + 1;
  if (isMine && day >= 1 && day <= days) {
    // A count of 0 is treated like one not yet known: the card then says nothing about today.
    const count = told?.checkedInToday;
    const data = {
      day,
      title: card.title,
      mine: told && { done: told.me.completedDays.length, of: days },
      streak: told?.me.streak,
      faces: told?.todayCheckins.map(({ alias }) => alias),
      today: count ? itemCards.today(count) : null,
      action: { title: words.open, icon: 'flag' as const, onPress: onOpen },
    };
    return <HubLinkCardView variant={variant} card={{ kind: 'checkin', label: card.title, onOpen, data }} />;
  }
  // A length or a number of joiners that is 0 yields no words. The segments below stop at 30, so a
  // challenge of 90 days is drawn with 30 of them.
  const length = days > 0 ? hubV8CT.event.days(days) : null;
  const sub = joined > 0 ? words.joined(joined) : '';
  return (
    <PricedButtonContext value>
      <BandOffer
        {...{ card, onOpen }}
        band={{ tone: 'green', icon: 'flag', label }}
        anatomy={{ icon: 'flag', label, extra: length, sub }}
        meta={dotted(length, sub)}
        segments={
          myStreak ? { total: Math.min(days, 30), done: myStreak, label: words.streak(myStreak) } : null
        }
        action={<Action {...{ card, onOpen }} title={words.join} ownedTitle={words.open} />}
      />
    </PricedButtonContext>
  );
}
