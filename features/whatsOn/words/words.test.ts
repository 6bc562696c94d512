import { runInThisContext } from 'node:vm';

import type { DayGroup } from '@/contract/whatsOn';
import { mergePages } from '@/core/queries/whatsOnFeed';
import { en } from '@/strings/en';
import { whatsOn as words } from '@/strings/en/whatsOn';

import { calendarLink, priceWhy, whatYouGet, whenThere } from '../detail/detailWords';
import { sampleCard } from '@/features/gallery/whatsOnSamples/sampleCard';
import { clock } from './clock';
import { ctaWords, detailCta } from './ctaWords';
import { factWords } from './factWords';
import { foldTalk } from './foldTalk';
import { priceWords } from './priceWords';
import { rowLines } from './rowLines';
import { rowSeatsBar, seatsWords } from './seatsWords';
import { rowWhen, timeLine, whenWords } from './whenWords';

const january = (day: number, hour = 18, minute = 0) => new Date(2026, 0, day, hour, minute).toISOString();

// Wednesday, 14 January.
beforeAll(() => void jest.useFakeTimers({ now: new Date(january(14, 10)) }));
afterAll(() => void jest.useRealTimers());

test.each([
  [0, 30, '12:30 am', 'सुबह 12:30 बजे'],
  [12, 0, '12 pm', 'दोपहर 12 बजे'],
  [16, 59, '4:59 pm', 'दोपहर 4:59 बजे'],
  [17, 0, '5 pm', 'शाम 5 बजे'],
])('the clock at %i:%i', (hour, minute, ...said) => {
  expect([false, true].map((hi) => clock(january(14, hour, minute), hi))).toEqual(said);
});

test.each([
  [15, null, 'tomorrow 6 pm', '6:00 pm'],
  [17, 5, 'starts Sat', 'starts Sat'],
  [12, 5, 'started on 12 Jan', 'started on 12 Jan'],
  [20, null, 'Tue 6 pm', 'Tue 6:00 pm'],
  [21, null, '21 Jan 6 pm', '21 Jan 6:00 pm'],
  [27, 5, 'starts 27 Jan', 'starts 27 Jan'],
  [34, null, 'in 3 weeks', 'in 3 weeks'],
])('a start on day %i that lasts %s days', (day, days, ...said) => {
  const card = sampleCard({ startsAt: january(day), days });
  expect([whenWords(words, card), rowWhen(words, card, false, 'tomorrow')]).toEqual(said);
});

test.each([
  [
    { startsAt: january(12), days: 5 },
    { text: 'day 3 of 5', tone: 'meta' },
  ],
  [{ seats: { unit: 'seats', left: 0, capacity: 20 } }, { text: 'Full', tone: 'scarce' }],
  [{ seats: { unit: 'seats', left: 10, capacity: 20 } }, { text: '10 seats left', tone: 'scarce' }],
  [{ seats: { unit: 'stock', left: 2, capacity: 20 } }, { text: 'Join free', tone: 'price' }],
] as const)('a row of %j ends in %j', (changes, last) => {
  expect(rowLines(words, sampleCard(changes)).line3.at(-1)).toEqual(last);
});

test.each([
  [99, 0.04, false],
  [100, 0, false],
  [31, 0.69, false],
  [30, 0.7, true],
])('the bar with %i of 100 seats left', (left, fill, low) => {
  const card = sampleCard({ seats: { unit: 'seats', left, capacity: 100 } });
  expect(rowSeatsBar(words, card)).toMatchObject({ fill, low });
});

test.each([
  [29_900, '₹100 plus Squad at ₹199 a month', '₹100, plus Squad at ₹199 a month.'],
  [19_900, 'With Squad at ₹199 a month', 'It’s for members of Squad, which costs ₹199 a month.'],
])('an item in a paid group, for %i paise in all', (totalPaise, ...said) => {
  const group = { name: 'Squad', joinMode: 'payment', pricePaise: 19_900, interval: 'month' } as const;
  const card = sampleCard({ price: { pricePaise: 10_000 }, access: { group, totalPaise } });
  expect([priceWords(words, card)?.text, priceWhy(words, card)]).toEqual(said);
});

test.each(['join', 'view', 'book'] as const)('"%s" promises nothing free where joining costs', (cta) => {
  const card = sampleCard({ cta, community: { price: { pricePaise: 14_900, interval: 'month' } } });
  const said = [ctaWords(words, card), detailCta(words, card), priceWhy(words, card)];
  expect(said.join()).not.toMatch(/free/i);
  expect(rowLines(words, card).line3).toEqual([{ text: '₹149 a month to join', tone: 'price' }]);
});

test('a product without a price is not 100% off', () => {
  expect(factWords(words, sampleCard({ subKind: 'product', price: { mrpPaise: 99_900 } }))).toEqual([]);
});

test.each([
  [17, 'Sat'],
  [24, '24 Jan'],
])('entries that close on the %d close %s', (day, told) => {
  const cup = sampleCard({ subKind: 'tournament', bookBy: january(day) });
  expect(factWords(words, cup)).toContain(`Entries close ${told}`);
  expect(seatsWords(words, cup)).toContain(`Book by ${told}`);
});

test('calls fold into their creator’s first card, and the cached cards stay as they were', () => {
  const call = (id: string, rupees: number) =>
    sampleCard({
      key: `slot:${id}${rupees}`,
      kind: 'slot',
      creator: { ...sampleCard().creator, id },
      price: { pricePaise: rupees * 100 },
    });
  const groups: DayGroup[] = [
    { key: 'today', total: 2, items: [call('a', 999), sampleCard()] },
    { key: 'tomorrow', total: 2, items: [call('a', 599), call('b', 100)] },
  ];
  const before = JSON.stringify(groups);
  const [today, tomorrow] = foldTalk(groups);
  expect(today?.items.map(({ key }) => key)).toEqual(['slot:a999', 'event:1']);
  expect(today?.items[0]?.calls?.map(({ key }) => key)).toEqual(['slot:a599', 'slot:a999']);
  expect(tomorrow).toMatchObject({ total: 2, items: [{ key: 'slot:b100' }] });
  expect(JSON.stringify(groups)).toBe(before);
});

test('a day that goes on over two pages is one group', () => {
  const page = (key: string, nextCursor: string | null) => ({
    groups: [{ key: 'today' as const, total: 2, items: [sampleCard({ key })] }],
    total: 2,
    nextCursor,
    topics: [],
    city: null,
  });
  const pages = [page('a', '1'), page('b', null)];
  expect(mergePages({ pages })).toMatchObject({
    nextCursor: null,
    groups: [{ items: [{ key: 'a' }, { key: 'b' }] }],
  });
  expect(pages[0]?.groups[0]?.items).toHaveLength(1);
});

test('what you get names a prize once, and nights only without a date', () => {
  const detail = { includes: ['A medal'], more: [], lessons: [], itinerary: [] };
  const trip = sampleCard({ type: 'trips', subKind: 'trip', days: 5, prize: 'A medal' });
  expect(whatYouGet(words, trip, detail, false)).toEqual(['A medal', '4 nights away']);
  const dated = { ...trip, startsAt: january(20), where: { ...trip.where, city: 'Nashik' } };
  expect(whatYouGet(words, dated, detail, false)).toEqual(['A medal', 'from Nashik']);
});

test('a calendar link tells its times in UTC, and lasts an hour without an end', () => {
  const card = sampleCard({ startsAt: '2026-01-15T06:00:00+05:30' });
  const link = calendarLink({ ...card, venue: null, communityName: 'Club' });
  expect(link).toMatch(/dates=20260115T003000Z%2F20260115T013000Z&details=Club\+on\+zelmora$/);
});

test('abroad, what one travels to has the hours of its place, and all else one’s own', () => {
  // Jest keeps an environment of its own, which the clock does not read.
  const inZone = (zone: string) => void runInThisContext(`process.env.TZ = '${zone}'`);
  inZone('America/Toronto');
  const [startsAt, endsAt] = ['2026-01-23T18:00:00+05:30', '2026-01-23T20:30:00+05:30'];
  const told = (['in_person', 'online', null] as const).map((mode) => {
    const card = sampleCard({ startsAt, endsAt, where: { mode, city: mode && 'Pune', venue: null } });
    return [whenThere(en, card, false)?.hours, timeLine(words, card), rowWhen(words, card)];
  });
  inZone('Asia/Kolkata');
  expect(told).toEqual([
    ['6\u00A0pm to 8:30\u00A0pm · India time', '23 Jan 6 pm · Pune', '23 Jan 6:00 pm'],
    ['7:30\u00A0am to 10\u00A0am', '23 Jan 7:30 am · Online', '23 Jan 7:30 am'],
    ['7:30\u00A0am to 10\u00A0am', '23 Jan 7:30 am', '23 Jan 7:30 am'],
  ]);
});
