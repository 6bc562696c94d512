/** @jest-environment node */
import { runTasks } from '../frame/everySecond';
import { demoId } from '../frame/ids';
import { notificationsOf } from '../people/notifications';
import { type RunningService, startService } from '../startService';
import { type CastName, personId } from '../world/people';
import { orderBy } from './storedOrders';

const DAY_MS = 86_400_000;

let platform: RunningService;
beforeAll(async () => void (platform = await startService({ port: 0 })));
afterAll(() => platform.stop());

test('money that still waits two weeks after the promised day is brought up once, with both sides', () => {
  const { world } = platform.service;
  const [packed, arrived] = ['packed', 'shipped'].map((key) =>
    orderBy(world, demoId(`order riverside ${key}`)),
  );
  arrived!.status = 'delivered';
  const toldOf = (who: CastName, page: string) =>
    notificationsOf(world)
      .get(personId(who))!
      .filter(({ type, link }) => type.endsWith('.held') && link?.includes(page)).length;
  const told = () => [toldOf('arjun', packed!.id), toldOf('meera', packed!.id)];
  const work = () => toldOf('meera', demoId('work request riverside dev paid'));

  jest.useFakeTimers({ now: Date.parse(packed!.parcel!.shipBy!) + 13 * DAY_MS });
  runTasks(world);
  expect(told()).toEqual([0, 0]);
  for (const days of [2, 1, 20]) {
    jest.setSystemTime(Date.now() + days * DAY_MS);
    runTasks(world);
    expect(told()).toEqual([1, 1]);
  }
  expect([toldOf('arjun', arrived!.id), work()]).toEqual([0, 1]);
  jest.useRealTimers();
});
