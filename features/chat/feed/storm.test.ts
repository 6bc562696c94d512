/** @jest-environment node */
import 'fake-indexeddb/auto';
import { InfiniteQueryObserver, QueryClient } from '@tanstack/react-query';

import { callApi } from '@/scripts/lib/callApi';
import { signInOf } from '@/scripts/lib/people';
import { demoId } from '@/service/frame/ids';
import { type RunningService, startService } from '@/service/startService';

import type { ComposerSubmit } from '@/features/posts/writing/ComposerSubmit';

const communityId = demoId('community riverside');
const groupId = demoId('group riverside crew');
const MESSAGES = '/v1/communities/{communityId}/groups/{groupId}/messages';

let platform: RunningService;
beforeAll(async () => {
  platform = await startService();
  process.env.EXPO_PUBLIC_API_URL = platform.url;
});
afterAll(() => platform.stop());

const control = (method: string, body?: object) =>
  fetch(`${platform.url}/_control/storm`, {
    method,
    headers: { 'content-type': 'application/json' },
    body: body && JSON.stringify(body),
  });

async function untilAgree(see: () => unknown, limitMs = 15_000) {
  for (const end = Date.now() + limitMs; Date.now() < end;) {
    if (await see()) return;
    await new Promise((resolve) => void setTimeout(resolve, 50));
  }
}

/** The chat as the app keeps it, without its screen. */
async function openChat() {
  (await import('@/core/boot/firstPaint')).notePainted();
  const { api } = await import('@/core/api/api');
  const { useAuth } = await import('@/core/session/useAuth');
  const { groupFeedQuery } = await import('@/core/queries/groupFeed');
  const { applyGroupEvent } = await import('@/core/realtime/applyGroupEvent');
  const { useConnection } = await import('@/core/realtime/connection');
  const { listen, disconnectRealtime, whenJoined } = await import('@/core/realtime/listen');
  const { tempMessageId } = await import('@/core/realtime/tempMessageId');
  const { feedActions } = await import('@/features/posts/actions/feedActions');
  const { inOrder, oldestFirst } = await import('./feedOrder');
  const { messageBody } = await import('./messageBody');
  const { sendingRow } = await import('@/features/posts/writing/sendingRow');
  const { sendPost } = await import('./sendPost');

  await useAuth.getState().hydrate();
  const { data } = await api.POST('/v1/auth/login', { body: signInOf('member') });
  await useAuth.getState().setSession(data!);
  const member = platform.service.world.communities
    .find(({ id }) => id === communityId)!
    .members.find(({ personId }) => personId === data!.account.id)!;
  const me = {
    membershipId: member.id,
    alias: member.alias,
    displayName: 'Arjun',
    isStaff: false,
    staffRole: null,
    communityName: '',
  };

  const client = new QueryClient({ defaultOptions: { queries: { retryDelay: 50, gcTime: Infinity } } });
  const feed = new InfiniteQueryObserver(client, {
    ...groupFeedQuery(communityId, groupId),
    refetchInterval: ({ state }) => (state.status === 'error' ? 200 : false),
  });
  const close = feed.subscribe(() => undefined);
  await listen(data!.account.id, `group:${groupId}`, (event) =>
    applyGroupEvent(client, groupId, event, member.id),
  );
  whenJoined(`group:${groupId}`, () => void feed.refetch());
  useConnection.subscribe(({ connected }) => {
    if (connected) void feed.refetch();
  });
  const rows = () => inOrder(oldestFirst(feed.getCurrentResult().data?.pages));
  await untilAgree(() => rows().length);

  return {
    rows,
    actions: feedActions(client, communityId, groupId),
    send(given: Partial<ComposerSubmit>) {
      const submit = {
        body: '',
        attachments: [],
        silent: false,
        commentsEnabled: true,
        pinAfterSending: false,
        ...given,
      };
      const body = messageBody(submit);
      const row = sendingRow(tempMessageId(), groupId, body, me);
      return sendPost(client, communityId, row, body, { onLate: given.onLate });
    },
    /** After a long gap only the newest page is there. */
    async readUp(count: number) {
      while (rows().length < count) {
        if (feed.getCurrentResult().isFetching) await feed.refetch({ cancelRefetch: false });
        await feed.fetchNextPage({ cancelRefetch: false });
      }
    },
    close() {
      close();
      disconnectRealtime();
      client.clear();
    },
  };
}

test('after a storm the chat shows what the platform has: nothing lost, nothing twice, all in order', async () => {
  const chat = await openChat();
  const { accessToken: token } = await callApi(platform.url, 'post', '/v1/auth/login', {
    body: signInOf('creator'),
  });
  await control('POST', { oneIn: 5, cutEveryMs: 700, delayMs: 150 });

  const texts = Array.from({ length: 40 }, (_, at) => (at % 4 ? `Mine ${at}` : 'ok'));
  const doubled: string[] = [];
  async function iWrite() {
    for (const body of texts) {
      while (!(await chat.send({ body })));
      const keys = chat.rows().map(({ id, clientKey }) => clientKey ?? id);
      if (new Set(keys).size < keys.length) doubled.push(body);
    }
  }
  async function theyWrite() {
    for (let at = 0; at < 40; at += 1) {
      const body = { kind: 'text', body: `Theirs ${at}`, attachments: [] };
      await callApi(platform.url, 'post', MESSAGES, { token, at: { communityId, groupId }, body }).catch(
        () => undefined,
      );
    }
  }
  await Promise.all([iWrite(), theyWrite()]);
  await control('DELETE');

  /** Posts that wait for a check are seen by the team alone. */
  const stored = () =>
    platform.service.world.communities
      .flatMap(({ groups }) => groups)
      .find(({ id }) => id === groupId)!
      .messages.filter(
        ({ parentId, publishedAt, moderationStatus }) =>
          !parentId && publishedAt && moderationStatus === 'approved',
      );
  const tail = (list: { id: string }[]) => list.slice(-80).map(({ id }) => id);
  // The storm's last cut may be mended late, which starts the chat anew from its newest page: after some tries in vain
  // the next one waits half a minute.
  await untilAgree(async () => {
    await chat.readUp(80);
    return String(tail(chat.rows())) === String(tail(stored()));
  }, 60_000);
  expect(tail(chat.rows())).toEqual(tail(stored()));
  const mine = stored().filter(({ body }) => body === 'ok' || body?.startsWith('Mine'));
  expect(mine.map(({ body }) => body)).toEqual(texts);
  expect(doubled).toEqual([]);
  chat.close();
}, 120_000);

test('a refused change is taken back from its own message; what came meanwhile stays', async () => {
  const chat = await openChat();
  const { accessToken: token } = await callApi(platform.url, 'post', '/v1/auth/login', {
    body: signInOf('creator'),
  });
  const post = (body: string) =>
    callApi(platform.url, 'post', MESSAGES, {
      token,
      at: { communityId, groupId },
      body: { kind: 'text', body, attachments: [] },
    });
  const first = await post('First');
  const row = (id = first.id) => chat.rows().find((each) => each.id === id);
  await untilAgree(row);

  const changes = [
    [() => chat.actions.react(first.id, '🔥'), () => row()?.reactionCount === 1],
    [() => chat.actions.remove(first.id), () => !row()],
  ] as const;
  for (const [change, isShown] of changes) {
    platform.service.rules.push({ path: `*${first.id}*`, status: 500, delayMs: 300, times: 1 });
    const answer = change();
    expect(isShown()).toBe(true);
    const meanwhile = await post('Meanwhile');
    await untilAgree(() => row(meanwhile.id));
    expect(isShown()).toBe(true);
    expect(await answer).toBe(false);
    expect(row()).toMatchObject({ reactionCount: 0, myReactions: [] });
    expect(row(meanwhile.id)).toBeDefined();
  }
  expect(await chat.actions.react(first.id, '🔥')).toBe(true);
  expect(row()).toMatchObject({ reactionCount: 1, myReactions: ['🔥'] });
  chat.close();
});

test('the same words after a lost answer are looked for before they go out again', async () => {
  const chat = await openChat();
  const { disconnectRealtime } = await import('@/core/realtime/listen');
  disconnectRealtime();
  const isSaid = ({ body }: { body: string | null }) => body === 'Lost and found';
  const stored = () =>
    platform.service.world.communities
      .flatMap(({ groups }) => groups)
      .find(({ id }) => id === groupId)!
      .messages.filter(isSaid).length;
  const path = `*/groups/${groupId}/messages`;
  platform.service.rules.push(
    { method: 'GET', path, drop: true },
    { method: 'POST', path, lose: true, times: 1 },
  );
  expect(await chat.send({ body: 'Lost and found' })).toBeNull();
  // While nobody can look, the next try does not go out.
  expect(await chat.send({ body: 'Lost and found' })).toBeNull();
  const { accessToken: token } = await callApi(platform.url, 'post', '/v1/auth/login', {
    body: signInOf('creator'),
  });
  for (let at = 0; at < 35; at += 1) {
    const body = { kind: 'text', body: `Meanwhile ${at}`, attachments: [] } as const;
    await callApi(platform.url, 'post', MESSAGES, { token, at: { communityId, groupId }, body });
  }
  platform.service.rules.splice(0);
  expect(await chat.send({ body: 'Lost and found' })).not.toBeNull();
  expect(stored()).toBe(1);

  await untilAgree(() => chat.rows().some(isSaid));
  await chat.send({ body: 'Lost and found' });
  expect(stored()).toBe(2);
  chat.close();
});

test('a message whose first try arrives late stays beside the second, and leaves the field when there was none', async () => {
  const chat = await openChat();
  const { accessToken: token } = await callApi(platform.url, 'post', '/v1/auth/login', {
    body: signInOf('member'),
  });
  const arriveLate = (body: string) =>
    callApi(platform.url, 'post', MESSAGES, {
      token,
      at: { communityId, groupId },
      body: { kind: 'text', body, attachments: [] },
    });
  const lose = () =>
    platform.service.rules.push({
      method: 'POST',
      path: `*/groups/${groupId}/messages`,
      drop: true,
      times: 1,
    });
  const count = (text: string) => chat.rows().filter(({ body }) => body === text).length;
  const stored = (text: string) =>
    platform.service.world.communities
      .flatMap(({ groups }) => groups)
      .find(({ id }) => id === groupId)!
      .messages.filter(({ body }) => body === text).length;

  // Nobody can tell what was said twice in earnest.
  const slow = 'The class begins at six today, please bring your own mat';
  lose();
  expect(await chat.send({ body: slow })).toBeNull();
  expect(await chat.send({ body: slow })).not.toBeNull();
  await arriveLate(slow);
  await untilAgree(() => count(slow) === 2, 3000);
  await untilAgree(() => stored(slow) === 1, 1000);
  expect([stored(slow), count(slow)]).toEqual([2, 2]);

  const onLate = jest.fn();
  lose();
  expect(await chat.send({ body: 'Slower', onLate })).toBeNull();
  await arriveLate('Slower');
  await untilAgree(() => onLate.mock.calls.length, 3000);
  expect(onLate).toHaveBeenCalledTimes(1);
  expect([stored('Slower'), count('Slower')]).toEqual([1, 1]);
  chat.close();
});
