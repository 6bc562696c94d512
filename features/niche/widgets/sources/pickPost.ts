import type { GroupFeedPage, GroupMessage } from '@/contract/groupMessage';
import type { HomeWidgetKind } from '@/contract/niche';
import { byText } from '@/core/format/byText';
import { postLine } from '@/core/posts/postLine';

import { activityFields } from '../../activity/activityFields';
import { linesOf } from '../../posts/linesOf';
import { wordOf } from '@/features/cards/niche/wordOf';
import { WIDGET_SPEC } from '../widgetSpec';
import { fitsAge, mealRows, routineSteps } from './postContent';

/** After this long a post or a market note is no news of the day any more. */
export const NEWS_MS = 604_800_000;

const ROUTINE = /routine|रूटीन/i;

/** A routine has no composer: it is a post whose first line calls it one. */
const kindsOf = ({ kind, pinKind, body }: GroupMessage) => [
  kind,
  pinKind,
  ROUTINE.test(linesOf(body)[0] ?? '') && 'routine',
];

const stands = (post: GroupMessage, now: number) =>
  post.author.isStaff &&
  post.publishedAt !== null &&
  post.moderationStatus === 'approved' &&
  post.payload?.state !== 'closed' &&
  [post.expiresAt, post.archiveAt].every((end) => !end || Date.parse(end) > now);

function fits(post: GroupMessage, kind: HomeWidgetKind, now: number, answer?: string | null) {
  const { pinKinds } = WIDGET_SPEC[kind];
  if (pinKinds && !kindsOf(post).some((each) => each && pinKinds.includes(each))) return false;
  switch (kind) {
    case 'word_of_day':
      return (
        (post.kind === 'text' || post.kind === 'media') && !post.payload?.type && wordOf(post.body) !== null
      );
    case 'age_activity': {
      const activity = activityFields(post.payload);
      return activity !== null && fitsAge(activity.ageBand, answer);
    }
    case 'routine':
      return routineSteps(post).length > 0;
    case 'meal_plan':
      return mealRows(post.body).length > 1;
    case 'todays_recipe':
    case 'shop_the_look':
      return true;
    default: {
      const isNews = post.pinnedAt !== null || Date.parse(post.publishedAt ?? '') > now - NEWS_MS;
      return isNews && (post.kind === 'horoscope' || postLine(post) !== '');
    }
  }
}

/** What hearts have pinned was liked once: it is not what the team has chosen for today. */
const chosenAt = ({ pinKind, pinnedAt }: GroupMessage) => (pinKind === 'auto' ? '' : (pinnedAt ?? ''));

/** Of the team's posts that can fill a card: the one that it pinned last, else the latest. */
export const pickPost = (
  pages: readonly GroupFeedPage[],
  kind: HomeWidgetKind,
  now: number,
  answer?: string | null,
) =>
  pages
    .flatMap(({ pinned = [], messages }) => [...pinned, ...messages])
    .filter((post) => stands(post, now) && fits(post, kind, now, answer))
    .toSorted((a, b) => byText(chosenAt(b), chosenAt(a)) || byText(b.publishedAt ?? '', a.publishedAt ?? ''))
    .at(0);
