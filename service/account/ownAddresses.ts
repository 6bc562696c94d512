import type { Address } from '@/contract/address';
import { isSamePhone } from '@/contract/agreed/isSamePhone';
import { hasEnded } from '../events/StoredEvent';
import { eventsOf } from '../events/storedEvents';
import { isOpenReturn, laneOf } from '../market/orderReads';
import type { StoredOrder } from '../money/StoredOrder';
import { ordersOf } from '../money/storedOrders';
import { requestsOf } from '../work/storedRequests';
import { isSettled } from '../work/workSales';
import type { Person } from '../world/Person';
import type { World } from '../world/World';

/** Nothing goes to its buyer any more, and nothing comes back. */
const isDone = (order: StoredOrder) =>
  ['delivered', 'returns'].includes(laneOf(order) ?? '') && !isOpenReturn(order);

/**
 * Couriers ring the number of the address: where that is the buyer's own, it changes with theirs. Sellers who have nothing
 * more to send learn no new number: people change theirs to be left alone, too.
 */
export function changeOwnNumber(world: World, me: Person, phone: string) {
  function changed<Given extends Address | null | undefined>(address: Given, isToCome: boolean): Given {
    if (!address || !isSamePhone(address.phone, me.phone)) return address;
    const { phone: _old, ...place } = address;
    return (isToCome ? { ...place, phone } : place) as Given;
  }

  for (const order of ordersOf(world)) {
    const { buyerId, parcel } = order;
    if (buyerId === me.id && parcel) parcel.shippingAddress = changed(parcel.shippingAddress, !isDone(order));
  }
  for (const community of world.communities) {
    for (const request of requestsOf(community))
      if (request.requesterId === me.id)
        request.shippingAddress = changed(request.shippingAddress, !isSettled(request));
    for (const event of eventsOf(community))
      for (const ticket of event.tickets.filter(({ personId }) => personId === me.id)) {
        ticket.kitAddress = changed(ticket.kitAddress, !hasEnded(event));
        if (ticket.waitsFor)
          ticket.waitsFor.kitAddress = changed(ticket.waitsFor.kitAddress, !hasEnded(event));
      }
  }
}
