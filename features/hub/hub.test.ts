import { runInThisContext } from 'node:vm';

import type { Event } from '@/contract/event';
import { itemOf } from '@/features/niche/widgets/sources/itemOf';
import type { HubPlaceKey } from '@/shell/niche/HubPlaceKey';
import { stringsFor } from '@/strings/stringsFor';

import { eventLine } from './cards/eventWords';
import { kindPostOf } from './kindPosts/hubKindPosts';
import { liveWhen } from './live/liveWords';
import { type HubView, showsPlace, showsTile } from './tiles/hubRowRules';

const view = (creator: boolean, featured: HubPlaceKey[] = [], more: Partial<HubView> = {}): HubView => ({
  creator,
  niche: 'fitness',
  features: (place) => featured.includes(place),
  has: (place) => featured.includes(place),
  ...more,
});

test.each([
  ['an empty shop, to a member', 'shop', view(false), false, false],
  ['an empty shop that the niche features', 'shop', view(false, ['shop']), false, true],
  ['an empty shop, to the creator', 'shop', view(true), false, true],
  ['calls, in a niche without them', 'one', view(true), false, false],
  ['events that could not be read', 'events', view(false), true, true],
  [
    'no class to come, to learners of a language',
    'events',
    view(false, ['events'], { niche: 'languages' }),
    true,
    false,
  ],
] as const)('%s', (_, key, seen, eventsFailed, shown) => {
  expect(showsPlace({ key, empty: true }, { upcoming: [], eventsFailed }, seen)).toBe(shown);
});

test.each([
  ['none, to a member', { count: 0 }, view(false), false],
  ['none, featured', { count: 0, show: false }, view(false, ['tests']), true],
  ['some, to a member', { count: 2 }, view(false), true],
  ['none, to a creator whose niche has none', { count: 0 }, view(true), false],
  ['none, to a creator whose niche has them', { count: 0 }, view(true, ['tests']), true],
  ['hidden by the tile itself', { count: 2, show: false }, view(true, ['tests']), false],
])('tests: %s', (_, tile, seen, shown) => expect(showsTile({ key: 'tests', ...tile }, seen)).toBe(shown));

describe('a recipe among the messages', () => {
  const read = (payload: unknown) =>
    kindPostOf({ id: 'm', kind: 'recipe', body: 'Poha', createdAt: '', payload }, { id: 'g', name: 'Stall' });

  test('goes by its words only when it has no title at all', () => {
    expect([read(null)?.title, read({ title: '' })]).toEqual(['Poha', null]);
  });

  test('loses the fields that have the wrong form', () => {
    expect(read({ minutes: '15', serves: 2, meal: 'brunch', tags: ['Quick', ' ', 4] })).toMatchObject({
      minutes: null,
      serves: 2,
      meal: null,
      tags: ['Quick'],
    });
  });
});

test('a session’s time is short, on the hour and beside it', () => {
  expect(liveWhen(new Date(2024, 8, 14, 19).toISOString())).toBe('Sat 14 Sep, 7 pm');
  expect(liveWhen(new Date(2024, 11, 14, 10, 5).toISOString(), ' · ')).toBe('Sat 14 Dec · 10:05 am');
});

test('abroad, an event at a place has the day and hour that it has there', () => {
  // Jest keeps an environment of its own, which the clock does not read.
  const inZone = (zone: string) => void runInThisContext(`process.env.TZ = '${zone}'`);
  inZone('America/Toronto');
  const now = Date.parse('2026-01-15T12:00:00+05:30');
  // Days of another year are told with it.
  jest.useFakeTimers({ now });
  const strings = stringsFor('en');
  const scene = {
    communityId: 'c',
    kind: 'workshop',
    now,
    isTeam: false,
    strings,
    to: () => jest.fn(),
  } as const;
  const told = (['workshop', 'online'] as const).map((kind) => {
    const event = {
      kind,
      startsAt: '2026-01-18T06:00:00+05:30',
      tiers: [],
      location: null,
    } as unknown as Event;
    return [eventLine(event, strings), itemOf({ source: 'event', event }, scene).sub];
  });
  jest.useRealTimers();
  inZone('Asia/Kolkata');
  expect(told).toEqual([
    ['Sun 18 Jan', '18 Jan, 6:00 am'],
    ['Sat 17 Jan · Online', '17 Jan, 7:30 pm'],
  ]);
});
