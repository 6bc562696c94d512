import type { CheckedThing, OrderCheck } from '@/contract/purchases';
import { admit } from '../communities/join';
import { on } from '../frame/on';
import { isKeptOut } from '../groups/joinRequests';
import { comeBack } from '../groups/wayBack';
import { groupsInBundle, salesInBundle } from '../market/sellProducts';
import { groupOfPlan, openedBy } from '../money/planAccess';
import { type Sale, salesOf, sold } from '../money/sold';
import type { StoredOrder } from '../money/StoredOrder';
import { orderBy } from '../money/storedOrders';
import { opensNow, subscriptionsOf } from '../money/storedSubscriptions';
import { letBuyerIn, soldProduct } from '../creators/sales';
import { groupMember, isBanned, membershipOf } from '../world/access';
import type { World } from '../world/World';

const DAY_MS = 86_400_000;

interface Claim {
  thing: CheckedThing;
  repair: () => void;
}

function courseClaims(sale: Sale): Claim[] {
  const { world, item, buyer } = sale;
  const course = item.sold === 'course' && sold.course?.find?.(world, item.productId, buyer);
  if (!course || !course.courseId) return [];
  const thing = { kind: 'course', id: course.courseId, name: course.name, open: course.owned } as const;
  return [{ thing, repair: () => sold.course?.paid(sale) }];
}

/** Access that has run its time is not missing. */
function groupClaims(sale: Sale): Claim[] {
  const { world, community, order, item, buyer } = sale;
  if (!community || !order.paidAt) return [];
  const product = soldProduct(community, item.productId);
  const bought = { personId: buyer.id, boughtAt: order.paidAt };
  const since = Math.max(Date.parse(order.paidAt), Date.parse(product.startsAt ?? order.paidAt));
  return [...product.included, ...groupsInBundle(sale)].flatMap((pick): Claim[] => {
    const group = community.groups.find(({ id }) => id === pick.groupId);
    if (
      !group ||
      isKeptOut(group, buyer.id) ||
      (pick.accessDays && since + pick.accessDays * DAY_MS <= Date.now())
    )
      return [];
    return [
      {
        thing: { kind: 'group', id: group.id, name: group.name, open: !!groupMember(group, buyer.id) },
        repair() {
          if (!membershipOf(community, buyer.id)) return;
          letBuyerIn(community, product, bought, [pick]);
          if (!groupMember(group, buyer.id)) comeBack(world, community, group, buyer.id);
        },
      },
    ];
  });
}

/** A plan's group, and those that come with it, for as long as it runs. */
function planClaims({ world, community, item, buyer }: Sale): Claim[] {
  const plan = item.sold === 'plan' && subscriptionsOf(world).find(({ id }) => id === item.ref);
  if (!plan || plan.isClosed || !community || !opensNow(plan)) return [];
  return openedBy(community, groupOfPlan(community, plan))
    .filter((group) => !isKeptOut(group, buyer.id))
    .map((group) => ({
      thing: { kind: 'group', id: group.id, name: group.name, open: !!groupMember(group, buyer.id) },
      repair() {
        if (isBanned(community, buyer.id)) return;
        if (!membershipOf(community, buyer.id)) admit(world, community, buyer, 'active');
        comeBack(world, community, group, buyer.id);
      },
    }));
}

const isKept = ({ paidAt, status }: StoredOrder) =>
  paidAt !== null && !['refunded', 'returned', 'cancelled'].includes(status);

const claimsOf = (world: World, order: StoredOrder) =>
  isKept(order)
    ? salesOf(world, order)
        .flatMap((sale) => [sale, ...salesInBundle(sale)])
        .flatMap((sale) => [...courseClaims(sale), ...groupClaims(sale), ...planClaims(sale)])
    : [];

function check(world: World, order: StoredOrder): OrderCheck {
  const things = claimsOf(world, order).map(({ thing }) => thing);
  if (!isKept(order)) return { verdict: 'unpaid', things };
  return { verdict: things.every(({ open }) => open) ? 'ok' : 'missing', things };
}

on('POST /v1/me/orders/{orderId}/check', ({ world, me, path }) =>
  check(world, orderBy(world, path.orderId, me)),
);

on('POST /v1/me/orders/{orderId}/fix', ({ world, me, path }) => {
  const order = orderBy(world, path.orderId, me);
  for (const { thing, repair } of claimsOf(world, order)) if (!thing.open) repair();
  return check(world, order);
});
