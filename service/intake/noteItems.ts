/*
 * Ties the answers of one form to purchases by writing forItem into the stored objects. Paid items
 * that are the form's owner, or have it bundled, are sorted by payment and matched by order id, or
 * else by time. A second pass then moves the time of booked calls.
 */
import { bookingsOf } from '../calls/storedCalls';
import { byStart } from '../events/storedEvents';
import { ordersOf } from '../money/storedOrders';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { hasCome } from '../frame/indiaDays';
import type { StoredForm } from './storedForms';

/** Writes to each answer what it was given for: the purchase that followed it, or that it followed. */
export function noteItems(world: World, community: StoredCommunity, { ownerId, when, answers }: StoredForm) {
  const bought = ordersOf(world)
    .flatMap(({ id, buyerId, paidAt, items }) =>
      items.flatMap(({ productId, name, ref, bundled = [] }) =>
        paidAt && [{ productId }, ...bundled].some((thing) => thing.productId === ownerId)
          ? [{ id, buyerId, paidAt, name, ref }]
          : [],
      ),
    )
    .toSorted((a, b) => a.paidAt.localeCompare(b.paidAt));
  // Answers that have an item are skipped, so running this again does not change an earlier match.
  for (const answer of answers.filter(({ forItem }) => !forItem)) {
    const mine = bought.filter(({ buyerId }) => buyerId === answer.personId);
    // With payments at 09:00 and 11:00 and an answer at 10:00, before_pay takes 11:00 and
    // after_pay takes 09:00.
    const item =
      mine.find(({ id }) => id === answer.orderId) ??
      (when === 'before_pay'
        ? mine.find(({ paidAt }) => paidAt >= answer.updatedAt)
        : mine.findLast(({ paidAt }) => paidAt <= answer.updatedAt));
    if (!item) continue;
    const booking = bookingsOf(community).find(({ id }) => id === item.ref);
    answer.forItem = booking
      ? { kind: 'booking', title: item.name, at: booking.startsAt }
      : { kind: 'order', title: item.name, at: item.paidAt };
  }
  // A call that is booked anew for another time takes its answer along.
  for (const answer of answers) {
    if (answer.forItem?.kind !== 'booking') continue;
    const calls = bookingsOf(community)
      .filter(({ intakeAnswerId, status }) => intakeAnswerId === answer.id && status !== 'cancelled')
      .toSorted(byStart);
    // The earliest call not yet over wins, else the last one. With none left, the time stays.
    const call = calls.find(({ endsAt }) => !hasCome(endsAt)) ?? calls.at(-1);
    if (call) answer.forItem.at = call.startsAt;
  }
}
