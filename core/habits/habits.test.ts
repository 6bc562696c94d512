/*
 * Drives the visit counters and the habits table together through the real storage module, then
 * checks the pure rules with hand-made times. A noted visit counts at once in memory, but reaches
 * the habits table through a promise, so tests that look at the table or its stored text wait
 * first. Before each test one account is signed in and counts, table and stored text are emptied,
 * as all of them live in module state.
 */
import type { Account } from '@/contract/account';
import { useAuth } from '@/core/session/useAuth';
import { storage } from '@/device/storage/storage';

import { chooseTargets, emptyTable, type HabitTarget, parseTable, recordOpen } from './habitRules';
import { HABITS_KEY, loadHabits, measuringSet, noteHabitOpen } from './habits';
import { noteChatVisit, noteCommunityVisit, resetVisits, topVisits } from './visits';

const signIn = (id: string) =>
  useAuth.setState({
    status: 'signedIn',
    session: { accessToken: '', refreshToken: '', account: { id } as Account },
  });
/**
 * Recording an open returns nothing to wait for, so 20 ms of real time let the read, the update
 * and the write finish.
 */
const settled = () => new Promise((resolve) => setTimeout(resolve, 20));

beforeEach(async () => {
  signIn('asha');
  // Clears the habits too, and with them the count of opens, so the next open is again the first.
  resetVisits();
  await settled();
});

test('the most visited places come first, and a place seldom opened gives way', () => {
  for (let opens = 0; opens < 5; opens++) noteCommunityVisit('often');
  // With `often` that makes 31 places for 30 seats. Equal counts keep their order of arrival, so
  // `once 0` is the one dropped and `once 1` stands second.
  for (let at = 0; at < 30; at++) noteCommunityVisit(`once ${at}`);
  noteChatVisit('c1', 'g1');
  const { communities, chats } = topVisits();
  expect(communities).toHaveLength(30);
  expect(communities.slice(0, 2)).toEqual(['often', 'once 1']);
  expect(chats).toEqual(['c1/g1']);
});

test('each account has habits of its own', async () => {
  const open: HabitTarget = { kind: 'group', communityId: 'c1', groupId: 'g1' };
  noteHabitOpen(open);
  noteHabitOpen(open);
  await settled();
  const stored = parseTable(await storage.get(HABITS_KEY), 'asha');
  // Two opens of one place make a single entry.
  expect(stored).toMatchObject({ owner: 'asha', entries: [open] });
  expect(parseTable(JSON.stringify(stored), 'ravi').entries).toEqual([]);

  // The table in memory still belongs to `asha` here; the next open starts an empty one for
  // `ravi`.
  signIn('ravi');
  noteHabitOpen({ kind: 'community', communityId: 'c2' });
  await settled();
  expect(await loadHabits()).toMatchObject({ owner: 'ravi', entries: [{ communityId: 'c2' }] });
});

test('measuring can make a habit and stop all recording', async () => {
  const seed: HabitTarget = { kind: 'community', communityId: 'c1' };
  const table = await measuringSet({ seed });
  expect(chooseTargets(table, Date.now(), { isFresh: () => false })).toEqual([seed]);
  expect(chooseTargets(table, Date.now(), { isFresh: () => true })).toEqual([]);
  expect(recordOpen(await measuringSet({ off: true }), seed, 0, false)).toBeNull();
  expect(await measuringSet({ off: false })).not.toHaveProperty('off');
});

test('habits fade, and the time of day decides between equals', () => {
  // Months count from zero, so 2 is March; the hour is local time.
  const at = (day: number, hour: number) => new Date(2026, 2, day, hour).getTime();
  const place = (communityId: string): HabitTarget => ({ kind: 'community', communityId });
  let table = emptyTable('asha');
  const open = (name: string, time: number) => {
    table = recordOpen(table, place(name), time, false)!;
  };
  for (const day of [1, 2, 3]) {
    open('morning', at(day, 7));
    open('evening', at(day, 19));
  }
  open('once', at(3, 20));
  const next = (time: number, ahead = false) =>
    chooseTargets(table, time, { isFresh: () => false, ahead }).map((target) => target.communityId);
  // Both have three opens, so the hour decides; `once`, with a single open, is not chosen at all.
  expect(next(at(4, 7))).toEqual(['morning', 'evening']);
  expect(next(at(4, 19))).toEqual(['evening', 'morning']);
  expect(next(at(4, 4), true)).toEqual(['morning', 'evening']);
  expect(next(at(30, 7))).toEqual([]);
});
