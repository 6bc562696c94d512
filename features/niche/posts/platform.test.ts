/** @jest-environment node */
import 'fake-indexeddb/auto';

import { QueryClient } from '@tanstack/react-query';

import type { Sign } from '@/contract/nichePosts';
import type { StructuredPayload } from '@/contract/structuredPosts';
import type { ChatMe } from '@/features/posts/writing/useChatMe';
import { callApi } from '@/scripts/lib/callApi';
import { type PersonName, signInOf } from '@/scripts/lib/people';
import { demoId } from '@/service/frame/ids';
import { type RunningService, startService } from '@/service/startService';
import { SIGNS } from '@/service/niche/horoscope';
import { communityBy } from '@/service/world/access';

import { EMPTY_FORM } from './form/composeForm';
import { payloadOf } from './form/payloadOf';

let platform: RunningService;
const communityId = demoId('community riverside');
const crew = { communityId, groupId: demoId('group riverside crew') };
const recipe = payloadOf('recipe', { ...EMPTY_FORM, title: 'Chai', steps: 'Boil' });

beforeAll(async () => void (platform = await startService()));
afterAll(() => platform.stop());

const tokenOf = async (name: PersonName) =>
  (await callApi(platform.url, 'post', '/v1/auth/login', { body: signInOf(name) })).accessToken;

const postAs = async (name: PersonName, post: StructuredPayload) =>
  callApi(platform.url, 'post', '/v1/communities/{communityId}/groups/{groupId}/posts/structured', {
    token: await tokenOf(name),
    at: crew,
    body: { post, attachments: [], paidPartnership: true, silent: false },
  });

test.each<[string, PersonName, StructuredPayload, RegExp]>([
  ['a recipe of a member', 'member', recipe, /403/],
  ['a recipe of a stranger', 'newcomer', recipe, /40[34]/],
  ['a recipe without a name', 'creator', payloadOf('recipe', EMPTY_FORM), /4(00|22)/],
  ['a photo post without a photo', 'member', { type: 'photo', caption: 'Look' }, /4(00|22)/],
])('%s is refused', async (_, name, post, status) => {
  await expect(postAs(name, post)).rejects.toThrow(status);
});

test('a fix is a text post, and cannot call itself fixed', async () => {
  const fix = {
    type: 'fix',
    prompt: 'Be brief',
    why: null,
    forMessageId: null,
    fixedAt: '2020-01-01',
  } as const;
  expect(await postAs('creator', fix)).toMatchObject({
    kind: 'text',
    body: 'Be brief',
    payload: { fixedAt: null, paidPartnership: true },
  });
});

test('each has their own done mark, and only where they can read', async () => {
  const at = { communityId, messageId: (await postAs('creator', recipe)).id };
  const mark = async (name: PersonName, method: 'get' | 'put') =>
    callApi(platform.url, method, '/v1/communities/{communityId}/activities/{messageId}/done', {
      token: await tokenOf(name),
      at,
    });
  await mark('member', 'put');
  expect([await mark('member', 'get'), await mark('creator', 'get')]).toEqual([
    { done: true },
    { done: false },
  ]);
  await expect(mark('newcomer', 'put')).rejects.toThrow(/40[34]/);
});

test('a horoscope whose answer was lost is posted once, and the same words again another day', async () => {
  process.env.EXPO_PUBLIC_API_URL = platform.url;
  const { useAuth } = await import('@/core/session/useAuth');
  const { postStructured } = await import('./postStructured');
  const session = await callApi(platform.url, 'post', '/v1/auth/login', { body: signInOf('creator') });
  await useAuth.getState().setSession(session);
  const variants = Object.fromEntries(SIGNS.map((sign) => [sign, 'Walk slowly'])) as Record<Sign, string>;
  const post: StructuredPayload = { type: 'horoscope', date: '2026-12-28', variants };
  const me = { isStaff: true } as ChatMe;
  const press = () => postStructured(new QueryClient(), communityId, me, { groupId: crew.groupId, post });
  const stored = () =>
    communityBy(platform.service.world, communityId)
      .groups.find(({ id }) => id === crew.groupId)!
      .messages.filter(({ kind }) => kind === 'horoscope').length;

  platform.service.rules.push({ method: 'POST', path: '*/posts/structured', times: 1, lose: true });
  await press();
  expect(stored()).toBe(1);
  await press();
  expect(stored()).toBe(2);
});
