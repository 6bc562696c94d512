import { useQueries, useQuery } from '@tanstack/react-query';

import { useShared } from '@/core/cache/useShared';
import type { MyCommunity } from '@/core/communities/MyCommunity';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { dayCalendarQuery } from '@/core/queries/calendar';
import { paidWaitingQuery } from '@/core/queries/inbox';
import { todayInsightsQuery } from '@/core/queries/studio';
import { planQuery } from '@/core/queries/whatsOn';
import { useScreenFocused } from '@/core/realtime/useScreenFocused';
import { calendarItemHref } from '@/features/studio/calendarItemHref';
import { todoHref } from '@/features/studio/todoHref';
import { logoOf } from '@/shell/communities/communityLook';

import { calendarItem } from './calendarItem';
import type { DayCommunity, DayItem, DayWords } from './DayItem';
import { paidQuestionItem } from './paidQuestionItem';
import { useDayReads } from './useDayReads';
import { usePlanItems } from './usePlanItems';

const dayCommunity = (community: MyCommunity): DayCommunity => ({
  id: community.id,
  name: community.name,
  logoUri: logoOf(community) ?? null,
  theme: community.theme,
});

/** The only to-do among a day's figures: paid questions have their own rows, and requests to join their own page. */
function heldItem(count: number, community: DayCommunity, now: number, words: DayWords): DayItem {
  const href = todoHref('held', community.id);
  return {
    key: `held:${community.id}`,
    community,
    who: null,
    pill: { label: words.toDo, tone: 'amber' },
    title: words.heldPosts(count),
    meta: null,
    act: words.review,
    urgent: false,
    href: typeof href === 'string' ? href : null,
    at: now,
    today: true,
    done: false,
  };
}

/** What needs me in the communities that I run, and what takes place there, or is booked elsewhere, within a week. */
export function useCreatorDay() {
  const strings = useStrings();
  const hindi = useLocale() === 'hi';
  const running = useShared(useMyCommunities().all.filter(({ role }) => role === 'creator'));
  const insights = useQueries({ queries: running.map(({ id }) => todayInsightsQuery(id)) });
  const inboxes = useQueries({ queries: running.map(({ id }) => paidWaitingQuery(id)) });
  // Whoever comes back from planning something finds it here.
  const entries = useQuery({
    ...dayCalendarQuery(),
    enabled: running.length > 0,
    subscribed: useScreenFocused(),
  });
  const plan = useQuery(planQuery());
  const { now, loading, failure } = useDayReads(
    running.length ? [...insights, ...inboxes, entries, plan] : [],
  );

  const communities = running.map(dayCommunity);
  const questions = communities.flatMap((community, at) =>
    (inboxes[at]?.data?.rows ?? []).flatMap((thread) =>
      thread.openPriority ? paidQuestionItem(thread, community, now, strings, undefined, hindi) : [],
    ),
  );
  const held = communities.flatMap((community, at) => {
    const count = insights[at]?.data?.heldForReview;
    return count ? heldItem(count, community, now, strings.yourDay) : [];
  });
  const calendar = (entries.data ?? []).flatMap((entry) => {
    const community = communities.find(({ id }) => id === entry.communityId);
    return (
      (community && calendarItem(entry, community, calendarItemHref(entry), now, strings.yourDay, hindi)) ??
      []
    );
  });
  // What takes place in a community of mine stands in its calendar.
  const elsewhere = usePlanItems(now).filter(
    (item) => !communities.some(({ id }) => id === item.community.id),
  );
  return {
    running,
    loading,
    failure,
    now,
    todo: [...questions, ...held],
    calendar,
    elsewhere,
    // Of many questions only the most pressing are read.
    waitingPaise: inboxes.reduce((sum, { data }) => sum + (data?.totals?.paidPaise ?? 0), 0),
  };
}
