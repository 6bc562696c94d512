/** @jest-environment node */
import { QueryClient } from '@tanstack/react-query';

import type { ScreenPart } from '@/contract/screens';

import { ScreenReads } from './screenReads';
import { tabExtras } from './tabReads';

const CREDITS = '/v1/me/credits';
const PROFILE = '/v1/me/profile';
const ORDERS = '/v1/me/orders?limit=5&hideAbandoned=true';

let now: number;
let answers: (ScreenPart[] | Error)[];
const fetchParts = jest.fn(async () => {
  const answer = answers.shift();
  if (!answer || answer instanceof Error) throw answer ?? new Error('Not expected');
  return answer;
});
let reads: ScreenReads;
const ask = async (path: string) => {
  const answer = await reads.answer(path);
  return answer && [answer.status, await answer.json()];
};

beforeEach(() => {
  now = 0;
  answers = [
    [
      { path: CREDITS, status: 200, body: { left: 3 } },
      { path: PROFILE, status: 404, error: { code: 'none' } },
      { path: ORDERS, status: 200, body: [] },
    ],
  ];
  fetchParts.mockClear();
  reads = new ScreenReads(fetchParts, () => now);
  reads.arm('me', '');
});

test('each answer is given once, a failure whenever it is asked for, and only for the exact path', async () => {
  expect(await Promise.all([ask(CREDITS), ask(PROFILE)])).toEqual([
    [200, { left: 3 }],
    [404, { code: 'none' }],
  ]);
  expect([await ask(CREDITS), await ask(PROFILE)]).toEqual([null, [404, { code: 'none' }]]);
  expect(await ask('/v1/me/orders?hideAbandoned=true&limit=5')).toBeNull();
  now = 10_001;
  expect(await ask(ORDERS)).toBeNull();
  expect(fetchParts).toHaveBeenCalledTimes(1);
});

test('a read that nobody starts is forgotten after four seconds', async () => {
  now = 4001;
  expect(await ask(CREDITS)).toBeNull();
  expect(fetchParts).not.toHaveBeenCalled();
});

test('nothing from before a write is shown, not even to those who waited', async () => {
  const waiting = ask(CREDITS);
  reads.drop();
  expect([await waiting, await ask(ORDERS)]).toEqual([null, null]);
});

test('a failed read is replaced by arming, not by ensuring', async () => {
  answers.unshift(new Error('offline'));
  expect(await ask(CREDITS)).toBeNull();
  reads.ensure('me', '');
  expect(await ask(CREDITS)).toBeNull();
  reads.arm('me', '');
  expect(await ask(CREDITS)).toEqual([200, { left: 3 }]);
});

test('what becomes known later waits too, and a warm read answers for longer', async () => {
  const later: string[] = [];
  answers = [
    [
      { path: '/later', status: 200, body: 1 },
      { path: CREDITS, status: 200, body: 2 },
    ],
  ];
  reads.drop();
  reads.arm('page', 'c', 'member', { later: () => later });
  expect(await ask('/later')).toBeNull();
  later.push('/later');
  expect(await ask('/later')).toEqual([200, 1]);
  reads.warm('page', 'c', 'member', {}, 180_000);
  now = 179_000;
  expect(await ask(CREDITS)).toEqual([200, 2]);
});

test('tabs also read what they show of my communities', () => {
  const client = new QueryClient();
  expect(tabExtras(client, 'home')).toEqual([]);
  const joined = Array.from({ length: 8 }, (_, n) => ({ id: `j${n}`, status: n === 1 ? 'left' : 'active' }));
  client.setQueryData(['me', 'communities'], {
    running: [{ id: 'own', niche: 'cooking' }],
    joined: [{ id: 'own', status: 'active' }, ...joined],
    staffing: [{ id: 'j0' }],
  });
  expect(tabExtras(client, 'home')).toEqual(
    ['j0', 'j2', 'j3', 'j4', 'j5', 'j6'].map((id) => `/v1/communities/${id}/programs`),
  );
  expect(tabExtras(client, 'home', 'creator')).toEqual(
    ['', '/groups', '/programs', '/insights/today', '/market/manage/orders?tab=new&limit=50'].map(
      (tail) => `/v1/communities/own${tail}`,
    ),
  );
  expect(tabExtras(client, 'me')).toEqual([]);
});

test('when something has happened, an answer from before is not served; a read that stands ready stays', async () => {
  reads.dropBegun();
  expect(await ask(CREDITS)).toEqual([200, { left: 3 }]);
  reads.dropBegun();
  expect(await ask(ORDERS)).toBeNull();
});
