/** @jest-environment node */
import { standingOf } from '@/core/format/courseStanding';
import { en } from '@/strings/en';

import { daysUntil, dripBody, dripReady, heldAfterEnrol } from './drip';
import { directMediaUrl, ticketFreshMs } from './playTicket';
import { worthSaving } from './progress';

const NOW = Date.parse('2026-03-02T10:00:00Z');
const MINUTE = 60_000;
const inMinutes = (minutes: number) => new Date(NOW + minutes * MINUTE).toISOString();

afterEach(() => jest.restoreAllMocks());

test.each([
  [{ rule: 'after_days', days: 7 }, true, false],
  [{ rule: 'after_days', days: 7 }, false, true],
  [{ rule: 'after_days', days: null }, false, false],
  [{ rule: 'on_date', date: inMinutes(-1) }, false, false],
  [{ rule: 'on_date', date: inMinutes(1) }, false, true],
] as const)('under %j a lesson (preview: %p) is held back: %p', (drip, isPreview, held) => {
  expect(heldAfterEnrol({ drip, isPreview }, NOW)).toBe(held);
});

test('a release rule needs its own value, and is sent without any other', () => {
  expect([null, { rule: 'on_date', days: 3 } as const].map(dripReady)).toEqual([true, false]);
  expect(dripBody({ rule: 'after_days', days: 3, date: inMinutes(0) })).toEqual({
    rule: 'after_days',
    days: 3,
  });
  expect([-60, 60, 48 * 60].map((minutes) => daysUntil(inMinutes(minutes), NOW))).toEqual([1, 1, 2]);
});

test('a report that says nothing new is not sent', () => {
  const at = (positionSeconds: number) => ({ positionSeconds, watchedDeltaSeconds: 0 });
  expect([at(100), at(101), null].map((last) => worthSaving(at(100), last))).toEqual([false, true, true]);
  expect(worthSaving({ ...at(100), completed: true }, at(100))).toBe(true);
});

test.each([
  ['https://a.test/v', inMinutes(4), 0],
  ['https://a.test/v', inMinutes(60), 55],
  [`https://a.test/v?exp=${NOW / 1000 + 1200}&x=1`, null, 15],
  ['https://a.test/v', null, 50],
])('a ticket for %s until %s is good for %i minutes', (url, expiresAt, minutes) => {
  expect(ticketFreshMs({ asset: { url, kind: 'video', expiresAt } }, NOW)).toBe(minutes * MINUTE);
});

test('a direct address lives an hour at most; a film in place of an answer is not downloaded', async () => {
  jest.spyOn(Date, 'now').mockReturnValue(NOW);
  const asked = jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation(async () => Response.json({ url: 'https://files.test/a' }));
  const address = (minutes: number) =>
    `https://api.test/v1/uploads/assets/a/content?exp=${NOW / 1000 + minutes * 60}`;
  expect(await directMediaUrl(address(180))).toEqual({
    url: 'https://files.test/a',
    expiresAt: inMinutes(60),
  });
  expect(await directMediaUrl(address(10))).toMatchObject({ expiresAt: inMinutes(10) });
  expect(await directMediaUrl('https://else.test/?next=/v1/uploads/assets/a/content?x')).toBeNull();

  asked.mockResolvedValue(new Response('film', { headers: { 'content-type': 'video/webm' } }));
  expect(await directMediaUrl(address(10))).toBeNull();
  expect(asked.mock.lastCall?.[1]?.signal?.aborted).toBe(true);
});

test.each([
  ['published', null, 'Published'],
  ['published', '2099-01-01T18:29:59.000Z', 'Published'],
  // Nobody can buy it any more.
  ['published', '2026-01-01T18:29:59.000Z', 'Ended'],
  ['draft', '2026-01-01T18:29:59.000Z', 'Draft'],
] as const)('the team reads of a %s course that is open until %s: %s', (status, accessEndsAt, said) => {
  expect(en.authoring.status[standingOf({ status, accessEndsAt })]).toBe(said);
});
