import { audit } from '../communities/audit';
import { checkText } from '../frame/checkField';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { inRupees } from '../frame/inRupees';
import { asWritten } from '../frame/words';
import { recordSale } from '../money/bought';
import { refundOrder } from '../money/refundOrder';
import { takesNoMoney } from '../money/stillPayable';
import { ordersOf } from '../money/storedOrders';
import { dayWords } from '../frame/timeWords';
import { notify, whileWaiting } from '../people/notifications';
import { mayManage, mustBeOthers } from '../world/access';
import type { Person } from '../world/Person';
import type { World } from '../world/World';
import { hasCome } from '../frame/indiaDays';
import { feeView, managedBatch } from './batchView';
import { askAnew } from './followPlaces';
import { wasCalledOff } from './months';
import { endPayments, letTryOut, welcome } from './places';
import {
  batchesOf,
  classFees,
  firstFee,
  hasSeat,
  isOpenFee,
  reopen,
  type StoredPlace,
} from './storedBatches';

const FEE = '/v1/communities/{communityId}/batch-fees/{feeId}';

function feeBy(
  world: World,
  me: Person,
  path: { communityId: string; feeId: string },
  right: 'courses.manage' | 'orders.manage' = 'courses.manage',
) {
  const community = mayManage(world, me, path.communityId, right);
  for (const batch of batchesOf(community))
    for (const place of batch.places) {
      const fee = place.fees.find(({ id }) => id === path.feeId);
      if (!fee) continue;
      // Orders belong to no group.
      if (right === 'courses.manage') mayManage(world, me, community.id, right, batch.groupId);
      mustBeOthers(community, me, place.personId);
      return { community, batch, place, fee };
    }
  return refuse(404, 'batch.fee_not_found', 'This is no longer there');
}

const ordersFor = (world: World, feeId: string) =>
  ordersOf(world).filter(({ items }) => items.some(({ ref }) => ref === feeId));

on(`POST ${FEE}/waive`, ({ world, me, path, body }) => {
  const { community, batch, place, fee } = feeBy(world, me, path);
  const reason = checkText(body, 'reason', { min: 3, max: 300 });
  if (!isOpenFee(fee)) refuse(409, 'batch.fee_closed', 'This fee is no longer open');
  // Or it could still be paid.
  endPayments(world, fee);
  const isFirst = fee === firstFee(place);
  const resolvedAt = new Date().toISOString();
  Object.assign(fee, { status: 'waived', resolvedAt, resolvedNote: reason, settledFor: fee.period });
  reopen(batch, place);
  // Often it was paid in cash: that lets people in as any first payment does.
  if (isFirst && fee.forFirstClass) letTryOut(community, batch, place);
  else {
    recordSale(community, batch.productId, place.personId);
    if (isFirst) welcome(community, batch, place);
  }
  notify(world, place.personId, {
    type: 'batch.fee_waived',
    title: asWritten(community.name, batch.name, place.participantName ?? ''),
    body: 'You need not pay this fee',
    communityId: community.id,
    link: `/community/${community.id}/batches/${batch.id}/my-fees`,
  });
  audit(community, {
    by: me,
    action: 'payment.waived',
    target: { kind: 'batch', id: batch.id },
    subject: batch.name,
    reason,
  });
  return feeView(community, batch, place, fee);
});

/** The wrong one was let off. What has opened with it stays open while there is time to pay. */
on(`DELETE ${FEE}/waive`, ({ world, me, path }) => {
  const { community, batch, place, fee } = feeBy(world, me, path);
  if (fee.status !== 'waived' || !hasSeat(place))
    refuse(409, 'batch.fee_closed', 'This fee is no longer open');
  const { period } = fee;
  Object.assign(fee, { status: 'due', resolvedAt: null, resolvedNote: null, settledFor: undefined });
  askAnew(fee);
  // A later day to pay makes no first fee one of a later month: the classes were open since.
  if (fee.period !== period) fee.period = period;
  // What all pay is asked anew once the first class is paid for.
  if (fee.forFirstClass && !place.isOpen) {
    for (const each of classFees(place).filter(isOpenFee)) endPayments(world, each);
    place.fees = place.fees.filter((each) => each === fee || !isOpenFee(each));
  }
  audit(community, {
    by: me,
    action: 'batch.changed',
    target: { kind: 'batch', id: batch.id },
    subject: batch.name,
  });
  return feeView(community, batch, place, fee);
});

on(`POST ${FEE}/refund`, ({ world, me, path, body }) => {
  const { community, batch, place, fee } = feeBy(world, me, path, 'orders.manage');
  const reason = checkText(body, 'reason', { min: 3, max: 300 });
  const paid = ordersFor(world, fee.id).find(({ paidAt, status }) => paidAt && status !== 'refunded');
  if (fee.status !== 'paid' || !paid) return refuse(409, 'refund.nothing_left', 'There is nothing to refund');
  refundOrder(world, paid.id, { reason, by: me });
  fee.resolvedNote = reason;
  return feeView(community, batch, place, fee);
});

/** What is late; where nothing is, the part or month that comes next. */
function feesToRemindOf({ fees }: StoredPlace) {
  const open = fees.filter(isOpenFee);
  const late = open.filter(({ status, dueAt }) => status === 'failed' || hasCome(dueAt));
  return late.length > 0 ? late : open.slice(0, 1);
}

on('POST /v1/communities/{communityId}/batches/{batchId}/fees/remind', ({ world, me, path, body }) => {
  const { community, batch } = managedBatch(world, me, path);
  const wanted = body?.placeIds;
  const owing = batch.places.filter(
    ({ placeId, status, fees }) =>
      status !== 'left' && fees.some(isOpenFee) && (!wanted || wanted.includes(placeId)),
  );
  if (owing.length > 0 && (takesNoMoney(world, community) || wasCalledOff(batch)))
    refuse(409, 'batch.nobody_can_pay', 'Nobody can pay here at the moment. They lose nothing by it');
  const people = Map.groupBy(
    owing.filter(({ waits }) => !waits),
    ({ personId }) => personId,
  );
  for (const [personId, places] of people) {
    const fees = places.flatMap(feesToRemindOf);
    for (const fee of fees) fee.remindedAt = new Date().toISOString();
    const sum = inRupees(fees.reduce((paise, { amountPaise }) => paise + amountPaise, 0));
    const day = dayWords(fees.map(({ dueAt }) => dueAt).toSorted()[0]!);
    notify(world, personId, {
      type: 'batch.fee_reminder',
      title: asWritten(
        community.name,
        batch.name,
        ...places.flatMap(({ participantName }) => participantName ?? []),
      ),
      body: {
        en: `Still open: ${sum}, due ${day.en}`,
        hi: `बाकी फ़ीस: ${sum}, देने की तारीख़: ${day.hi}`,
      },
      communityId: community.id,
      link: `/community/${community.id}/batches/${batch.id}`,
      until: whileWaiting(() => fees.some(isOpenFee)),
    });
  }
  return { reminded: people.size };
});
