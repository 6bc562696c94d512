import type { Address } from '@/contract/address';
import { isSamePhone } from '@/contract/agreed/isSamePhone';
import { eventsOf } from '../events/storedEvents';
import { ordersOf } from '../money/storedOrders';
import { requestsOf } from '../work/storedRequests';
import type { Person } from '../world/Person';
import type { World } from '../world/World';

/** Couriers ring the number of the address: where that is the buyer's own, it changes with theirs. */
export function changeOwnNumber(world: World, me: Person, phone: string) {
  const changed = <Given extends Address | null | undefined>(address: Given): Given =>
    address && isSamePhone(address.phone, me.phone) ? { ...address, phone } : address;

  for (const { buyerId, parcel } of ordersOf(world))
    if (buyerId === me.id && parcel) parcel.shippingAddress = changed(parcel.shippingAddress);
  for (const community of world.communities) {
    for (const request of requestsOf(community))
      if (request.requesterId === me.id) request.shippingAddress = changed(request.shippingAddress);
    for (const ticket of eventsOf(community).flatMap(({ tickets }) => tickets))
      if (ticket.personId === me.id) {
        ticket.kitAddress = changed(ticket.kitAddress);
        if (ticket.waitsFor) ticket.waitsFor.kitAddress = changed(ticket.waitsFor.kitAddress);
      }
  }
}
