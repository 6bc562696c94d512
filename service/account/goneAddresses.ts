import { everySecond } from '../frame/everySecond';
import { laneOf, townOf } from '../market/orderReads';
import { ordersOf } from '../money/storedOrders';
import { deletionOf } from '../signIn/enter';
import type { StoredRequest } from '../work/storedWork';
import { requestsOf } from '../work/storedRequests';
import { isSettled } from '../work/workSales';
import { NO_LONGER_HERE } from '../world/names';

/** What was made stays its maker's, and the money; what its buyer told and sent for it goes. */
function forgetTold(request: StoredRequest) {
  Object.assign(request, { brief: NO_LONGER_HERE, requestTitle: null, ratingNote: null });
  for (const event of request.events)
    if (event.authorKind === 'member')
      Object.assign(event, { authorName: NO_LONGER_HERE, body: null, files: [] });
}

/** Where somebody lived whose account is gone, and what they told, is kept only until what they paid for is theirs. */
everySecond((world) => {
  const gone = new Set(
    world.people.flatMap((each) => (deletionOf(each).billedAs === undefined ? [] : each.id)),
  );
  if (gone.size === 0) return;
  for (const order of ordersOf(world)) {
    const { parcel, buyerId } = order;
    const lane = laneOf(order);
    if (!parcel?.shippingAddress?.line1 || !gone.has(buyerId) || lane === 'new' || lane === 'to_ship')
      continue;
    parcel.shippingAddress = townOf(parcel.shippingAddress, NO_LONGER_HERE);
    delete parcel.parcelGift;
  }
  for (const request of world.communities.flatMap(requestsOf))
    if (request.brief !== NO_LONGER_HERE && gone.has(request.requesterId) && isSettled(request)) {
      forgetTold(request);
      if (request.shippingAddress) request.shippingAddress = townOf(request.shippingAddress, NO_LONGER_HERE);
    }
});
