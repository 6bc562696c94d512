import type { DeletionBlocker } from '@/contract/leaving';
import { isLive, opensNow, subscriptionsOf } from '../money/storedSubscriptions';
import type { Person } from '../world/Person';
import type { World } from '../world/World';

/** What has to be finished before somebody can delete their account. Each area adds its own. */
export const standsInTheWay: ((world: World, me: Person) => DeletionBlocker[])[] = [
  // One that was never paid has nothing to cancel: it goes with its order. One that was paid elsewhere ends by itself.
  (world, me) =>
    subscriptionsOf(world)
      .filter(
        (plan) =>
          plan.buyerId === me.id &&
          plan.status !== 'pending' &&
          isLive(plan) &&
          // A failed payment ends it by itself, once its last days are over.
          (opensNow(plan) || (plan.status !== 'past_due' && plan.status !== 'grace')) &&
          !plan.cancelAtPeriodEnd &&
          !plan.imported,
      )
      .map(({ id, communityId, product }) => ({
        kind: 'plan',
        title: product.name,
        detail: null,
        paise: product.pricePaise,
        communityId: communityId ?? null,
        targetId: id,
      })),
];
