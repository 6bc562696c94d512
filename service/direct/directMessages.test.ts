/** @jest-environment node */
import { callApi } from '@/scripts/lib/callApi';
import { type PersonName, signInOf } from '@/scripts/lib/people';

import { demoId } from '../frame/ids';
import { type RunningService, startService } from '../startService';

const C = '/v1/communities/{communityId}';
const T = `${C}/inbox/threads/{threadId}` as const;
const communityId = demoId('community riverside');

let platform: RunningService;
beforeEach(async () => void (platform = await startService({ port: 0 })));
afterEach(() => platform.stop());

async function as(person: PersonName, chat = 'arjun') {
  const { accessToken } = await callApi(platform.url, 'post', '/v1/auth/login', { body: signInOf(person) });
  return { token: accessToken, at: { communityId, threadId: demoId(`chat riverside ${chat}`) } };
}

test('fetching a chat marks nothing as read; reporting it does', async () => {
  const { url } = platform;
  const [member, creator] = [await as('member'), await as('creator', 'neha')];
  const unread = async () => [
    (await callApi(url, 'get', '/v1/me/dm-threads', member)).threads[0]!.unreadCount,
    (await callApi(url, 'get', `${C}/inbox`, creator)).threads[0]!.unread,
  ];
  await callApi(url, 'get', `${C}/dm`, member);
  await callApi(url, 'get', T, creator);
  expect(await unread()).toEqual([1, true]);
  await callApi(url, 'post', `${C}/dm/read`, member);
  await callApi(url, 'post', `${T}/read`, creator);
  expect(await unread()).toEqual([0, false]);
});

test('a question that is answered between two pages makes no other slip by', async () => {
  const { url } = platform;
  const creator = await as('creator', 'neha');
  const body = { body: 'Well?', attachments: [] };
  await callApi(url, 'post', `${C}/dm/messages`, {
    ...(await as('member')),
    body: { ...body, kind: 'priority' },
  });
  const page = (cursor?: string) =>
    callApi(url, 'get', `${C}/inbox`, {
      ...creator,
      query: { tab: 'priority', order: 'deadline', limit: '1', ...(cursor && { cursor }) },
    });
  const first = await page();
  await callApi(url, 'post', `${T}/messages`, { ...creator, body });
  const second = await page(first.nextCursor!);
  expect([...first.threads, ...second.threads].map(({ member }) => member.displayName)).toEqual([
    'Neha Kulkarni',
    'Arjun Patel',
  ]);
  expect(second.nextCursor).toBeNull();
});

test('what a rule of the community would hold is refused with its reason, and paid for by nobody', async () => {
  const { url } = platform;
  const member = await as('member');
  const ask = { ...member, body: { kind: 'priority' as const, body: 'Is this a lottery?', attachments: [] } };
  const credits = async () => (await callApi(url, 'get', `${C}/dm`, member)).credits;
  const before = await credits();
  await expect(callApi(url, 'post', `${C}/dm/messages`, ask)).rejects.toThrow(/not allowed here/);
  expect(await credits()).toBe(before);
  const settings = { ...(await as('creator')), body: { moderationEnabled: false } };
  await callApi(url, 'patch', `${C}/inbox/settings`, settings);
  expect(await callApi(url, 'post', `${C}/dm/messages`, ask)).toMatchObject({ body: 'Is this a lottery?' });
});

test('a daily limit of 0 is none, and a long chat comes in pages', async () => {
  const { url } = platform;
  const member = await as('member');
  await callApi(url, 'patch', `${C}/inbox/settings`, {
    ...(await as('creator')),
    body: { freeDailyLimit: 0 },
  });
  for (const body of ['1', '2', '3', '4'])
    await callApi(url, 'post', `${C}/dm/messages`, {
      ...member,
      body: { kind: 'free', body, attachments: [] },
    });
  const newest = await callApi(url, 'get', `${C}/dm`, { ...member, query: { limit: '3' } });
  expect(newest).toMatchObject({ freeLeftToday: null, hasOlder: true });
  const older = await callApi(url, 'get', `${C}/dm`, {
    ...member,
    query: { before: newest.messages[2]!.id },
  });
  expect([older.messages[0]!.body, older.hasOlder]).toEqual(['1', false]);
});

test('a paid question alerts all who may answer, until its member takes it back', async () => {
  const { url } = platform;
  const [member, creator] = [await as('member'), await as('creator')];
  const asked = await callApi(url, 'post', `${C}/dm/messages`, {
    ...member,
    body: { kind: 'priority', body: 'Shoes for rain?', attachments: [] },
  });
  for (const who of ['creator', 'moderator'] as const) {
    const { notifications } = await callApi(url, 'get', '/v1/me/notifications', await as(who));
    expect(notifications[0]).toMatchObject({
      type: 'dm.priority',
      link: `/community/${communityId}/inbox/${creator.at.threadId}`,
    });
  }
  await callApi(url, 'delete', `${C}/dm/messages/{messageId}`, {
    ...member,
    at: { ...member.at, messageId: asked.id },
  });
  const { threads } = await callApi(url, 'get', `${C}/inbox`, creator);
  expect(threads.find(({ id }) => id === creator.at.threadId)).toMatchObject({ openPriority: null });

  // Whoever answers for the creator writes to her, too, and is not the one to answer that.
  const moderator = await as('moderator');
  const { threadId } = await callApi(url, 'post', `${C}/dm/messages`, {
    ...moderator,
    body: { kind: 'free', body: 'May I take Sunday off?', attachments: [] },
  });
  const isListed = async (who: typeof moderator) =>
    (await callApi(url, 'get', `${C}/inbox`, who)).threads.some(({ id }) => id === threadId);
  expect([await isListed(creator), await isListed(moderator)]).toEqual([true, false]);
});
