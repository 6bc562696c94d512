import type { Group } from '@/contract/group';
import type { CommunitySubscription } from '@/contract/teamSubscriptions';
import { byText } from '@/core/format/byText';
import { monthlyPaise } from '@/features/purchases/plans/planRules';

export type PlanGroup = Group & { productId: string };

/** A paid group that is sold; one without a product is no plan. What is archived brings in nothing any more. */
export const isPlan = (group: Group): group is PlanGroup =>
  group.type === 'premium' && !!group.productId && !group.archivedAt;

/** A paid group whose price its creator has still to switch on. */
export const waitsForSale = ({ type, joinMode, productId, archivedAt }: Group) =>
  type === 'premium' && joinMode === 'payment' && !productId && !archivedAt;

/** Days from a payment that was due until the group closes for its member. */
export const GRACE_DAYS = 7;

export const isOverdue = ({ status }: CommunitySubscription) => status === 'past_due' || status === 'grace';

/** Who is late is still counted among those who pay. */
const isPaying = (sub: CommunitySubscription) => sub.status === 'active' || isOverdue(sub);

/** The latest failure first. */
export const overdueOf = (subs: readonly CommunitySubscription[]) =>
  subs.filter(isOverdue).toSorted((a, b) => byText(b.currentPeriodEnd, a.currentPeriodEnd));

export function figuresOf({ id }: PlanGroup, subs: readonly CommunitySubscription[]) {
  const paying = subs.filter((sub) => sub.group?.id === id && isPaying(sub));
  return {
    paying: paying.length,
    // What was paid elsewhere brings in nothing here.
    monthPaise: paying.reduce((sum, sub) => sum + (sub.imported ? 0 : monthlyPaise(sub)), 0),
    overdue: paying.filter(isOverdue).length,
  };
}

/** The group itself, and those that come with its plan. */
export const openedBy = ({ productId }: PlanGroup, groups: readonly Group[]) =>
  1 + groups.filter(({ syncedPlanIds }) => syncedPlanIds.includes(productId)).length;

export const RENEWAL_TABS = ['failed', 'due', 'saved'] as const;
export type RenewalTab = (typeof RENEWAL_TABS)[number];

const SOON_MS = 7 * 86_400_000;

/** The one list that a subscription stands in; none when nothing about its renewal needs a look. */
export function renewalTabOf(sub: CommunitySubscription, now: number): RenewalTab | null {
  if (isOverdue(sub)) return 'failed';
  if (sub.discount || sub.status === 'paused') return 'saved';
  if (sub.status === 'trialing') return 'due';
  const renewsIn = Date.parse(sub.currentPeriodEnd) - now;
  const renews = sub.status === 'active' && !sub.cancelAtPeriodEnd && !sub.imported;
  return renews && renewsIn <= SOON_MS ? 'due' : null;
}
