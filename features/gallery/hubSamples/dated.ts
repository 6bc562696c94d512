/*
 * Builds the samples for calls, trips and retreats from one real-shaped sample offer. The base
 * objects are made once, when the module loads, and the function then swaps in titles for each
 * entry.
 */
import type { OfferCardData } from '@/contract/offers';

import type { HubSamples } from '../HubSample';
import { at, sampleOffers } from '../sampleOffers';

/**
 * The `!` relies on `sampleOffers` holding a call; without one, reading `call.title` below would
 * throw.
 */
const call = sampleOffers.find(({ kind }) => kind === 'call')!;

/**
 * Starts from the call and replaces what makes it a trip, so fields not named here stay the
 * call's. The price is in paise: 450,000 is ₹4,500.
 */
const trip: OfferCardData = {
  ...call,
  kind: 'event',
  id: 'kit-trip',
  pricePaise: 450_000,
  event: {
    startsAt: at(20, 5),
    endsAt: at(22, 19),
    going: 9,
    online: false,
    seatsLeft: 7,
    trip: true,
    venue: 'Anjaneri hills',
    priceFrom: true,
  },
};

/**
 * The booked trip differs from the plain one by its `owned` status and title. `note` tells two
 * entries of the same kind apart.
 */
export const samples: HubSamples = (say) => [
  { kind: 'call', data: { ...call, title: say(call.title, 'मेरे दौड़ने का तरीक़ा देखिए और सुधार बताइए') } },
  { kind: 'trip', data: { ...trip, title: say('Monsoon trail weekend', 'बारिश में पहाड़ी पगडंडियों का वीकेंड') } },
  {
    kind: 'trip',
    note: 'booked',
    data: { ...trip, status: 'owned', title: say('Spiti on foot', 'पैदल स्पीति') },
  },
  {
    kind: 'retreat',
    data: { ...trip, title: say('Three days of silence', 'पहाड़ों में मौन और ध्यान के तीन दिन') },
  },
];
