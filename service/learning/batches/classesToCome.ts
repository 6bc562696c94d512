import { standsInTheWay } from '../../account/standsInTheWay';
import { hasEnded, thisMonth, wasCalledOff } from './months';
import { batchesOf, hasSeat, type StoredPlace } from './storedBatches';

/** For all classes, or for those of this month or a later one. */
const isPaidFor = ({ fees, paysOnce }: StoredPlace) =>
  fees.some(({ status, period }) => status === 'paid' && (paysOnce || period >= thisMonth()));

/** A creator first holds the classes that members have paid for, or gives the money back. */
standsInTheWay.push((world, me) =>
  world.communities
    .filter(({ creatorId }) => creatorId === me.id)
    .flatMap((community) =>
      batchesOf(community)
        .filter((batch) => !hasEnded(batch) || wasCalledOff(batch))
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
