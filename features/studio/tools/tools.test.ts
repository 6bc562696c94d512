/*
 * Holds the tool table and the functions built on it against the route files on disk, the English
 * and Hindi texts, and sample addresses. `strings` and `tools` are made once, in English, and
 * shared by the tests; Hindi is loaded only where the search needs it. Most failures are meant to
 * be mended in the tables, so several checks carry the tool's key into the compared value.
 */
import { existsSync } from 'node:fs';
import { join } from 'node:path';

import { toolSectionAtPath } from '@/shell/tools/toolSectionAtPath';
import { ensureLocale, stringsFor } from '@/strings/stringsFor';

import { SETUP_PAGES } from '../start/setupSteps';
import { TODOS, todoHref } from '../todoHref';
import {
  creatorMenuSections,
  manageTools,
  toolAt,
  toolGroupOf,
  toolSectionOf,
  withRowTitle,
} from './manageTools';
import { findTools, wordsOfTools } from './toolSearch';
import { toolFacts, type ToolKey } from './toolTable';

const strings = stringsFor('en');
const tools = manageTools(strings);

/** The route's file of a tool's page. */
function stands(page: string) {
  // A page without a leading slash lies below the community's route, and its query is cut off:
  // `moderation-queue?tab=queue` becomes `community/[id]/moderation-queue`.
  const [path] = (page.startsWith('/') ? page.slice(1) : `community/[id]/${page}`).split('?');
  // The path is relative, so the tests must run from the directory that holds `screens`.
  const file = join('screens/(app)', path!);
  // A route may be a file of its own or the index of a folder.
  return existsSync(`${file}.tsx`) || existsSync(join(file, 'index.tsx'));
}

/**
 * Returns the keys whose flag and page disagree. With `true` these are rows that wait though the
 * page stands; with `false`, rows that don't wait though it is missing.
 */
const waiting = (rows: readonly (readonly [string, { page: string; waits?: true }])[], isWaiting: boolean) =>
  rows
    .filter(([, { page, waits }]) => Boolean(waits) === isWaiting && stands(page) === isWaiting)
    .map(([key]) => key);

test('a tool, to-do or first step waits exactly as long as its page is missing: take the word "waits" out of its row', () => {
  // To-dos have no `waits`, so each of their pages has to exist.
  const todos = Object.entries(TODOS).map(([kind, page]) => [kind, { page }] as const);
  const rows = [...toolFacts, ...todos, ...Object.entries(SETUP_PAGES)];
  expect({ standsButWaits: waiting(rows, true), listedWithoutPage: waiting(rows, false) }).toEqual({
    standsButWaits: [],
    listedWithoutPage: [],
  });
});

test('the list puts each tool where its page says that it is', () => {
  // Goes through `toolFacts` and not `tools`, so that waiting rows are checked as well.
  for (const [key, { section, page }] of toolFacts) {
    // Where the address names no section, the row's own is taken and the check passes.
    const named = toolSectionAtPath(page.startsWith('/') ? page : `/community/c1/${page}`);
    expect([key, named ?? section]).toEqual([key, section]);
  }
});

// The escaped row writes one letter as a single sign, U+095E, which NFC splits into letter and
// dot; `spelt` then drops the dot on both sides. Others try upper case, outer blanks and the two
// nasal signs.
test.each([
  ['रिफंड', 'shop'],
  ['\u0930\u093F\u095E\u0902\u0921', 'shop'],
  ['REFUND', 'shop'],
  ['इवेंट', 'events'],
  ['फोटो', 'photos'],
  ['जांच', 'requests'],
  ['  courses ', 'courses'],
])('%s finds %s', async (query, key) => {
  // Must be awaited before `stringsFor('hi')` is called below.
  await ensureLocale('hi');
  const words = wordsOfTools([strings, stringsFor('hi')]);
  // Asks only that the tool is among the results: `refund`, for one, also belongs to
  // `made-to-order` and `order-money`.
  expect(findTools(tools, query, ({ hint }) => hint, words).map((tool) => tool.key)).toContain(key);
});

test('members are found under both their Hindi names, and blanks find nothing', () => {
  const [tool] = tools;
  const find = (query: string, line: string) => findTools([tool!], query, () => line, {}).length;
  // The extra words are empty here, so the match comes from the line alone. Query and line are
  // both folded to the same one of the two names, which is why it works in either direction.
  expect([find('सदस्य', '224 मेंबर'), find('मेंबर', '224 सदस्य'), find('   ', '224 सदस्य')]).toEqual([1, 1, 0]);
});

test('addresses lead to groups and sections, and pages back to their group', () => {
  expect(['sell', 'grow', 'overview', undefined].map(toolGroupOf)).toEqual(['selling', 'grow', null, null]);
  expect(['selling', 'safety', 'members', 'money', 'overview'].map(toolSectionOf)).toEqual([
    'sell',
    'community',
    'community',
    'money',
    null,
  ]);
  // The `(app)` part and the slash at the end don't count.
  expect(toolAt(tools, 'c1', '/(app)/community/c1/courses/manage/')?.key).toBe('courses');
  // This page also lies below `events/manage`; the longer address wins. The next one has no tool
  // of its own and falls back to `events`.
  expect(toolAt(tools, 'c1', '/community/c1/events/manage/bookings?tab=past')?.key).toBe('bookings');
  expect(toolAt(tools, 'c1', '/community/c1/events/manage/e1/guests')?.key).toBe('events');
  expect(toolAt(tools, 'c1', '/community/c1')).toBeUndefined();
});

test.each<[ToolKey, string, string]>([
  ['requests', '/a', '/a?asTitle=To%20check'],
  ['shop', '/a?tab=b', '/a?tab=b&asTitle=To%20check'],
  ['courses', '/a', '/a'],
])('the page of %s is opened at %s as %s', (key, href, wanted) =>
  expect(withRowTitle(key, href, 'To check')).toBe(wanted),
);

test('every tile of the menu is a tool of the list', () => {
  const keys = creatorMenuSections(strings).flatMap((section) => section.tiles.map(({ key }) => key));
  expect(new Set(keys).size).toBe(keys.length);
  // Goes one way only: the list may hold more than the menu, such as the `listOnly` tools.
  expect(tools.map(({ key }) => key)).toEqual(expect.arrayContaining(keys));
});

test('a to-do leads to its lane', () => {
  expect(todoHref('orders', 'c1')).toBe('/(app)/community/c1/market/manage/orders?tab=to_ship');
  expect(todoHref('orders', 'c1', 'new')).toBe('/(app)/community/c1/market/manage/orders?tab=new');
  expect(todoHref('priority', 'c1')).toBe('/(app)/(tabs)/messages?filter=priority');
  // The names are looked up in a `Map`, so what each object inherits is not taken for a to-do.
  expect(todoHref('toString', 'c1')).toBeUndefined();
});
