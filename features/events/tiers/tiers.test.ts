import type { Event, TicketTier } from '@/contract/event';
import { bookableSeats, filled, isSoldOut, seatsLeftToShow } from '@/core/format/seats';
import { en } from '@/strings/en';

import { conditionsOf } from '../booking/bookingRules';
import { defaultTier } from './tierRules';
import { eventPrice, tierLine, tierMeta } from './tierWords';

const tier = (own: Partial<TicketTier> = {}): TicketTier => ({
  id: 'tier',
  name: 'Entry',
  description: null,
  pricePaise: 50_000,
  pricePaiseNow: null,
  seats: null,
  sold: 0,
  seatsLeft: 5,
  salesStartAt: null,
  salesEndAt: null,
  position: 0,
  earlyBird: false,
  kit: false,
  classOnlyPricePaise: null,
  kitClosed: null,
  state: 'on_sale',
  ...own,
});

test('the tier offered first is the cheapest that can be bought, and of equals the first', () => {
  const gone = [tier({ pricePaise: 1, state: 'not_started' }), tier({ pricePaise: 1, seatsLeft: 0 })];
  const early = tier({ id: 'early', pricePaise: 90_000, pricePaiseNow: 50_000, seatsLeft: null });
  expect(defaultTier([...gone, tier({ pricePaise: 60_000 }), early, tier()])).toBe(early);
  expect(defaultTier(gone)).toBeNull();
});

test('an event is sold out when all tickets are that can still come', () => {
  const early = tier({ state: 'ended', seatsLeft: 4 });
  const event = { tiers: [early, tier({ state: 'sold_out', seatsLeft: 0 })], seats: null, seatsLeft: null };
  const soldOut = (tiers: TicketTier[]) => conditionsOf({ ...event, tiers } as Event, 0).soldOut;
  expect([soldOut(event.tiers), soldOut([early]), soldOut([early, tier()])]).toEqual([true, false, false]);
});

test('a host has no seat left where only an early price that is over had some', () => {
  const early = tier({ state: 'ended', seatsLeft: 4 });
  const left = (...tiers: TicketTier[]) => bookableSeats({ seatsLeft: 6, tiers });
  expect([
    left(early, tier({ state: 'sold_out', seatsLeft: 0 })),
    left(early, tier({ seatsLeft: 2 })),
    left(early, tier({ seatsLeft: 6 }), tier({ seatsLeft: 6 })),
    left(early),
  ]).toEqual([0, 2, 6, 6]);
});

test('"from" stands before a price only where the prices of now differ', () => {
  const priceOf = (pricePaiseNow: number) =>
    eventPrice({ fromPricePaise: 50_000, tiers: [tier(), tier({ pricePaise: 70_000, pricePaiseNow })] }, en);
  expect([priceOf(50_000), priceOf(0)]).toEqual(['₹500', 'From ₹500']);
});

test.each<[Partial<TicketTier>, string, string]>([
  [{}, '', ''],
  [{ seatsLeft: 0, description: 'Front row' }, 'Sold out', 'Sold out'],
  [{ seatsLeft: null, seats: 0 }, '', ''],
  [{ seats: 9, description: '  ' }, '5 left', '5 left'],
  [{ seats: 9, kit: true, description: 'Front row' }, 'Kit included · 5 left', 'Kit included · Front row'],
  [{ kit: true, kitClosed: 'ship_by' }, 'Kit not included', 'Kit not included'],
  [
    { kit: true, kitClosed: 'sold_out', state: 'sold_out' },
    'Closed: the kits ran out',
    'Closed: the kits ran out',
  ],
  [{ state: 'not_started' }, 'Not on sale yet', ''],
  [{ state: 'ended', seats: 9 }, 'Sales have ended', '5 left'],
])('the lines of a tier with %j', (own, line, meta) => {
  expect([tierLine(tier(own), en), tierMeta(tier(own), en)]).toEqual([line, meta]);
});

test.each([
  [{ seats: null, seatsLeft: null }, [0, false, null]],
  [{ seats: 0, seatsLeft: 0 }, [0, false, null]],
  [{ seats: 20, seatsLeft: 5 }, [0.75, false, 5]],
  [{ seats: 20, seatsLeft: 0, showSeatsLeft: false }, [1, true, null]],
  [{ seats: 20, seatsLeft: 0, myTicket: { status: 'waitlisted' } }, [1, true, 0]],
  [{ seats: 20, seatsLeft: 0, myTicket: { status: 'pending' } }, [1, false, null]],
])('how full %j is', (given, told) => {
  const event = given as Event;
  expect([filled(event), isSoldOut(event), seatsLeftToShow(event)]).toEqual(told);
});
