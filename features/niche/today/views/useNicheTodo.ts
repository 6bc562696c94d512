/*
 * Gathers what a community's team still has to do into rows for a list, each with its icon, words
 * and link. The work comes from several hooks, and the niche decides which of it applies. The
 * order of the pushes is the order on the screen, so a new row belongs where its urgency puts it.
 * A source with nothing to report adds no row, so the list may be empty.
 */
import { useQuery } from '@tanstack/react-query';

import { indiaDate } from '@/contract/agreed/indiaDates';
import type { NicheKey } from '@/contract/niche';
import { platformTime } from '@/core/clock/platformTime';
import { useTimely } from '@/core/clock/useTimely';
import { useCommunity } from '@/core/communities/useCommunity';
import { timeOf } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import type { KitIconName } from '@/kit/icons/kitIcons';
import type { TileTone } from '@/kit/theme/tileTones';

import { useHomeWidget } from '../../widgets/useHomeWidget';
import { useNicheNextStep } from '../useNicheNextStep';
import { useNicheTodo as useWaitingCount } from '../useNicheTodo';
import { newMemberPhotos } from './newMemberPhotos';

export interface NicheTodoItem {
  key: string;
  icon: KitIconName;
  tone: TileTone;
  title: string;
  meta: string;
  /** The title of the row's button. */
  act: string;
  href: string;
}

const HOLD_CLASSES = new Set<NicheKey | null>(['music_dance', 'sports']);
/** Members show what they have made, and hope for a word about it. */
const SHOW_PHOTOS = new Set<NicheKey | null>(['cooking', 'arts_crafts']);

/** What waits for the team of a community, the most pressing first. */
export function useNicheTodo(communityId: string, niche: NicheKey | null): NicheTodoItem[] {
  const words = useStrings().nicheA.today.todo;
  // A hook cannot be skipped, so the niche goes in as a flag and the call is made for each niche.
  const unmarked = useNicheNextStep(communityId, HOLD_CLASSES.has(niche));
  const waiting = useWaitingCount({ id: communityId, niche });
  const community = useCommunity(communityId).data;
  const countsDown = useHomeWidget(communityId, niche) === 'exam_countdown';
  // The result counts as fresh for five minutes, so the day that newMemberPhotos measures moves on
  // only with a refetch.
  const photos = useQuery({
    queryKey: ['niche-widget', communityId, 'photos'],
    queryFn: ({ client }) => newMemberPhotos(client, communityId, platformTime()),
    enabled: SHOW_PHOTOS.has(niche),
    staleTime: 300_000,
    meta: { persist: false },
  }).data;

  const today = useTimely(indiaDate);
  const here = `/community/${communityId}`;
  const rows: NicheTodoItem[] = [];
  if (unmarked)
    rows.push({
      key: 'attendance',
      icon: 'check',
      tone: 'green',
      title: words.attendance,
      meta: words.attendanceMeta(timeOf(unmarked.last.startsAt)),
      act: words.open,
      href: `${here}/batches/${unmarked.batchId}/attendance?sessionId=${unmarked.last.id}`,
    });
  if (waiting > 0) {
    // Check-ins for one niche, tasks for the others: both fill the same row, so the key 'waiting'
    // occurs at most once.
    const work =
      niche === 'health_nutrition'
        ? { title: words.checkins(waiting), meta: words.checkinsMeta, href: `${here}/programs/checkins` }
        : { title: words.review(waiting), meta: words.reviewMeta, href: `${here}/tasks` };
    rows.push({ key: 'waiting', icon: 'file', tone: 'orange', act: words.open, ...work });
  }
  // The dates are compared as strings. An exam held today is not yet past, and the row waits until
  // the community has loaded.
  if (countsDown && community && (community.exam?.date ?? '') < today)
    rows.push({
      key: 'exam',
      icon: 'flag',
      tone: 'blue',
      title: words.exam,
      meta: words.examMeta,
      act: words.set,
      href: `${here}/exam-goal`,
    });
  // Undefined while the query runs and null when no group has a new photo; neither adds a row.
  if (photos)
    rows.push({
      key: 'photos',
      icon: 'image',
      tone: 'pink',
      title: words.photos(photos.count),
      meta: photos.name,
      act: words.open,
      href: `${here}/groups/${photos.groupId}`,
    });
  return rows;
}
