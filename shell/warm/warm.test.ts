/*
 * Tests when the phone may prepare the day, in which order communities are queued, and what
 * preparing one of them reports and fetches. The device's network and power are mocked. The queue,
 * the daily mark and the data preferences outlive a test, so they are reset before each one, while
 * query clients are made anew.
 */
import { QueryClient } from '@tanstack/react-query';

import { DATA_PREFS_KEY } from '@/core/background/dataPrefs';
import { noteCommunityVisit, resetVisits } from '@/core/habits/visits';
import { warmQueue } from '@/core/warm/warmQueue';
import * as conditions from '@/device/conditions';
import { storage } from '@/device/storage/storage';

import { conditionsOk, DAILY_KEY, dayStamp, resetDailyWarm, runDailyWarm } from './dailyWarm';
import { prepareCommunity } from './prepareCommunity';

const wifi = { isWifi: true };
/**
 * The level stands exactly on the limit: 0.3 passes and 0.29 does not, unless the phone is
 * charging.
 */
const charged = { isSaving: false, isCharging: false, level: 0.3 };
/**
 * Months count from 0, so this is the fifth of January, stamped `2026-1-5`.
 */
const day = new Date(2026, 0, 5);

function phone(network = wifi as conditions.NetworkNow, power = charged) {
  jest.spyOn(conditions, 'networkNow').mockResolvedValue(network);
  jest.spyOn(conditions, 'powerNow').mockResolvedValue(power);
}

beforeEach(async () => {
  phone();
  warmQueue.reset();
  await resetDailyWarm();
  await storage.remove(DATA_PREFS_KEY);
});

test.each([
  ['on Wi-Fi with a third of the battery', wifi, charged, true],
  ['on mobile data', { isWifi: false }, charged, false],
  ['on Wi-Fi without internet', { isWifi: true, isReachable: false }, charged, false],
  ['with little battery', wifi, { ...charged, level: 0.29 }, false],
  ['with little battery but charging', wifi, { ...charged, level: 0.1, isCharging: true }, true],
  ['saving power', wifi, { ...charged, isSaving: true }, false],
  ['without a word about the battery', wifi, { ...charged, level: -1 }, true],
])('whether the phone prepares the day %s', async (_, network, power, ok) => {
  phone(network, power);
  expect(await conditionsOk()).toBe(ok);
});

test('once a day each community is prepared, the most used first', async () => {
  const client = new QueryClient();
  expect(await runDailyWarm(client, day)).toBe(0);
  // A run that finds no communities leaves the day unmarked, so a later run on the same day can
  // still do the work.
  expect(await storage.get(DAILY_KEY)).toBeNull();

  // Community a is in both lists and must be queued once.
  client.setQueryData(['me', 'communities'], {
    running: [{ id: 'a' }],
    joined: [{ id: 'b' }, { id: 'c' }, { id: 'a' }],
  });
  resetVisits();
  noteCommunityVisit('c');
  expect(await runDailyWarm(client, day)).toBe(4);
  // The visit puts c first; a follows from the running ones, ahead of b.
  expect(warmQueue.pending()).toEqual(['daily:c', 'daily:a', 'daily:b']);
  expect(await storage.get(DAILY_KEY)).toBe('2026-1-5');
  expect(await runDailyWarm(client, day)).toBe(0);
  // The stamp adds 1 to the month and pads nothing with zeros.
  expect(dayStamp(new Date(2026, 10, 30))).toBe('2026-11-30');

  await storage.set(DATA_PREFS_KEY, '{"saver":true}');
  // A new day would be due again, so the 0 here comes from the saver preference.
  expect(await runDailyWarm(client, new Date(2026, 0, 6))).toBe(0);
});

test('a community opens with the feeds of its first three open groups', async () => {
  const group = (id: string, extra = {}) => ({ id, membership: 'active', archivedAt: null, ...extra });
  // Spreading `'2345'` gives four strings of one character, each made into an active group below.
  // The archived and the pending group stand between them to show that they are passed over
  // without using up one of the three places.
  const groups = [
    group('old', { archivedAt: 'x' }),
    group('1'),
    group('asked', { membership: 'pending' }),
    ...'2345',
  ].map((item) => (typeof item === 'string' ? group(item) : item));
  const prepare = async (saver: boolean) => {
    const client = new QueryClient({ defaultOptions: { queries: { retry: false } } });
    // Data set now is younger than the 30 seconds that prepareCommunity accepts, so the groups are
    // not requested.
    client.setQueryData(['communities', 'c1', 'groups'], groups);
    const steps: string[] = [];
    const onProgress = ({ done, total }: { done: number; total: number }) => steps.push(`${done}/${total}`);
    await prepareCommunity(client, { id: 'c1' }, { saver, onProgress });
    const feeds = client.getQueryCache().findAll({ queryKey: ['groups'] });
    return [steps.join(' '), feeds.map(({ queryKey }) => queryKey[1])];
  };
  expect(await prepare(true)).toEqual(['0/1 1/1', []]);
  // The second 1/4 is the report after the total has been corrected; with three groups taken it
  // stays 4. The feeds count as done whether or not their requests succeed.
  expect(await prepare(false)).toEqual(['0/4 1/4 1/4 2/4 3/4 4/4', ['1', '2', '3']]);
});
