/** @jest-environment node */
import { callerAs } from '@/scripts/lib/callerAs';
import type { PersonName } from '@/scripts/lib/people';

import { bookingsOf } from '../calls/storedCalls';
import { eventsOf } from '../events/storedEvents';
import { runTasks } from '../frame/everySecond';
import { demoId } from '../frame/ids';
import { productsOf } from '../market/storedProducts';
import { demoProductId } from '../market/demoProductList';
import { type RunningService, startService } from '../startService';
import { communityBy, groupMember, personBy } from '../world/access';
import { type CastName, personId } from '../world/people';
import { orderPlan } from './groupPlans';
import { ledgerOf } from './ledger';
import { mustBePayable } from './stillPayable';
import { orderBy, ordersOf } from './storedOrders';

const C = `/v1/communities/${demoId('community riverside')}`;
const squadId = demoId('group riverside squad');
const squadPlan = demoId('product riverside squad');
const hills = demoId('course riverside hills');
const plan = demoProductId('riverside', 'plan');
const cap = demoProductId('riverside', 'cap');
const shippingAddress = {
  name: 'Arjun',
  phone: '9810000002',
  line1: '14 Gangapur Road',
  city: 'Nashik',
  state: 'Maharashtra',
  pincode: '422001',
};

let platform: RunningService;
type Caller = Awaited<ReturnType<typeof callerAs>>;
const callers = new Map<PersonName, Caller>();
/**
 * The caller must be one of those that beforeEach has signed in; for anybody else the map gives
 * undefined and the call throws.
 */
const as = (who: PersonName, line: string, body?: object) => callers.get(who)!(line, body);
/**
 * Read anew at every use: beforeEach starts another service, and a world kept in a constant would
 * belong to one that has been stopped.
 */
const world = () => platform.service.world;
const riverside = () => communityBy(world(), demoId('community riverside'));
const person = (who: CastName) => personBy(world(), personId(who));
const capsLeft = () => productsOf(riverside()).find(({ id }) => id === cap)!.stock;
const squad = () => riverside().groups.find(({ id }) => id === squadId)!;

// Every test gets its own service, because the tests ban members, suspend the community and use up
// places, which would spoil the next one.
beforeEach(async () => {
  platform = await startService({ port: 0 });
  for (const who of ['member', 'creator'] as const) callers.set(who, await callerAs(platform.url, who));
});
afterEach(() => platform.stop());

/** Presses "Pay" in the payment window. */
async function payIn(checkout: { razorpayOrderId?: string; razorpaySubscriptionId?: string }) {
  // A checkout carries either an order or a subscription of Razorpay, and the query names
  // whichever is there.
  const query = new URLSearchParams({ callback: 'zelmora://paid', result: 'paid' });
  if (checkout.razorpayOrderId) query.set('order', checkout.razorpayOrderId);
  else query.set('subscription', checkout.razorpaySubscriptionId!);
  // Without the manual redirect fetch would follow the answer and the 303 could not be seen. A
  // payment that the service turns down is expected to end in the same 303, so callers must look
  // at the order to learn what happened.
  const { status } = await fetch(`${platform.url}/pay?${query}`, { method: 'POST', redirect: 'manual' });
  expect(status).toBe(303);
}

/**
 * Takes the last order in the list, so it has to be read before anything else is bought.
 */
const newestOrder = () => ordersOf(world()).at(-1)!;

const buyPlan = () => as('member', 'POST /v1/subscriptions', { productId: squadPlan });
const buyCourse = () => as('member', 'POST /v1/orders', { productId: hills });
/**
 * Asks for slots twice: the call with an empty date is only there for its list of days, the second
 * call gets the times of the last of those days, and the first time is booked.
 */
const bookCall = async () => {
  const typeId = demoId('session riverside form');
  const { days } = await as('member', `GET ${C}/bookings/slots?typeId=${typeId}&date=`);
  const { slots } = await as('member', `GET ${C}/bookings/slots?typeId=${typeId}&date=${days.at(-1)}`);
  const body = { typeId, startsAt: slots[0], payWith: 'razorpay' };
  return (await as('member', `POST ${C}/bookings`, body)).checkout;
};
const bookClinic = async () => {
  const path = `${C}/events/${demoId('event riverside form-clinic')}/tickets`;
  return (await as('member', `POST ${path}`)).checkout;
};

// Each row holds a name, a purchase, the change that happens before the payment, and the code with
// which mustBePayable must then refuse.
test.each<[string, () => Promise<{ razorpayOrderId?: string }>, () => unknown, string]>([
  [
    'a plan, and its buyer is banned',
    buyPlan,
    () => {
      // The route wants the id of the membership, not that of the person, so it is looked up
      // first.
      const { id } = riverside().members.find((each) => each.personId === personId('arjun'))!;
      return as('creator', `PATCH ${C}/members/${id}`, { action: 'ban' });
    },
    'membership.banned',
  ],
  [
    'a plan, and its group becomes free',
    buyPlan,
    () => as('creator', `PATCH ${C}/groups/${squadId}`, { makeFree: true }),
    'product.not_found',
  ],
  ['a plan, and its group has ended', buyPlan, () => (squad().archivedAt = 'now'), 'product.not_found'],
  [
    'a course that is taken down',
    buyCourse,
    () => as('creator', `PATCH ${C}/courses/${hills}`, { status: 'archived' }),
    'product.not_found',
  ],
  [
    'a course that becomes free',
    buyCourse,
    () => as('creator', `PATCH ${C}/courses/${hills}`, { price: null }),
    'purchase.free_now',
  ],
  [
    'a course, and the community is suspended',
    buyCourse,
    () => (riverside().communityStatus = 'suspended'),
    'community.suspended',
  ],
  [
    'a call whose time somebody else has taken since',
    bookCall,
    () => {
      const calls = bookingsOf(riverside());
      // The order knows its booking only through the ref of its first item.
      const mine = calls.find(({ id }) => id === newestOrder().items[0]!.ref)!;
      // 900,000 ms are 15 minutes: the booking is made that old, and then a confirmed copy for
      // another person takes the same time. Both are needed for the case in the row's name.
      mine.createdAt = new Date(Date.now() - 900_000).toISOString();
      calls.push({ ...mine, id: 'theirs', personId: personId('neha'), status: 'confirmed' });
    },
    'booking.hold_over',
  ],
  [
    'a seat at an event that was cancelled',
    bookClinic,
    () =>
      (eventsOf(riverside()).find(({ id }) => id === demoId('event riverside form-clinic'))!.status =
        'cancelled'),
    'ticket.not_due',
  ],
])('nobody pays for %s', async (_, order, changes, code) => {
  const checkout = await order();
  // Kept before the change, since the checkout holds only ids of the payment service.
  const { id } = newestOrder();
  await changes();
  // The refusal is thrown at once and not as a rejected promise, hence the wrapping function. Its
  // code sits in the body of the error.
  expect(() => mustBePayable(world(), orderBy(world(), id))).toThrow(
    expect.objectContaining({ body: expect.objectContaining({ code }) }),
  );
  // The buyer pays all the same, as the payment window was already open. The order must stay
  // unpaid and leave no line in the ledger.
  await payIn(checkout);
  expect(orderBy(world(), id).paidAt).toBeNull();
  expect(ledgerOf(world()).filter(({ ofOrder }) => ofOrder === id)).toEqual([]);
  // Run by hand instead of waiting for the clock; the order is expected to be cancelled after this
  // step. It is not abandoned, which is the mark of an order that a newer one replaced.
  runTasks(world());
  expect(orderBy(world(), id)).toMatchObject({ status: 'cancelled', abandoned: false });
});

test('one download, opened alone and in a bag, is paid once', async () => {
  const alone = await as('member', 'POST /v1/orders', { productId: plan });
  const items = [plan, cap].map((productId) => ({ productId, quantity: 1 }));
  const bag = await as('member', `POST ${C}/market/orders`, { items, shippingAddress });
  // A second order for the same download replaces the first single one, while the bag stays open
  // beside it.
  const again = await as('member', 'POST /v1/orders', { productId: plan });
  expect(orderBy(world(), alone.orderId).abandoned).toBe(true);
  // The order of the two payments matters: once the download is paid alone, the bag that also
  // holds it can no longer be paid, and its cap goes unsold with it.
  await payIn(again);
  await payIn(bag);
  runTasks(world());
  expect(orderBy(world(), again.orderId).status).toBe('paid');
  expect(orderBy(world(), bag.orderId)).toMatchObject({ status: 'cancelled', paidAt: null });
  expect(capsLeft()).toBe(3);
});

test('the last place of a paid group is sold once', async () => {
  // Leaves exactly one place: with 7 members the cap becomes 8.
  squad().memberCap = squad().members.length + 1;
  const first = await buyPlan();
  const dev = person('dev');
  // Shows that the refusal below comes from the full group and not from a membership that dev
  // already has.
  expect(groupMember(squad(), dev.id)).toBeUndefined();
  // Nobody has paid yet at this point: the open order alone already holds the last place.
  expect(() => orderPlan(world(), dev, squadPlan)).toThrow('group.full');
  await payIn(first);
  expect(groupMember(squad(), personId('arjun'))).toBeDefined();
});
