import type { Subscription } from '@/contract/subscriptions';
import { keptFor } from '../frame/keptFor';
import { isStaff } from '../world/access';
import { moment } from '../world/clock';
import type { World } from '../world/World';

/** Among a group's many plans stands one in each state. */
const STATES = new Map<number, 'past_due' | 'grace' | 'paused' | 'trialing'>([
  [6, 'past_due'],
  [9, 'grace'],
  [12, 'paused'],
  [15, 'trialing'],
]);

/** And one of those that run leaves, has a discount, or pays through the store. */
const OWN = new Map<number, Partial<Subscription>>([
  [3, { cancelAtPeriodEnd: true, saveOffer: null }],
  [4, { discount: { percent: 20, cyclesLeft: 2 }, saveOffer: null }],
  [5, { route: 'store' }],
]);

/** Who pays for a group when the demo world begins: all who are in it, but for the team. */
export const demoPlans = keptFor((world: World) =>
  world.communities.flatMap((community) =>
    community.groups.flatMap((group) => {
      const { price, productId, name } = group;
      if (!price || !productId) return [];
      return group.members
        .filter(({ status, joinedAt }) => status === 'active' && Date.parse(joinedAt) < world.startedAt)
        .filter(({ personId }) => !isStaff(community, personId))
        .map(({ personId }, at) => ({
          community,
          group,
          productId,
          name,
          buyerId: personId,
          pricePaise: price.pricePaise,
          interval: price.interval ?? 'month',
          status: STATES.get(at) ?? ('active' as const),
          own: structuredClone(OWN.get(at)),
          paidAt: moment(`${1 + ((12 + at * 5) % 26)}d 10:00`, world.startedAt),
        }));
    }),
  ),
);
