/*
 * Orders a person's communities by name, latest message or unread count, and finds the words for
 * the plan they have in one of them. Both functions work on lists that the caller has already
 * loaded and accept that parts of them are still undefined.
 */
import type { Group } from '@/contract/group';
import type { Subscription } from '@/contract/subscriptions';
import { latestOf } from '@/core/communities/liveGroups';
import type { MyCommunity } from '@/core/communities/MyCommunity';
import { byName } from '@/core/format/byName';
import { byText } from '@/core/format/byText';

export const ORDERS = ['latest', 'unread', 'name'] as const;
export type CommunityOrder = (typeof ORDERS)[number];

type GroupsById = Readonly<Record<string, readonly Group[] | undefined>>;

/** A new list in this order; whoever has no message yet comes last. */
export function useSorted<C extends Pick<MyCommunity, 'id' | 'name' | 'role'>>(
  communities: readonly C[],
  groups: GroupsById,
  order: CommunityOrder,
): C[] {
  // Names need no messages, so this order returns before the groups are looked at.
  if (order === 'name') return communities.toSorted((a, b) => byName(a.name, b.name));
  const known = new Map(
    communities.map(({ id, role }) => {
      const { top, unread } = latestOf(groups[id], role !== 'member');
      return [id, { unread, at: top?.lastMessageAt ?? '' }];
    }),
  );
  return communities.toSorted((a, b) => {
    // The lookups cannot miss, because the map was filled from the same communities that are being
    // sorted.
    const [one, other] = [known.get(a.id)!, known.get(b.id)!];
    // The sides are swapped to put the highest first: with 5 unread against 2, the result is 2 - 5
    // = -3 and the one with 5 leads. A difference of 0 falls through to the time of the last
    // message, where the empty text of a community without messages sorts last.
    return (order === 'unread' ? other.unread - one.unread : 0) || byText(other.at, one.at);
  });
}

/**
 * A subscription in a status outside this list is passed over as if it did not exist, so the
 * person counts as free.
 */
const RUNNING: readonly string[] = ['active', 'trialing', 'past_due', 'grace'];

interface PlanWords {
  free: string;
  failed: string;
}

/** The plan on which somebody is in a community; nothing until it is known. */
export function planWords(
  communityId: string,
  subscriptions: readonly Subscription[] | undefined,
  { free, failed }: PlanWords,
) {
  if (!subscriptions) return undefined;
  const plan = subscriptions.find(
    (each) => each.communityId === communityId && RUNNING.includes(each.status),
  );
  if (!plan) return free;
  if (plan.status === 'past_due' || plan.status === 'grace') return failed;
  return plan.group?.name ?? plan.product.name;
}
