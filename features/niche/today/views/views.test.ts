/*
 * Tests sinceWords, marketView and horoscopeView against one fixed moment, 9:00 in India on 31
 * July 2026. Times are written as India's wall clock and converted by india(), so the inputs do
 * not depend on the machine's time zone. market() builds a note and its alert from the few values
 * that a test varies, and hands both to marketView with the shared scene.
 */
import type { AlertPost, MarketNote } from '@/contract/alertPosts';
import { en } from '@/strings/en';

import type { ItemScene } from '../../widgets/sources/ItemScene';
import { horoscopeView } from './horoscopeView';
import { marketView } from './marketView';
import { sinceWords } from './sinceWords';

/**
 * 2026-07-31T09:00 becomes 03:30 UTC on the same day.
 */
const india = (time: string) => new Date(`${time}+05:30`).toISOString();
const now = Date.parse(india('2026-07-31T09:00'));
const scene: ItemScene = {
  communityId: 'c',
  kind: 'market_status',
  now,
  isTeam: false,
  strings: en,
  to: () => () => {},
};

/**
 * `end` is spread last, so a test can replace any field of the open alert, such as its state or
 * expiry.
 */
function market(publishedAt: string, changePct: number, opensAt = '', end?: Partial<AlertPost>) {
  const note: MarketNote = {
    instrument: 'Nifty',
    view: 'bullish',
    levels: {},
    educationOnly: true,
    dataAsOf: publishedAt,
    horizon: 'days',
    rationale: 'banks lead',
    snapshot: { level: 1234567.891, changePct, opensAt, line: 'flat start' },
  };
  const alert: AlertPost = {
    messageId: 'm',
    groupId: 'g',
    kind: 'market_note',
    state: 'open',
    publishedAt,
    author: { name: 'Vikram' },
    body: '',
    commentCount: 0,
    appliedCount: 0,
    applied: false,
    saved: false,
    priceAlert: false,
    priceAlerts: 0,
    disclaimer: 'Not advice',
    ...end,
  };
  return marketView(alert, note, 'Vikram Iyer', scene);
}

// A fall carries a true minus sign, not a hyphen, so a plain "-1.5%" would fail. Zero has neither
// sign nor tone. The level is grouped the Indian way, in lakhs.
test.each([
  [0, { value: '0%' }],
  [-1.5, { value: '−1.5%', tone: 'red' }],
  [2, { value: '+2%', tone: 'green' }],
])('today’s market note shows a change of %s', (change, tile) => {
  const view = market(india('2026-07-31T00:10'), change);
  expect(view.body).toBe('Flat start');
  expect(view.stats?.tiles).toEqual([
    { value: '12,34,567.891', label: 'Nifty' },
    { ...tile, label: 'Pre-open' },
  ]);
});

// The note is only 19 hours and 10 minutes old at `now`: the calendar day decides, not the age.
test('yesterday’s market note has no figures, and says its day', () => {
  const view = market(india('2026-07-30T13:50'), 2, '9:15');
  expect(view).toMatchObject({ stats: undefined, body: 'Banks lead', note: { text: 'Not advice' } });
  expect(view.kick).toContain('30 Jul');
});

// With `now` at 9:00, an expiry at 15:30 leaves the title bare, while one at 8:59 reads as closed
// although the state is still 'open'.
test.each<[string, Partial<AlertPost>]>([
  ['Nifty', { expiresAt: india('2026-07-31T15:30') }],
  ['Nifty · Stop loss hit', { state: 'closed', outcome: { result: 'stop_hit' } }],
  ['Nifty · Closed', { expiresAt: india('2026-07-31T08:59') }],
])('a market note is called "%s"', (title, end) => {
  expect(market(india('2026-07-31T07:00'), 0, '', end).title).toBe(title);
});

// The danda ends a sentence as a full stop does, but the point in 2.5 does not. A text of one
// sentence keeps its full stop, and a lucky number of 0 is still told.
test.each([
  ['Go slow. Call home! Rest.', 'Go slow', 'Call home! Rest. Lucky number: 0.'],
  ['धीरे चलें। घर फ़ोन करें।', 'धीरे चलें', 'घर फ़ोन करें। Lucky number: 0.'],
  ['Save 2.5 lakh.', 'Save 2.5 lakh.', 'Lucky number: 0.'],
])('the reading "%s" is split at its first sentence', (text, title, body) => {
  const reading = { sign: 'leo', text, details: { number: 0 } } as const;
  expect(horoscopeView(reading, null, scene)).toMatchObject({ title, body });
});

// 18:00 is the first minute of the evening, so 17:59 falls back to hours. The last time lies ahead
// of `now` and is held at 1 hour.
test.each([
  ['2026-07-30T18:00', 'last night'],
  ['2026-07-30T17:59', '15 hours ago'],
  ['2026-07-29T10:00', '47 hours ago'],
  ['2026-07-28T21:00', '3 days ago'],
  ['2026-08-01T10:00', '1 hour ago'],
])('%s was %s', (time, said) => expect(sinceWords(india(time), now, en.widgetCard.since)).toBe(said));
