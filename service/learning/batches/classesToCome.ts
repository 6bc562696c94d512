import { standsInTheWay } from '../../account/standsInTheWay';
import { hasEnded, thisMonth } from './months';
import { batchesOf, hasSeat, type StoredBatch, type StoredPlace } from './storedBatches';

/** For all classes, or for those of this month or a later one. */
const isPaidFor = ({ fees, paysOnce }: StoredPlace) =>
  fees.some(({ status, period }) => status === 'paid' && (paysOnce || period >= thisMonth()));

/** One of which every class was called off was never held. */
const isOver = (batch: StoredBatch) =>
  hasEnded(batch) && (batch.classes.length === 0 || batch.classes.some(({ cancelledAt }) => !cancelledAt));

/** A creator first holds the classes that members have paid for, or gives the money back. */
standsInTheWay.push((world, me) =>
  world.communities
    .filter(({ creatorId }) => creatorId === me.id)
    .flatMap((community) =>
      batchesOf(community)
        .filter((batch) => !isOver(batch))
        .filter(({ places }) => places.some((place) => hasSeat(place) && isPaidFor(place)))
        .map(({ id, name }) => ({
          kind: 'batch' as const,
          title: name,
          detail: community.name,
          paise: null,
          communityId: community.id,
          targetId: id,
        })),
    ),
);
