/*
 * Goes through the grants of all communities on a timer and tells people that their access to a
 * group is about to end. The state behind it is remindAt on each grant, which is emptied once its
 * time has come, whether or not a message goes out. The message links to something they can buy to
 * go on, or else to the group itself.
 */
import { isForSale } from '../communities/paidElsewhere';
import { type Grant, allGrantsOf, grantsOf, lastsLonger, tellsEnd } from '../money/bought';
import { endsSoon } from '../money/groupPlans';
import { lastDayIn } from '../money/planAccess';
import { sold } from '../money/sold';
import { everySecond } from '../frame/everySecond';
import { dayAndClock } from '../frame/timeWords';
import { asWritten } from '../frame/words';
import { notify } from '../people/notifications';
import { groupMember, personBy } from '../world/access';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';

/**
 * The list searched with this also holds the grant itself, so lastsLonger must be false for a
 * grant compared with itself, or no reminder would go out.
 */
const staysBy = (other: Grant, grant: Grant) =>
  other.personId === grant.personId && other.groupId === grant.groupId && lastsLonger(other, grant);

/** The year, or the bundle, with which they have it. */
function passAgain(world: World, community: StoredCommunity, { personId, groupId, until }: Grant) {
  // Finds the person's own grant by group and end, then asks for its product. Without such a
  // grant, without a product, or when it counts as owned, the result is undefined and the caller
  // falls back on the group's product.
  const own = grantsOf(community, personId).find((each) => each.groupId === groupId && each.until === until);
  const pass = own && sold.product?.find?.(world, own.productId, personBy(world, personId));
  return pass?.owned === false ? own?.productId : undefined;
}

// Buyers were told that they hear of it in time.
everySecond((world) => {
  // ISO times in UTC sort as text in order of time, so remindAt can be compared without parsing,
  // as long as it is written the same way.
  const now = new Date().toISOString();
  for (const community of world.communities) {
    const grants = allGrantsOf(community);
    for (const grant of grants) {
      if (!grant.remindAt || grant.remindAt > now) continue;
      // Emptied before the checks below, so a grant that is skipped there isn't looked at again on
      // the next run, and nobody is told twice.
      grant.remindAt = null;
      const group = community.groups.find(({ id }) => id === grant.groupId);
      const isIn = group && groupMember(group, grant.personId);
      if (!isIn || !tellsEnd(world, community, grant) || grants.some((other) => staysBy(other, grant)))
        continue;
      const lastDay = lastDayIn(world, community, grant)!;
      const day = dayAndClock(lastDay);
      // Where they can pay for what comes after it: the same again, or the group's own plan.
      const goesOn = lastDay === grant.until && endsSoon(world, community, group, grant.personId);
      // The same product comes first, then the group's own if it is for sale. If the last day
      // isn't the end of this grant, next is false and the link leads to the group.
      const next = goesOn && (passAgain(world, community, grant) ?? (isForSale(group) && group.productId));
      notify(world, grant.personId, {
        type: 'group.access_ends',
        title: asWritten(group.name),
        body: { en: `Your access ends on ${day.en}`, hi: `${day.hi} यह ग्रुप आपके लिए बंद हो जाएगा` },
        communityId: community.id,
        link: next
          ? `/buy/${next}?communityId=${community.id}`
          : `/community/${community.id}/groups/${group.id}`,
      });
    }
  }
});
