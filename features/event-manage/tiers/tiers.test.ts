/*
 * Tests the rules for ticket tiers on plain drafts, without drawing anything: what stops a sale,
 * the hint about seats, the body that is sent, and the end of an early price. A small factory lays
 * changes over a valid draft, so that a row shows just what matters to it. Messages are compared
 * with the English strings and not with copied text.
 */
import { stringsFor } from '@/strings/stringsFor';

import { seatsHint } from '../form/eventProblems';
import { blankTier, earlyTier, lowestPaise, type TierDraft, tiersBody, withoutTier } from './tierDrafts';
import { tiersProblem } from './tiersProblem';

const strings = stringsFor('en');
const words = strings.events.tiers;
/**
 * The spaces around the name are on purpose: messages and the sent body are expected to say A
 * without them.
 */
const tier = (change: Partial<TierDraft>) => ({ ...blankTier(' A ', '100'), ...change });
const NOON = '2026-03-09 12:00';

// The number is the seats of the place, and 0 sets no limit, so 21 tickets pass there. A cap of 25
// passes in a place of 20 because 25 are sold already. The first row lacks both name and price and
// shows that the name is asked for first.
test.each<[Partial<TierDraft>, number, string | null]>([
  [{ name: ' ', price: '' }, 20, words.needName],
  [{ price: '0' }, 20, null],
  [{ price: '0.5' }, 20, words.needPrice('A')],
  [{ price: '.' }, 20, words.needPrice('A')],
  [{ seats: '20' }, 20, null],
  [{ seats: '21' }, 20, words.capTooHigh('A', 20)],
  [{ seats: '21' }, 0, null],
  [{ seats: '25', sold: 25 }, 20, null],
  [{ seats: '0', sold: 1 }, 20, words.capBelowSold('A', 1)],
  [{ end: NOON }, 20, null],
  [{ start: NOON, end: NOON }, 20, words.windowOrder('A')],
  [{ kit: true, classOnly: '100' }, 20, words.classOnlyTooHigh('A')],
  [{ kit: true, classOnly: '0' }, 20, null],
])('%j of %i seats: %s', (change, seats, problem) => {
  expect(tiersProblem([tier(change)], seats, strings)).toBe(problem);
});

// 4 and 2 tickets end at 6 in a hall of 12. If they fill the hall, or one of two tiers is open,
// the hint is seatEach; a single open tier gets none.
test.each([
  ['12', ['4', '2'], strings.eventForm.ticketsEnd(6)],
  ['6', ['4', '2'], words.seatEach],
  ['12', ['4', ''], words.seatEach],
  ['12', [''], null],
])('a hall of %s seats with tickets for %j: %s', (seats, caps, hint) =>
  expect(seatsHint({ seats, tiers: caps.map((cap) => tier({ seats: cap })) }, strings)).toBe(hint),
);

test('what is left of an early price that has ended can be booked by nobody', () => {
  const early = tier({ seats: '4', sold: 3, end: NOON });
  const hint = (tiers: TierDraft[]) => seatsHint({ seats: '12', tiers }, strings);
  // The ended tier counts with the 3 it sold and not with its cap of 4: 3 + 8 = 11.
  expect(hint([early, tier({ seats: '8' })])).toBe(strings.eventForm.ticketsEnd(11));
  expect(hint([early])).toBeNull();
});

test('what is typed is sent as whole paise, and what is empty as null', () => {
  // A class-only price is typed while the kit is off, so it has to be sent as null.
  const typed = tier({ price: '19.99', seats: '0', description: '  ', classOnly: '5' });
  expect(tiersBody([typed])).toStrictEqual([
    {
      name: 'A',
      description: null,
      pricePaise: 1999,
      seats: null,
      salesStartAt: null,
      salesEndAt: null,
      kit: false,
      classOnlyPricePaise: null,
    },
  ]);
  // Without its own case for an empty list, Math.min would give Infinity.
  expect(lowestPaise([])).toBe(0);
});

// Now is noon on 9 March. Half of the way to 18:00 on the 21st falls on the 15th, whose last
// minute is the end. Tonight's event starts before 23:59, so no end is set.
test.each([
  ['in twelve days', '2026-03-21 18:00', '2026-03-15 23:59'],
  ['tomorrow', '2026-03-10 06:00', '2026-03-09 23:59'],
  ['tonight', '2026-03-09 20:00', ''],
  ['at no time yet', '', ''],
])('the early price of an event %s', (_, starts, end) =>
  expect(earlyTier('Early bird', starts, new Date(2026, 2, 9, 12).getTime()).end).toBe(end),
);

test('an early price that is the only one left is sold until the event begins', () => {
  const full = blankTier('Entry', '500');
  const kit = blankTier('With a kit', '900');
  // The clock is the real one here, so the event lies far enough ahead to leave room for an end.
  const early = earlyTier('Early bird', '2099-03-21 18:00');
  expect(early.end).not.toBe('');
  expect(withoutTier([full, kit, early], kit)).toEqual([full, early]);
  expect(withoutTier([full, early], full)).toEqual([{ ...early, end: '' }]);
});
