import { isForSale } from '../communities/paidElsewhere';
import { type Grant, allGrantsOf, lastsLonger, tellsEnd } from '../money/bought';
import { endsSoon } from '../money/groupPlans';
import { lastDayIn } from '../money/planAccess';
import { everySecond } from '../frame/everySecond';
import { dayAndClock } from '../frame/timeWords';
import { asWritten } from '../frame/words';
import { notify } from '../people/notifications';
import { groupMember } from '../world/access';

const staysBy = (other: Grant, grant: Grant) =>
  other.personId === grant.personId && other.groupId === grant.groupId && lastsLonger(other, grant);

// Buyers were told that they hear of it in time.
everySecond((world) => {
  const now = new Date().toISOString();
  for (const community of world.communities) {
    const grants = allGrantsOf(community);
    for (const grant of grants) {
      if (!grant.remindAt || grant.remindAt > now) continue;
      grant.remindAt = null;
      const group = community.groups.find(({ id }) => id === grant.groupId);
      const isIn = group && groupMember(group, grant.personId);
      if (!isIn || !tellsEnd(world, community, grant) || grants.some((other) => staysBy(other, grant)))
        continue;
      const lastDay = lastDayIn(world, community, grant)!;
      const day = dayAndClock(lastDay);
      // Where they can pay for what comes after it.
      const goesOn =
        isForSale(group) && lastDay === grant.until && endsSoon(world, community, group, grant.personId);
      notify(world, grant.personId, {
        type: 'group.access_ends',
        title: asWritten(group.name),
        body: { en: `Your access ends on ${day.en}`, hi: `${day.hi} यह ग्रुप आपके लिए बंद हो जाएगा` },
        communityId: community.id,
        link: goesOn
          ? `/buy/${group.productId}?communityId=${community.id}`
          : `/community/${community.id}/groups/${group.id}`,
      });
    }
  }
});
