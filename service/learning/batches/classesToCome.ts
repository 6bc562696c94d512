import { standsInTheWay } from '../../account/standsInTheWay';
import { ordersOf } from '../../money/storedOrders';
import type { World } from '../../world/World';
import { hasCome } from '../indiaDays';
import { hasEnded, thisMonth, wasCalledOff } from './months';
import { batchesOf, hasSeat, type StoredBatch, type StoredFee, type StoredPlace } from './storedBatches';

/** For all classes, or for those of this month or a later one. */
const paidFees = ({ fees, paysOnce }: StoredPlace) =>
  fees.filter(({ status, period }) => status === 'paid' && (paysOnce || period >= thisMonth()));

/** It ended before days that are still to come. Whoever has paid for those was told to ask about the money. */
const isCutShort = ({ classes }: StoredBatch) =>
  classes.some(({ isPastEnd, startsAt }) => isPastEnd && !hasCome(startsAt));

const isPartlyBack = (world: World, { id }: StoredFee) =>
  ordersOf(world).some(
    ({ refundedPaise, items }) => refundedPaise > 0 && items.some(({ ref }) => ref === id),
  );

function isOwed(world: World, batch: StoredBatch) {
  const fees = batch.places.filter(hasSeat).flatMap(paidFees);
  if (!hasEnded(batch) || wasCalledOff(batch)) return fees.length > 0;
  return isCutShort(batch) && fees.some((fee) => !isPartlyBack(world, fee));
}

/** A creator first holds the classes that members have paid for, or gives the money back. */
standsInTheWay.push((world, me) =>
  world.communities
    .filter(({ creatorId }) => creatorId === me.id)
    .flatMap((community) =>
      batchesOf(community)
        .filter((batch) => isOwed(world, batch))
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
