/** @jest-environment node */
import { runTasks } from '../frame/everySecond';
import { demoId } from '../frame/ids';
import { inDays } from '../frame/indiaDays';
import { notificationsOf } from '../people/notifications';
import { type RunningService, startService } from '../startService';
import { requestsOf } from '../work/storedRequests';
import { eventRecord } from '../work/workRecords';
import { payFor } from '../work/workSales';
import { communityBy, personBy } from '../world/access';
import { type CastName, personId } from '../world/people';
import { settleOrder } from './settleOrder';
import { setStatus } from './StoredOrder';
import { orderBy } from './storedOrders';

const DAY_MS = 86_400_000;

let platform: RunningService;
// Port 0 lets the system pick a free one. Each test gets its own service, as the tests change
// orders and requests in place.
beforeEach(async () => void (platform = await startService({ port: 0 })));
afterEach(async () => {
  // The real clock has to be back before the stop is awaited, or a timer that it waits for would
  // never fire.
  jest.useRealTimers();
  await platform.stop();
});

test('money that still waits two weeks after the promised day, or after the last step, is brought up with both sides, and once more before a parcel is called off', () => {
  const { world } = platform.service;
  const [packed, arrived, sentLate] = ['packed', 'shipped', 'paid'].map((key) =>
    orderBy(world, demoId(`order riverside ${key}`)),
  );
  arrived!.status = 'delivered';
  // Counts reminders about orders and about work alike, since only the end of the type is
  // compared. The link tells which order or request is meant.
  const toldOf = (who: CastName, page: string) =>
    notificationsOf(world)
      .get(personId(who))!
      .filter(({ type, link }) => type.endsWith('.held') && link?.includes(page)).length;
  // Reads `made`, which is declared further down, so it may only be called after that.
  const told = () => [
    toldOf('arjun', packed!.id),
    toldOf('meera', packed!.id),
    toldOf('meera', sentLate!.id),
    toldOf('meera', made.id),
  ];
  const made = requestsOf(communityBy(world, packed!.communityId!)).find(
    ({ id }) => id === demoId('work request riverside arjun delivered'),
  )!;
  const work = () => toldOf('meera', demoId('work request riverside dev paid'));

  // Day 13 after the promised day, one short of two weeks. The clock is set before the steps
  // below, so that the posting of `sentLate` and the delivery of `made` count from this day.
  jest.useFakeTimers({ now: Date.parse(packed!.parcel!.shipBy!) + 13 * DAY_MS });
  setStatus(sentLate!, 'shipped');
  // The promised day of this work is long over, so only its delivery can keep its count at 0.
  made.quotes[0]!.deliverBy = made.createdAt;
  made.events.push(eventRecord({ kind: 'delivered', authorKind: 'creator' }));
  made.deliveredAt = new Date().toISOString();
  runTasks(world);
  expect(told()).toEqual([0, 0, 0, 0]);
  // Days add up from 13. On day 15 `packed` is brought up, on day 16 not again, on day 28 a second
  // time. `sentLate` was posted on day 13, so on day 16 it has waited 3 days and on day 28 it has
  // waited 15, which brings its first reminder.
  for (const [days, times, late] of [
    [2, 1, 0],
    [1, 1, 0],
    [12, 2, 1],
  ] as const) {
    jest.setSystemTime(Date.now() + days * DAY_MS);
    runTasks(world);
    expect(told()).toEqual([times, times, late, 0]);
  }
  expect([toldOf('arjun', arrived!.id), work()]).toEqual([0, 1]);

  // Posted late, it may still never be marked as delivered.
  setStatus(packed!, 'shipped');
  // Posting on day 28 starts a new wait: nothing after 13 days, a third reminder after 15, and no
  // more after 45.
  for (const [days, times] of [
    [13, 2],
    [2, 3],
    [30, 3],
  ] as const) {
    jest.setSystemTime(Date.now() + days * DAY_MS);
    runTasks(world);
    expect(told()).toEqual([times, times, 1, 0]);
  }
});

test('whoever booked a courier for a late parcel, and pressed nothing more, hears again that its money waits', () => {
  const { world } = platform.service;
  const order = orderBy(world, demoId('order riverside packed'));
  jest.useFakeTimers({ now: Date.parse(order.parcel!.shipBy!) });
  // Days 14, 15, 28, 31 and 51 after the promised day. The courier is booked on day 15, before
  // that day's tasks run. Day 28, when an unbooked parcel is brought up again in the test above,
  // therefore stays silent, and the second reminder is there by day 31.
  const told = [14, 1, 13, 3, 20].map((days, at) => {
    jest.setSystemTime(Date.now() + days * DAY_MS);
    if (at === 1) order.parcel!.shipment = { status: 'booked', labelUrl: null, pickupOn: inDays(1) };
    runTasks(world);
    const alerts = notificationsOf(world).get(personId('meera'))!;
    return alerts.filter(({ type, link }) => type === 'order.held' && link?.includes(order.id)).length;
  });
  // The status is read after the last round, so it also shows that the booked parcel was not
  // called off by day 51.
  expect([order.status, ...told]).toEqual(['packed', 1, 1, 1, 2, 2]);
});

test('so is the rest of a price, paid once its deposit was released, for a piece that is never posted', () => {
  const { world } = platform.service;
  const community = communityBy(world, demoId('community riverside'));
  const piece = requestsOf(community).find(
    ({ id }) => id === demoId('work request riverside ananya proof_sent'),
  )!;
  // Two days on, the tasks accept the proof without the buyer. Only then is the rest paid, so the
  // 40 days that follow count for that payment.
  jest.useFakeTimers({ now: Date.now() + 2 * DAY_MS });
  runTasks(world);
  expect(piece.status).toBe('accepted');
  const { checkout } = payFor(world, personBy(world, piece.requesterId), community, piece, 'rest');
  settleOrder(world, checkout.orderId);
  jest.setSystemTime(Date.now() + 40 * DAY_MS);
  runTasks(world);
  for (const who of ['ananya', 'meera'] as const)
    expect(notificationsOf(world).get(personId(who))).toContainEqual(
      expect.objectContaining({ type: 'work.held', link: expect.stringContaining(piece.id) }),
    );
});
