/** @jest-environment node */
import type { DeletionBlocker } from '@/contract/leaving';
import { callerAs } from '@/scripts/lib/callerAs';

import { runTasks } from '../frame/everySecond';
import { demoId } from '../frame/ids';
import { recordSale } from '../money/bought';
import { settleOrder } from '../money/settleOrder';
import { notificationsOf } from '../people/notifications';
import { type RunningService, startService } from '../startService';
import { communityBy } from '../world/access';
import { personId } from '../world/people';
import { DAY_MS, inDays } from '../frame/indiaDays';
import { programsOf } from '../programs/storedPrograms';
import { tasksOf } from './storedTasks';

let platform: RunningService;
beforeAll(async () => void (platform = await startService({ port: 0 })));
afterAll(() => platform.stop());

const world = () => platform.service.world;
const home = (handle: string) => communityBy(world(), demoId(`community ${handle}`));

async function buy(productId: string) {
  const member = await callerAs(platform.url, 'member');
  return settleOrder(world(), (await member('POST /v1/orders', { productId })).orderId);
}

async function blocker(kind: DeletionBlocker['kind']) {
  const creator = await callerAs(platform.url, 'creator');
  const { blockers } = await creator('GET /v1/me/deletion-blockers');
  return blockers.find((each: DeletionBlocker) => each.kind === kind);
}

test('a coach first sees a program through whose check-ins somebody has paid for', async () => {
  const program = programsOf(home('riverside')).find(({ productId }) => productId)!;
  program.checkinWeekday = 7;
  expect(await blocker('program')).toBeUndefined();
  await buy(program.productId!);
  expect(await blocker('program')).toMatchObject({ title: program.title, detail: 'Arjun Patel' });

  const startedOn = inDays(-program.dayList.length);
  const run = { startedOn, completedAt: null, stoppedAt: null, ticks: new Set<string>() };
  program.runs.set(personId('arjun'), run);
  expect(await blocker('program')).toBeUndefined();
  run.startedOn = inDays(1 - program.dayList.length);
  expect(await blocker('program')).toBeDefined();
  program.checkinWeekday = null;
  expect(await blocker('program')).toBeUndefined();
});

test('a creator first gives back the work whose review is paid for', async () => {
  const task = tasksOf(home('chalk')).find(({ productId }) => productId)!;
  expect(await blocker('review')).toBeUndefined();
  const order = await buy(task.productId!);
  expect(await blocker('review')).toMatchObject({ targetId: task.id, detail: 'Arjun Patel' });
  const { totalPaise } = order;
  order.totalPaise = 0;
  expect(await blocker('review')).toBeUndefined();
  order.totalPaise = totalPaise;

  const [sample] = tasksOf(home('chalk')).flatMap(({ submissions }) => submissions);
  const createdAt = new Date(Date.now() + DAY_MS).toISOString();
  const sent = { ...sample!, personId: personId('arjun'), createdAt, status: 'submitted' as const };
  task.submissions.push(sent);
  expect(await blocker('review')).toBeDefined();
  task.submissions = [{ ...sent, status: 'returned' }];
  expect(await blocker('review')).toBeUndefined();
  task.submissions = [sent];
  home('chalk').members.find((member) => member.personId === sent.personId)!.status = 'banned';
  expect(await blocker('review')).toBeUndefined();
});

test('work whose review is paid for is brought up once after two weeks', () => {
  const community = home('chalk');
  const [sample] = tasksOf(community).flatMap(({ submissions }) => submissions);
  const task = tasksOf(community).find(({ productId }) => productId)!;
  const boughtAt = new Date(Date.now() - 40 * DAY_MS).toISOString();
  const work = (who: 'neha' | 'dev' | 'imran', daysAgo: number) => ({
    ...sample!,
    id: `work of ${who}`,
    personId: personId(who),
    status: 'submitted' as const,
    createdAt: new Date(Date.now() - daysAgo * DAY_MS).toISOString(),
  });
  // Dev has not waited for so long, and Imran has his money back.
  task.submissions = [work('neha', 15), work('dev', 13), work('imran', 15)];
  for (const who of ['neha', 'dev'] as const) recordSale(community, task.productId!, personId(who), boughtAt);
  for (let times = 0; times < 2; times += 1) runTasks(world());
  const heard = notificationsOf(world()).get(community.creatorId)!;
  expect(heard.flatMap(({ link }) => link?.match(/work of \w+/) ?? [])).toEqual(['work of neha']);
});
