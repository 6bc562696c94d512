/** @jest-environment node */
import type { Event } from '@/contract/event';
import { sampleOffers } from '@/features/gallery/sampleOffers';
import { eventView } from '@/service/events/eventView';
import { eventsOf } from '@/service/events/storedEvents';
import { demoId } from '@/service/frame/ids';
import { type RunningService, startService } from '@/service/startService';
import { personBy } from '@/service/world/access';
import { personId } from '@/service/world/people';
import { en } from '@/strings/en';

import { eventCard } from './eventCard';

/**
 * One running service is shared by all tests here. They only read its world and change copies of
 * its events, so their order does not matter.
 */
let platform: RunningService;
beforeAll(async () => {
  platform = await startService();
});
afterAll(() => platform.stop());

/**
 * Looks up a seeded event by its community's handle and its key, and returns it as `arjun` gets to
 * see it. The stored id is derived from the text `event riverside foot-care`, so both parts must
 * match the seed exactly.
 */
function eventOf(handle: string, key: string): Event {
  const { world } = platform.service;
  const community = world.communities.find((each) => each.handle === handle)!;
  const stored = eventsOf(community).find(({ id }) => id === demoId(`event ${handle} ${key}`))!;
  return eventView(community, stored, personBy(world, personId('arjun')));
}

/**
 * `kind` is how the facts speak of the event, not the kind of the event or of the resulting card.
 * A `price` of null plays a member who has a seat.
 */
const cardOf = (event: Event, kind = 'live', price: string | null = '₹499') =>
  eventCard(
    {
      card: { ...sampleOffers.find((offer) => offer.kind === 'event')!, title: event.title },
      event,
      kind,
      v8: { how: [{ icon: 'phone', text: 'On a phone call' }], proof: null, state: null },
      when: 'Sat 7 pm',
      price,
      few: null,
      creator: { name: 'Vikram Iyer', first: 'Vikram', photo: null },
      action: { title: 'Book', onPress: jest.fn() },
      strings: en,
    },
    jest.fn(),
  );

// The third column goes in as the facts' kind, the fourth is the card that comes out. `foot-care`
// and `form-clinic` both go in as a workshop, but the kit is checked first. `long-run` gets no
// card at all, so `?.kind` is undefined.
test.each([
  ['riverside', 'foot-care', 'workshop', 'kitClass'],
  ['riverside', 'form-clinic', 'workshop', 'workshop'],
  ['riverside', 'hill-camp', 'ticket', 'camp'],
  ['riverside', 'talk-english', 'ticket', 'speakingSession'],
  ['riverside', 'long-run', 'ticket', undefined],
  ['ledger', 'open-hour', 'live', 'expertQa'],
  ['ledger', 'payslip', 'live', 'liveClass'],
])('the event of %s, %s', (handle, key, facts, kind) => {
  expect(cardOf(eventOf(handle, key), facts)?.kind).toBe(kind);
});

test('a kit is promised with the ticket that has it, and never to whoever has another', () => {
  const event = eventOf('riverside', 'foot-care');
  // Relies on the seeded order: the ticket without a kit comes first, the one with it second.
  const [plain, withKit] = event.tiers;
  expect(cardOf(event, 'workshop')?.data).toMatchObject({
    steps: [{ title: 'A kit is sent to you', sub: 'Class and kit, ₹1,499' }, { sub: 'Sat 7 pm' }],
  });
  // Whoever has a seat reads no price.
  expect(cardOf(event, 'workshop', null)?.data).toMatchObject({ steps: [{ sub: null }, {}] });
  // Gives the event a confirmed ticket of the named tier. The cast is needed because only the
  // fields that `hasKit` and its helper look at are filled in.
  const holds = (tierId: string, kitNotIncluded = false) => {
    const myTicket = { status: 'confirmed', tierId, kitNotIncluded } as Event['myTicket'];
    return cardOf({ ...event, myTicket }, 'workshop')?.kind;
  };
  // In order: a ticket without a kit, one with it, and one of the kit's tier that was nonetheless
  // sold without it.
  expect([holds(plain!.id), holds(withKit!.id), holds(withKit!.id, true)]).toEqual([
    'workshop',
    'kitClass',
    'workshop',
  ]);
  expect(cardOf({ ...event, kitClosed: 'ship_by' }, 'workshop')?.kind).toBe('workshop');
});

// The two states belong to the tickets without and with a kit. In the last row no ticket is open,
// so `hasKit` looks at all tiers again and still finds the kit.
test.each([
  ['only those without a kit are left', 'on_sale', 'sold_out', 'workshop'],
  ['the sale has not begun', 'not_started', 'not_started', 'kitClass'],
  ['the whole class is sold out', 'sold_out', 'sold_out', 'kitClass'],
] as const)('the kit of a class whose tickets have one: %s', (_, plain, withKit, kind) => {
  const event = eventOf('riverside', 'foot-care');
  const tiers = event.tiers.map((tier) => ({ ...tier, state: tier.kit ? withKit : plain }));
  expect(cardOf({ ...event, tiers }, 'workshop')?.kind).toBe(kind);
});
