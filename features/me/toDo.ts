import type { TodayInsights } from '@/contract/creator';
import { mayIn } from '@/core/communities/mayIn';
import type { MyCommunity } from '@/core/communities/MyCommunity';

/** How much waits for me in a community that I run, or help to run. */
export const toDoIn = (community: MyCommunity, today: TodayInsights | undefined) =>
  today
    ? today.pendingJoinRequests +
      today.heldForReview +
      (mayIn(community, 'inbox.manage') ? today.inbox.priorityOpen : 0)
    : 0;
