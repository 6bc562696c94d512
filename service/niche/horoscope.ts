/*
 * Answers with the reading for one sign on one day, week or month. Posts are gathered from the
 * groups that the person may read, sorted so that paid ones come last and newer ones after older,
 * and cut down to horoscopes of the right period that cover the day. The last one with words for
 * the sign wins. The list of signs is also what other code checks against.
 */
import { addDays, indiaDate } from '@/contract/agreed/indiaDates';
import type { HoroscopePayload, HoroscopePeriod, Sign } from '@/contract/nichePosts';

import { checkOneOf } from '../frame/checkField';
import { on } from '../frame/on';
import { refuseFields } from '../frame/Refusal';
import { answersOf } from '../communities/memberAnswers';
import { mayRead, mySide } from '../world/access';
import { isSeenBy } from '../world/seenMessage';
import type { StoredMessage } from '../world/StoredMessage';

export const SIGNS: readonly Sign[] = [
  'aries',
  'taurus',
  'gemini',
  'cancer',
  'leo',
  'virgo',
  'libra',
  'scorpio',
  'sagittarius',
  'capricorn',
  'aquarius',
  'pisces',
];

/**
 * The first day counts, so 6 more make a week: 2026-03-02 ends on 2026-03-08.
 */
const weekEnd = (day: string) => addDays(day, 6);

/**
 * Tells for each period whether a post dated posted is valid on day. Both are year-month-day
 * texts, which compare in the order of time.
 */
const covers: Record<HoroscopePeriod, (posted: string, day: string) => boolean> = {
  day: (posted, day) => posted === day,
  // A week runs from the day of the post and not from a Monday: one of 2026-03-04 holds up to and
  // including 2026-03-10.
  week: (posted, day) => posted <= day && day <= weekEnd(posted),
  // Only year and month are compared, so a post dated the 20th already holds on the 1st.
  month: (posted, day) => posted.slice(0, 7) === day.slice(0, 7),
};

const isHoroscope = (payload: StoredMessage['payload']): payload is HoroscopePayload =>
  payload?.type === 'horoscope';

on('GET /v1/communities/{communityId}/horoscope', ({ world, me, path, query }) => {
  const community = mySide(world, me, path.communityId);
  const period = query.period ? checkOneOf(query, 'period', ['day', 'week', 'month'] as const) : 'day';
  const day = query.date ?? indiaDate();
  if (!/^\d{4}-\d\d-\d\d$/.test(day) || Number.isNaN(Date.parse(day)))
    refuseFields({ path: ['date'], code: 'invalid_format', message: 'Invalid date' });
  const own = answersOf(community)
    .get(me.id)
    ?.find(({ key }) => key === 'sign')?.value;
  // A sign in the query goes before the person's own answer. A wrong one in the query is refused,
  // while an answer that is no known sign just becomes null.
  const sign = query.sign ? checkOneOf(query, 'sign', SIGNS) : (SIGNS.find((each) => each === own) ?? null);

  // As nobody in particular sees them: not even the team reads a text that is not out yet.
  const posts = community.groups
    .filter(({ id }) => id === (query.groupId ?? id))
    .filter((group) => mayRead(community, group, me.id))
    .flatMap((group) =>
      group.messages
        .filter((message) => isSeenBy({ community, group }, message, null))
        .map(({ payload, publishedAt }) => ({ payload, publishedAt, isPaid: group.type === 'premium' })),
    )
    // Whoever pays for a reading is not shown a free one in its place, though that was written later.
    .toSorted((a, b) => Number(a.isPaid) - Number(b.isPaid) || a.publishedAt!.localeCompare(b.publishedAt!))
    .map(({ payload }) => payload)
    .filter(isHoroscope)
    .filter((post) => (post.period ?? 'day') === period && covers[period](post.date, day));
  // A post that has nothing for this sign is passed over, so a free text can still show if the
  // paid one is empty. When no post has words, or no sign is known, the last post still gives its
  // date.
  const post = posts.findLast(({ variants }) => sign && variants[sign]) ?? posts.at(-1);
  // A month is always dated on its 1st. Otherwise the date is that of the post, which for a week
  // may lie before the day asked for.
  const date = period === 'month' ? `${day.slice(0, 7)}-01` : (post?.date ?? day);
  // An empty reading goes out as null, the same as when there is no post.
  return {
    sign,
    text: (sign && post?.variants[sign]) || null,
    details: (sign && post?.details?.[sign]) ?? null,
    period,
    date,
    endDate: period === 'week' ? weekEnd(date) : null,
  };
});
