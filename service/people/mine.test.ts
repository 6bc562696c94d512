/** @jest-environment node */
import type { MineSearchKind } from '@/contract/mineSearch';
import { callApi } from '@/scripts/lib/callApi';
import { signInOf } from '@/scripts/lib/people';

import { type RunningService, startService } from '../startService';

type Who = 'creator' | 'member' | 'newcomer';

let platform: RunningService;
const tokens = new Map<Who, string>();

beforeAll(async () => {
  platform = await startService();
  for (const who of ['creator', 'member', 'newcomer'] as const)
    tokens.set(
      who,
      (await callApi(platform.url, 'post', '/v1/auth/login', { body: signInOf(who) })).accessToken,
    );
});
afterAll(() => platform.stop());

const search = (who: Who, q: string, kind: MineSearchKind = 'all') =>
  callApi(platform.url, 'get', '/v1/me/search', {
    token: tokens.get(who),
    query: { q, kind },
  });

test('a search stays within what the person may read', async () => {
  expect((await search('member', 'KNEE')).posts.map(({ snippet }) => snippet)).toContainEqual(
    expect.stringMatching(/^Is it normal that my knees/),
  );
  const nothing = { posts: [], groups: [], people: [] };
  expect([await search('newcomer', 'knee'), await search('member', '(.*')]).toEqual([nothing, nothing]);
  expect((await search('member', '10k', 'groups')).groups).toMatchObject([
    { name: '10K squad', myStatus: 'none' },
  ]);
});

test('only the team finds a member by a name that the groups hide', async () => {
  const names = async (who: Who) =>
    (await search(who, 'neha kulkarni', 'people')).people.map(({ name }) => name);
  expect(await names('creator')).toContain('Neha Kulkarni');
  expect(await names('member')).toEqual([]);
});

test('my calendar tells the week of the communities that I run', async () => {
  const query = { from: new Date().toISOString(), to: new Date(Date.now() + 7 * 86_400_000).toISOString() };
  const week = async (who: Who) =>
    (await callApi(platform.url, 'get', '/v1/me/calendar', { token: tokens.get(who), query })).items;
  const items = await week('creator');
  expect(items.map(({ kind }) => kind)).toEqual(
    expect.arrayContaining(['event', 'booking', 'live', 'class', 'task', 'payout']),
  );
  expect(items.filter(({ at, endsAt }) => at >= query.to || (endsAt ?? at) < query.from)).toEqual([]);
  expect(await week('member')).toEqual([]);
});
