import { isMonthlyClass } from '../batches/storedBatches';
import { on } from '../frame/on';
import { grantsOf, longestGrant, tellsEnd } from './bought';
import type { Person } from '../world/Person';
import type { World } from '../world/World';
import { lastDayIn } from './planAccess';
import { orderBy, ordersOf } from './storedOrders';

const myGrants = (world: World, me: Person) =>
  world.communities.flatMap((community) =>
    grantsOf(community, me.id)
      .filter((grant) => tellsEnd(world, community, grant))
      .map((grant) => ({ ...grant, until: lastDayIn(world, community, grant), community })),
  );

on('GET /v1/me/included-groups', ({ world, me, query }) => {
  const bought = query.orderId
    ? orderBy(world, query.orderId, me).items.map(({ productId }) => productId)
    : [query.productId];
  const groups = myGrants(world, me).flatMap(({ community, groupId, productId, until }) => {
    const group = bought.includes(productId) && community.groups.find(({ id }) => id === groupId);
    if (!group) return [];
    const { name, type } = group;
    const whileInClass = isMonthlyClass(community, productId);
    return [{ groupId, communityId: community.id, name, type, expiresAt: until, whileInClass }];
  });
  return { groups };
});

on('GET /v1/me/groups/{groupId}/included-access', ({ world, me, path }) => {
  const grant = longestGrant(myGrants(world, me), path.groupId);
  if (!grant?.until) return { endsAt: null };
  const item = ordersOf(world)
    .flatMap(({ buyerId, items }) => (buyerId === me.id ? items : []))
    .find(({ productId }) => productId === grant.productId);
  return { endsAt: grant.until, productName: item?.name };
});
