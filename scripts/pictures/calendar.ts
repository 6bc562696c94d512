/*
 * Lists pictures of a creator's calendar: as it comes, with a crowded month, empty, failing and by
 * week. For the crowded and empty months the request to the calendar API is intercepted and
 * answered with made-up entries. The order matters: the interception is set first, then the page
 * moves to the month whose entries are wanted.
 */
import type { Page } from 'playwright-core';

import { demoId } from '@/service/frame/ids';

import type { Picture, Pictures } from '../lib/picture';

const communityId = demoId('community riverside');
const route = `/community/${communityId}/growth/calendar`;

const NEXT_MONTH = /^(Next month|अगला महीना)/;

/** Days of the next month, with what takes place from one to another of them. */
const BUSY: [kind: string, title: string, first: number, last: number][] = [
  ['challenge', 'Ten days by the river', 3, 12],
  ['event', 'Hill camp', 4, 8],
  ['live', 'Stretching week', 5, 9],
  ['post', 'Stories from the camp', 5, 7],
  ['event', 'Long run', 6, 6],
  ['payout', 'Payout', 6, 6],
  ['social', 'Photos of the week', 15, 15],
];

/**
 * Turns day numbers into times of the next month, from 7:00 on the first day to 18:00 on the last,
 * in local time and written as UTC. In December the month index becomes 12, which `Date` carries
 * into January of the next year.
 */
function entriesOf(rows: typeof BUSY) {
  const now = new Date();
  const at = (day: number, hour: number) =>
    new Date(now.getFullYear(), now.getMonth() + 1, day, hour).toISOString();
  return rows.map(([kind, title, first, last], index) => ({
    id: String(index),
    kind,
    title,
    at: at(first, 7),
    endsAt: at(last, 18),
    allDay: false,
    subtitle: null,
    communityId,
    communityName: 'Riverside Runners',
    target: null,
    targetId: null,
    groupId: null,
  }));
}

/**
 * `day` must lie between 1 and 9, since the pattern puts a 0 in front: 6 looks for ` 06 `, a
 * four-digit year, a colon and a count that does not start with 0. With `BUSY`, four entries of
 * several days run through the 6th and two more fall on it alone. Without `day` no day is opened.
 */
const nextMonth = (answer: (page: Page) => Promise<unknown>, day?: number): Picture => ({
  route,
  as: 'creator',
  act: async (page) => {
    // Has to be finished before the month is changed, or the real answer could arrive instead.
    await answer(page);
    await page.getByRole('button', { name: NEXT_MONTH }).click();
    if (day)
      await page
        .getByRole('button', { name: new RegExp(` 0${day} \\d{4}: [1-9]`) })
        .first()
        .click();
    await page.waitForTimeout(1500);
  },
});

/**
 * The header lets the page read the answer even when the API is on another origin; without it the
 * browser would refuse it there.
 */
const answered = (rows: typeof BUSY) => (page: Page) =>
  page.route('**/v1/me/calendar?*', (asked) =>
    asked.fulfill({
      headers: { 'access-control-allow-origin': '*' },
      json: { items: entriesOf(rows), unavailable: [] },
    }),
  );

export const pictures: Pictures = {
  'calendar of a creator': { route, as: 'creator' },
  'calendar of a content manager': { route, as: 'manager' },
  'calendar with four things at once': nextMonth(answered(BUSY), 6),
  'calendar, an empty month': nextMonth(answered([])),
  'calendar that cannot be read': {
    route,
    as: 'creator',
    // Requests are cut off before the months are turned. The presses follow one another, each from
    // the month the last one reached, and the retry button shows that the failure has been drawn.
    act: async (page) => {
      await page.route('**/v1/me/calendar?*', (asked) => asked.abort());
      // Beyond the months of which an answer may be saved.
      for (const _ of [1, 2, 3]) await page.getByRole('button', { name: NEXT_MONTH }).click();
      await page.getByRole('button', { name: /^(Try again|फिर से कोशिश करें)$/ }).waitFor();
    },
  },
  'calendar, a week': {
    route,
    as: 'creator',
    act: async (page) => {
      await page.getByRole('radio', { name: /^(Week|हफ़्ता)$/ }).click();
    },
  },
  'calendar, today': { route: `/community/${communityId}/today`, as: 'creator' },
};
