/** @jest-environment node */
import { callerAs } from '@/scripts/lib/callerAs';

import { demoId } from '../frame/ids';
import { settleOrder } from '../money/settleOrder';
import { notificationsOf } from '../people/notifications';
import { type RunningService, startService } from '../startService';
import { communityBy } from '../world/access';
import { personId } from '../world/people';
import { tasksOf } from '../tasks/storedTasks';
import { batchesOf } from './storedBatches';

const chalkId = demoId('community chalk');
const K = `/v1/communities/${chalkId}`;
const PUZZLES = `${K}/batches/${demoId('batch chalk puzzles')}`;

let platform: RunningService;
let parent: Awaited<ReturnType<typeof callerAs>>;

const puzzles = () =>
  batchesOf(communityBy(platform.service.world, chalkId)).find(
    ({ id }) => id === demoId('batch chalk puzzles'),
  )!;

beforeEach(async () => {
  platform = await startService({ port: 0 });
  parent = await callerAs(platform.url, 'member');
  Object.assign(puzzles(), { capacity: null, joinMode: 'direct' });
});
afterEach(() => platform.stop());

const join = (participantName: string, guardianName: string) =>
  parent(`POST ${PUZZLES}/join`, {
    participantName,
    guardianName,
    participantAgeBand: '7-12',
    guardianConsent: true,
    sharePhone: false,
  });

test.each([
  ['Arjun Patel', 'Arjun Patel', 'batch.one_name'],
  [' arjun ', 'Arjun Patel', 'batch.one_name'],
  ['Veer Patel', 'Arjun Patel', undefined],
])('%j joins with %j as the parent: %s', async (child, guardian, code) => {
  expect((await join(child, guardian)).code).toBe(code);
});

test('with a parent’s consent goes the work of that child, but for what was said about it', async () => {
  const community = communityBy(platform.service.world, chalkId);
  const [ira, ved] = [await join('Ira', 'Arjun Patel'), await join('Ved', 'Arjun Patel')];
  const task = tasksOf(community).find(({ submissions }) =>
    submissions.some(({ personId: who, status }) => who === personId('arjun') && status === 'returned'),
  )!;
  const [back] = task.submissions.filter(({ personId: who }) => who === personId('arjun'));
  const sent = (id: string, more: object) => ({ ...back!, id, ...more });
  task.batchId = puzzles().id;
  task.submissions = [
    sent('unnamed', {}),
    sent('waits', { placeId: ira.placeId, status: 'submitted' }),
    sent('brother', { placeId: ved.placeId }),
  ];
  // In the class's chat their parent has paid for a look at work of their own.
  puzzles().groupId = community.groups[0]!.id;
  const review = tasksOf(community).find(({ productId }) => productId)!;
  Object.assign(review, { groupId: puzzles().groupId, submissions: [sent('paid', {})] });
  const work = () => task.submissions.map(({ id, uploadId, score }) => [id, uploadId, score]);
  const { uploadId, score } = back!;
  expect(uploadId).not.toBeNull();
  expect((await parent(`GET ${PUZZLES}`)).myPlaces).toMatchObject([{ hasWork: true }, { hasWork: true }]);
  const { marks } = puzzles().classes[0]!;
  marks.set(ira.placeId, { mark: 'absent', source: 'member', reason: 'Has a fever' });
  await parent(`POST ${PUZZLES}/places/${ira.placeId}/consent/withdraw`);
  expect(marks.get(ira.placeId)).toEqual({ mark: 'absent', source: 'member' });
  expect(puzzles().places.find(({ placeId }) => placeId === ira.placeId)).toMatchObject({
    participantName: 'Ira',
    ageBand: null,
  });
  expect(work()).toEqual([
    ['unnamed', null, score],
    ['brother', uploadId, score],
  ]);
  expect(review.submissions).toMatchObject([{ id: 'paid', uploadId }]);
  // Giving up a place is no such wish.
  await parent(`POST ${PUZZLES}/places/${ved.placeId}/leave`);
  expect(work()[1]).toEqual(['brother', uploadId, score]);
  // It can be taken back later.
  const mine = async () => (await parent(`GET ${PUZZLES}`)).myPlaces;
  expect(await mine()).toMatchObject([{ status: 'left', participantName: 'Ved', hasWork: true }]);
  await parent(`POST ${PUZZLES}/places/${ved.placeId}/consent/withdraw`);
  expect([work()[1], await mine()]).toEqual([['brother', null, score], []]);
});

test('a parent who is banned takes back the consent for their child all the same', async () => {
  const { placeId } = await join('Ira', 'Arjun Patel');
  const { members } = communityBy(platform.service.world, chalkId);
  members.find(({ personId: who }) => who === personId('arjun'))!.status = 'banned';
  const given = async () =>
    (await parent('GET /v1/me/consents/children')).consents.filter(
      ({ place }: { place: { placeId: string } }) => place.placeId === placeId,
    );
  expect(await given()).toMatchObject([{ communityId: chalkId, place: { participantName: 'Ira' } }]);
  const withdraw = (who: typeof parent) => who(`POST ${PUZZLES}/places/${placeId}/consent/withdraw`);
  expect((await withdraw(await callerAs(platform.url, 'moderator'))).code).toBe('batch.place_not_found');
  expect(await withdraw(parent)).toMatchObject({ status: 'left', consent: null });
  expect(await given()).toEqual([]);
});

test('homework for the chat of a class is the class’s: each child hands in their own', async () => {
  const { world } = platform.service;
  puzzles().groupId = communityBy(world, chalkId).groups[0]!.id;
  const [ira, ved] = [await join('Ira', 'Arjun Patel'), await join('Ved', 'Arjun Patel')];
  const dueAt = new Date(Date.now() + 86_400_000).toISOString();
  const work = { kind: 'practice', title: 'Ten angles', accepts: ['image'], dueAt, publish: true };
  const creator = await callerAs(platform.url, 'creator');
  const { id } = await creator(`POST ${K}/tasks`, { ...work, groupId: puzzles().groupId });
  expect((await parent(`GET ${K}/tasks/${id}`)).children).toMatchObject([
    { placeId: ira.placeId, name: 'Ira' },
    { placeId: ved.placeId, name: 'Ved' },
  ]);
});

test('of homework for everybody, each child of a parent hands in their own, and so does the parent', async () => {
  const creator = await callerAs(platform.url, 'creator');
  const asked = { kind: 'practice', title: 'Draw a tree', accepts: ['link'], publish: true };
  const { id } = await creator(`POST ${K}/tasks`, asked);
  const send = (placeId?: string) =>
    parent(`POST ${K}/tasks/${id}/submissions`, { linkUrl: 'https://example.com/tree', placeId });
  const read = () => parent(`GET ${K}/tasks/${id}`);
  const old = await send();
  expect(old.placeId).toBeUndefined();
  const [ira, ved] = [await join('Ira', 'Arjun Patel'), await join('Ved', 'Arjun Patel')];
  // One of them is in another class, too.
  const another = batchesOf(communityBy(platform.service.world, chalkId)).find(
    ({ id: one }) => one !== puzzles().id,
  )!;
  const [place] = puzzles().places.filter(({ placeId }) => placeId === ira.placeId);
  another.places.push({ ...place!, placeId: 'ira-elsewhere', participantName: 'ira' });
  const names = async () => (await read()).children.map(({ name }: { name: string }) => name);
  expect((await read()).children).toMatchObject([{ name: null, mine: { submissionId: old.id } }, {}, {}]);
  expect(await send()).toMatchObject({ code: 'submissions.waiting' });
  await send((await read()).children[1].placeId);
  expect(await send(ved.placeId)).toMatchObject({ attempt: 1, participantName: 'Ved' });

  const sent = async () =>
    (await creator(`GET ${K}/tasks/${id}/submissions`)).submissions.map(
      ({ participantName }: { participantName?: string }) => participantName,
    );
  expect(await sent()).toEqual(['Ved', 'ira', undefined]);
  // Work goes with the last consent for that child.
  const withdraw = (placeId: string, batchId = puzzles().id) =>
    parent(`POST ${K}/batches/${batchId}/places/${placeId}/consent/withdraw`);
  await withdraw(ira.placeId);
  expect([await sent(), (await names()).length]).toEqual([['Ved', 'ira', undefined], 3]);
  await withdraw('ira-elsewhere', another.id);
  expect([await sent(), await names()]).toEqual([
    ['Ved', undefined],
    [null, 'Ved'],
  ]);
});

test('the fees of a class share one alert, which tells whose they are', async () => {
  Object.assign(puzzles(), { feeMode: 'monthly', feePaise: 50_000, trial: { kind: 'none' } });
  const { world } = platform.service;
  const heard = () => notificationsOf(world).get(personId('meera'))!;
  const before = heard().length;
  for (const name of ['Ira', 'Ved']) {
    const { placeId } = await join(name, 'Arjun Patel');
    const [fee] = puzzles().places.find((place) => place.placeId === placeId)!.fees;
    settleOrder(world, (await parent(`POST ${K}/batch-fees/${fee!.id}/pay`)).orderId);
  }
  const paid = heard()
    .slice(0, heard().length - before)
    .filter(({ type }) => type === 'batch.paid');
  expect(paid).toMatchObject([
    {
      title: expect.stringContaining(' · Ved · '),
      body: expect.stringMatching(/^Arjun Patel paid ₹500\n.*, Ira, .*: Arjun Patel paid ₹500$/),
    },
  ]);
});

test('a paused place of one child is not hidden by the place of another', async () => {
  const [, ved] = [await join('Ira', 'Arjun Patel'), await join('Ved', 'Arjun Patel')];
  const mine = async () => (await parent(`GET ${PUZZLES}`)).myPlaceStatus;
  expect(await mine()).toBe('active');
  puzzles().places.find(({ placeId }) => placeId === ved.placeId)!.status = 'paused';
  expect(await mine()).toBe('paused');
});

test('a child’s mistyped name is put right in all its classes, and its paid place and homework stay its own', async () => {
  Object.assign(puzzles(), { feeMode: 'monthly', feePaise: 50_000, trial: { kind: 'none' } });
  const community = communityBy(platform.service.world, chalkId);
  const [ira, ved] = [await join('Irra', 'Arjun Patel'), await join('Ved', 'Arjun Patel')];
  const place = puzzles().places.find(({ placeId }) => placeId === ira.placeId)!;
  settleOrder(
    platform.service.world,
    (await parent(`POST ${K}/batch-fees/${place.fees[0]!.id}/pay`)).orderId,
  );
  const another = batchesOf(community).find(({ id }) => id !== puzzles().id)!;
  another.places.push({ ...place, placeId: 'ira-elsewhere', participantName: 'irra' });

  const correct = (participantName: string, who = parent) =>
    who(`PATCH ${PUZZLES}/places/${ira.placeId}`, { participantName });
  expect((await correct('ved')).code).toBe('batch.name_taken');
  expect((await correct('Arjun')).code).toBe('batch.one_name');
  expect((await correct('Ira', await callerAs(platform.url, 'moderator'))).code).toBe(
    'batch.place_not_found',
  );
  expect(await correct('Ira')).toMatchObject({ participantName: 'Ira', paidUp: true });
  expect(another.places.at(-1)!.participantName).toBe('Ira');
  expect((await join('Ira', 'Arjun Patel')).placeId).toBe(ira.placeId);
  const creator = await callerAs(platform.url, 'creator');
  const { rows } = await creator(`GET ${PUZZLES}/attendance`);
  const name = (placeId: string) =>
    rows.find((row: { placeId: string }) => row.placeId === placeId).participantName;
  expect([name(ira.placeId), name(ved.placeId)]).toEqual(['Ira', 'Ved']);
  expect((await creator('GET /v1/me/notifications')).notifications[0].body).toBe('Was “Irra” until now');
});

test('a class that is opened for one child marks no brother present who may not come yet', async () => {
  Object.assign(puzzles(), { feePaise: 50000, trial: { kind: 'none' } });
  const [ira, ved] = [await join('Ira', 'Arjun Patel'), await join('Ved', 'Arjun Patel')];
  puzzles().places.find(({ placeId }) => placeId === ira.placeId)!.isOpen = true;
  const session = puzzles().classes.at(-1)!;
  const at = (ms: number) => new Date(Date.now() + ms).toISOString();
  Object.assign(session, { startsAt: at(0), endsAt: at(3_600_000), cancelledAt: null, draft: false });
  await parent(`POST ${PUZZLES}/sessions/${session.id}/open`);
  expect([ira, ved].map(({ placeId }) => session.marks.get(placeId)?.mark)).toEqual(['present', undefined]);
});

test('the team reads which child wants to join', async () => {
  puzzles().joinMode = 'request';
  for (const child of ['Ira', 'Ved']) await join(child, 'Arjun Patel');
  const creator = await callerAs(platform.url, 'creator');
  const { notifications } = await creator('GET /v1/me/notifications');
  expect(notifications.slice(0, 2).map(({ title }: { title: string }) => title)).toEqual([
    `${puzzles().name} · Arjun Patel · Ved`,
    `${puzzles().name} · Arjun Patel · Ira`,
  ]);
});

test('of a child who was never let in, the team reads nothing more', async () => {
  puzzles().joinMode = 'request';
  const teacher = await callerAs(platform.url, 'creator');
  const named = async () =>
    JSON.stringify((await teacher(`GET ${PUZZLES}/members`)).members).includes('Ira Patel');
  const { placeId } = await join('Ira Patel', 'Arjun Patel');
  expect(await named()).toBe(true);
  await teacher(`POST ${PUZZLES}/places/${placeId}/decision`, { decision: 'decline' });
  expect(await named()).toBe(false);
});

test('a child who is taken out leaves the free first class of the others open', async () => {
  Object.assign(puzzles(), { feePaise: 50000, trial: { kind: 'free' } });
  const [, ved] = [await join('Ira', 'Arjun Patel'), await join('Ved', 'Arjun Patel')];
  await parent(`POST ${PUZZLES}/places/${ved.placeId}/leave`);
  expect((await parent(`GET ${PUZZLES}`)).nextSession.isTryOut).toBe(true);
  // Whoever comes back had theirs.
  await join('Ved', 'Arjun Patel');
  expect(puzzles().places.at(-1)).toMatchObject({ participantName: 'Ved', triesOut: false });
});
