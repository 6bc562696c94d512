/** @jest-environment node */
import 'fake-indexeddb/auto';

import type { IncludedGroupPick } from '@/contract/includedGroups';
import { demoId } from '@/service/frame/ids';
import { recordSale } from '@/service/money/bought';
import { type RunningService, startService } from '@/service/startService';
import { personId } from '@/service/world/people';

const communityId = demoId('community riverside');
const course = demoId('course riverside five-weeks');
const squad = demoId('group riverside squad');
const crew = demoId('group riverside crew');
const path = `/v1/communities/${communityId}/products/${course}/included-groups`;

let platform: RunningService;
let api: typeof import('@/core/api/api').api;
let attach: typeof import('./attachIncludedGroups').attachIncludedGroups;
let createItemSaver: typeof import('./createItemSaver').createItemSaver;
let useAuth: typeof import('@/core/session/useAuth').useAuth;

beforeAll(async () => {
  platform = await startService();
  process.env.EXPO_PUBLIC_API_URL = platform.url;
  ({ api } = await import('@/core/api/api'));
  ({ attachIncludedGroups: attach } = await import('./attachIncludedGroups'));
  ({ createItemSaver } = await import('./createItemSaver'));
  ({ useAuth } = await import('@/core/session/useAuth'));
});
afterAll(() => platform.stop());

const signIn = async (phone: string, password: string) => {
  const { data } = await api.POST('/v1/auth/login', { body: { phone, password } });
  await useAuth.getState().setSession(data!);
};
beforeEach(async () => {
  platform.service.reset();
  platform.service.rules.splice(0);
  useAuth.setState({ session: null, status: 'signedOut' });
  await signIn('+919810000001', 'demo-creator');
  platform.service.log.splice(0);
});

const community = () => platform.service.world.communities.find(({ id }) => id === communityId)!;
const isIn = (who: Parameters<typeof personId>[0]) =>
  community()
    .groups.find(({ id }) => id === squad)!
    .members.some((member) => member.personId === personId(who));
const put = (groups: IncludedGroupPick[], wishes = {}) =>
  api.PUT('/v1/communities/{communityId}/products/{productId}/included-groups', {
    params: { path: { communityId, productId: course } },
    body: { groups, backfill: false, confirmRemoval: false, ...wishes },
  });
const forGood = { groupId: squad, accessDays: null };

test('what cannot come with a purchase is refused, and nothing is sent without picks', async () => {
  await attach(communityId, course, []);
  await attach(communityId, null, [forGood]);
  expect(platform.service.log).toEqual([]);
  const refusal = (pick: IncludedGroupPick) =>
    attach(communityId, course, [pick]).catch(({ code }: { code: string }) => code);
  expect(await refusal({ groupId: crew, accessDays: null })).toBe('included_groups.not_allowed');
  expect(await refusal({ groupId: squad, accessDays: 3651 })).toBe('included_groups.days');
  community().groups.find(({ id }) => id === squad)!.access.liveAdvice = true;
  expect(await refusal(forGood)).toBe('included_groups.sebi_required');
  await signIn('+919810000002', 'demo-member');
  expect(await refusal(forGood)).toBe('staff.not_allowed');
});

test('buyers join with their purchase, earlier ones when asked for, and lose it only after a second word', async () => {
  const first = await put([forGood]);
  expect(first.data).toMatchObject({ groups: [{ ...forGood, type: 'premium' }], startsAt: null });
  const outside = first.data!.earlierBuyers;
  expect(outside).toBeGreaterThan(0);
  recordSale(community(), course, personId('pooja'));
  expect(isIn('pooja')).toBe(true);
  expect((await put([forGood], { backfill: true })).data?.earlierBuyers).toBe(0);

  const refused = await put([]);
  expect([refused.response.status, refused.error]).toMatchObject([
    409,
    { code: 'included_groups.buyers_lose', buyers: outside + 1 },
  ]);
  expect(isIn('pooja')).toBe(true);
  expect((await put([], { confirmRemoval: true })).data?.groups).toEqual([]);
  expect(isIn('pooja')).toBe(false);
});

test('a thing whose groups are refused is made once, however often it is saved', async () => {
  platform.service.rules.push({ path, method: 'PUT', status: 403, body: { code: 'x' }, times: 1 } as never);
  const create = jest.fn(async () => ({ id: 'e1', productId: course }));
  const change = jest.fn(async () => undefined);
  const save = createItemSaver(communityId);
  const picks = [{ groupId: squad, accessDays: 365 }];
  await expect(save({ create, change, picks })).rejects.toMatchObject({ status: 403 });
  expect(change).not.toHaveBeenCalled();
  await save({ create, change, picks });
  expect([create.mock.calls.length, change.mock.calls]).toEqual([1, [[{ id: 'e1', productId: course }]]]);
  expect(platform.service.log.map(({ status, body }) => [status, body])).toEqual([
    [403, { groups: picks, backfill: false, confirmRemoval: false }],
    [200, { groups: picks, backfill: false, confirmRemoval: false }],
  ]);
});

test('a call type whose answer was lost is made once, with what the form holds by now; a colleague’s words are read first', async () => {
  const { createTypeSaver } = await import('@/features/calls/setup/setupCalls');
  const save = createTypeSaver(communityId);
  const typed = {
    title: 'Form check',
    description: 'One run, looked at together',
    details: '',
    durationMinutes: 30,
    mode: 'video' as const,
    pricePaise: 50_000,
  };
  platform.service.rules.push({ method: 'POST', path: '*/bookings/types', lose: true, times: 1 });
  await expect(save({ typed })).rejects.toMatchObject({ status: 0 });
  await save({ typed: { ...typed, pricePaise: 40_000 } });
  const { data } = await api.GET('/v1/communities/{communityId}/bookings/setup', {
    params: { path: { communityId } },
  });
  expect(data!.types.flatMap(({ title, pricePaise }) => (title === typed.title ? pricePaise : []))).toEqual([
    40_000,
  ]);

  const { id } = data!.types.find(({ title }) => title === typed.title)!;
  const opened = { ...typed, pricePaise: 40_000 };
  const write = (saver: typeof save, details: string) => saver({ id, opened, typed: { ...opened, details } });
  await write(createTypeSaver(communityId), 'Bring your shoes.');
  await expect(write(save, 'Film ten strides.')).rejects.toMatchObject({ stands: 'Bring your shoes.' });
  expect(await write(save, 'Film ten strides.')).toMatchObject({ details: 'Film ten strides.' });

  // What a colleague sets while this save is on its way stays, too.
  const pricePaise = 60_000;
  const until = () =>
    api.PATCH('/v1/communities/{communityId}/bookings/types/{typeId}', {
      params: { path: { communityId, typeId: id } },
      body: { pricePaise },
    });
  platform.service.rules.push({ method: 'PATCH', path: '*/types/*', until, times: 1 });
  expect(await write(save, 'Film five strides.')).toMatchObject({
    details: 'Film five strides.',
    pricePaise,
  });
});
