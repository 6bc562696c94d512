/*
 * The everySecond callback goes through the stored orders and picks those of a community that are
 * still shipped seven days after their latest shipped event. It asks the people who may manage
 * orders there to mark the parcel as delivered, and changes nothing in the order itself. A set in
 * memory keeps repeated runs from asking again.
 */
import { everySecond } from '../frame/everySecond';
import { asWritten, inOneText } from '../frame/words';
import { DAY_MS, hasCome, later } from '../learning/indiaDays';
import { nameOf, type StoredOrder } from '../money/StoredOrder';
import { ordersOf } from '../money/storedOrders';
import { notify } from '../people/notifications';
import { communityBy, personBy, whoMay } from '../world/access';

const ARRIVES_DAYS = 7;

/**
 * The set holds the order objects weakly and is not stored, so after a restart an order that is
 * still shipped is asked about once more.
 */
const askedAbout = new WeakSet<StoredOrder>();

// Only its seller can say that a parcel has arrived. Until then nobody can return it, and its money stays on hold.
everySecond((world) => {
  for (const order of ordersOf(world)) {
    const { id, buyerId, communityId, status, events, totalPaise } = order;
    if (!communityId || status !== 'shipped' || askedAbout.has(order)) continue;
    // If a parcel was shipped twice, the later event starts the seven days.
    const shippedAt = events.findLast((event) => event.status === 'shipped')?.at;
    if (!shippedAt || !hasCome(later(shippedAt, ARRIVES_DAYS * DAY_MS))) continue;
    askedAbout.add(order);
    const { displayName } = personBy(world, buyerId);
    const asks = {
      en: `Has ${displayName}’s parcel arrived? Then mark it as delivered`,
      hi: `${displayName} का पार्सल पहुँच गया? तो “पहुँचा दिया” चुनें`,
    };
    const money = { en: 'Your money waits for that', hi: 'आपके पैसे इसी के लिए रुके हैं' };
    for (const who of whoMay(communityBy(world, communityId), 'orders.manage'))
      if (who !== buyerId)
        notify(world, who, {
          type: 'order.arrival_due',
          title: asWritten(nameOf(order)),
          body: totalPaise > 0 ? inOneText([asks, money]) : asks,
          link: `/community/${communityId}/market/manage/orders/${id}`,
          communityId,
        });
  }
});
