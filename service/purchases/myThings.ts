import type { Suggestion } from '@/contract/purchases';
import { isMonthlyClass } from '../batches/storedBatches';
import { on } from '../frame/on';
import { accessOf, isOnlyInPlans } from '../courses/courseView';
import { publishedCourses } from '../courses/storedCourses';
import { maySee } from '../market/shop';
import { isGone, productsOf } from '../market/storedProducts';
import { isLive, subscriptionsOf } from '../money/storedSubscriptions';
import { grantsOf, hasBought, longestGrant, tellsEnd } from '../money/bought';
import { lastDayIn } from '../money/planAccess';
import { hasSaved } from '../people/saves';
import { walletOf } from '../people/wallet';
import { groupMember, isStaff, membershipOf } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';

on('GET /v1/me/credits/history', ({ me, query }) => {
  const { history } = walletOf(me);
  const older = history.slice(history.findIndex(({ id }) => id === query.cursor) + 1);
  const entries = older.slice(0, Number(query.limit) || 20);
  return { entries, nextCursor: older.length > entries.length ? entries.at(-1)?.id : null };
});

on('GET /v1/me/entitlements', ({ world, me }) => {
  const plans = subscriptionsOf(world).filter((plan) => plan.buyerId === me.id && isLive(plan));
  const entitlements = world.communities.flatMap((community) => {
    const grants = grantsOf(community, me.id).filter((grant) => tellsEnd(world, community, grant));
    return community.groups.flatMap((group) => {
      const grant = longestGrant(grants, group.id);
      const plan = plans.findLast((each) => each.group?.id === group.id);
      if (!groupMember(group, me.id) || !(grant ?? plan)) return [];
      const endsAt = (grant ? lastDayIn(world, community, grant) : plan?.currentPeriodEnd) ?? null;
      const whileInClass = !!grant && isMonthlyClass(community, grant.productId);
      return [{ groupId: group.id, communityId: community.id, name: group.name, endsAt, whileInClass }];
    });
  });
  return { entitlements };
});

function suggestionsIn(community: StoredCommunity, me: Person): Suggestion[] {
  const from = { communityId: community.id, communityName: community.name };
  // Without a price it would read as free.
  const courses = publishedCourses(community)
    .filter((course) => !isOnlyInPlans(course))
    .filter((course) => accessOf(community, course, me.id).level === 'none')
    .map(({ id, productId, title, coverAssetId, price }): Suggestion => ({
      ...from,
      productId: productId ?? id,
      courseId: id,
      name: title,
      kind: 'digital',
      imageKey: coverAssetId ?? undefined,
      pricePaise: price?.pricePaise,
    }));
  const products = productsOf(community)
    .filter((product) => product.status === 'active' && maySee(community, product, me))
    .filter((product) => !isGone(community, product) && !hasBought(community, product.id, me.id))
    .map(({ id, name, kind, imageKeys, pricePaise }) => ({
      ...from,
      productId: id,
      name,
      kind,
      imageKey: imageKeys[0],
      pricePaise,
      saved: hasSaved(me, 'product', id),
    }));
  return [...courses.slice(0, 1), ...products.slice(0, 2)];
}

on('GET /v1/me/suggestions', ({ world, me }) => ({
  suggestions: world.communities
    .filter((community) => community.communityStatus === 'active')
    .filter((community) => membershipOf(community, me.id) && !isStaff(community, me.id))
    .flatMap((community) => suggestionsIn(community, me)),
}));
