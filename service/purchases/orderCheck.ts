import type { CheckedThing, OrderCheck } from '@/contract/purchases';
import { admit } from '../communities/join';
import { isOut } from '../communities/takeOut';
import { on } from '../frame/on';
import { isKeptOut } from '../groups/joinRequests';
import { salesInBundle } from '../market/sellProducts';
import { accessOf, isOver } from '../courses/courseView';
import { allCourses } from '../courses/storedCourses';
import { groupOfPlan, openedBy } from '../money/planAccess';
import { type Sale, salesOf, sold } from '../money/sold';
import type { StoredOrder } from '../money/StoredOrder';
import { orderBy } from '../money/storedOrders';
import { opensNow, subscriptionsOf } from '../money/storedSubscriptions';
import { soldProduct } from '../money/bought';
import { addToGroup, groupMember, membershipOf } from '../world/access';
import type { World } from '../world/World';

interface Claim {
  thing: CheckedThing;
  repair: () => void;
}

/** A course that has ended since was open: only a payment that came after its end is still owed. */
function courseClaims(sale: Sale): Claim[] {
  const { world, item, buyer, order } = sale;
  const found =
    item.sold === 'course' && allCourses(world).find(({ course }) => course.productId === item.productId);
  if (!found || !order.paidAt || isOver(found.course)) return [];
  const { level, endedAt } = accessOf(found.community, found.course, buyer.id);
  if (endedAt && endedAt > order.paidAt) return [];
  const { id, title } = found.course;
  const thing = { kind: 'course', id, name: title, open: level !== 'none' } as const;
  return [{ thing, repair: () => sold.course?.paid(sale) }];
}

/** The groups that the purchase brought, not those that the product brings by now. */
function groupClaims({ community, item, buyer }: Sale): Claim[] {
  if (!community) return [];
  return soldProduct(community, item.productId)
    .grants.filter(({ personId }) => personId === buyer.id)
    .flatMap(({ groupId }): Claim[] => {
      const group = community.groups.find(({ id }) => id === groupId);
      if (!group || isKeptOut(group, buyer.id)) return [];
      return [
        {
          thing: { kind: 'group', id: group.id, name: group.name, open: !!groupMember(group, buyer.id) },
          repair() {
            if (membershipOf(community, buyer.id)) addToGroup(group, buyer.id);
          },
        },
      ];
    });
}

/** A plan's group, and those that come with it, while it runs. Nobody gets round a removal, or the team's answer. */
function planClaims({ world, community, item, buyer }: Sale): Claim[] {
  const plan = item.sold === 'plan' && subscriptionsOf(world).find(({ id }) => id === item.ref);
  if (!plan || plan.isClosed || !community || !opensNow(plan)) return [];
  const member = community.members.find(({ personId }) => personId === buyer.id);
  if (member && (isOut(member) || member.status === 'pending')) return [];
  return openedBy(community, groupOfPlan(community, plan))
    .filter((group) => !isKeptOut(group, buyer.id))
    .map((group) => ({
      thing: { kind: 'group', id: group.id, name: group.name, open: !!groupMember(group, buyer.id) },
      repair() {
        if (!membershipOf(community, buyer.id)) admit(world, community, buyer, 'active');
        addToGroup(group, buyer.id);
      },
    }));
}

const isKept = ({ paidAt, status }: StoredOrder) =>
  paidAt !== null && !['refunded', 'cancelled'].includes(status);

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
