import type { OfferCardData } from '@/contract/offers';

/** A time on this device, some days from today. */
export function at(days: number, hour: number) {
  const date = new Date();
  return new Date(date.getFullYear(), date.getMonth(), date.getDate() + days, hour).toISOString();
}

const base = {
  coupon: null,
  finalPaise: null,
  href: { id: null, kind: 'course', url: null },
  imageKey: null,
  mrpPaise: null,
  pricePaise: null,
  status: 'available',
} as const;

const creator = { creatorAvatarKey: null, creatorName: 'Asha Rao' };

/** One offer of each kind, as the platform would answer. */
export const sampleOffers: OfferCardData[] = [
  {
    ...base,
    kind: 'course',
    id: 'kit-course',
    title: 'Couch to 5K in five weeks',
    pricePaise: 99_900,
    finalPaise: 79_920,
    coupon: { code: 'MONSOON20', type: 'percent', value: 20, valid: true, validTill: at(3, 16) },
    course: { enrolled: 214, lessons: 18, progress: null, rating: 4.7 },
  },
  {
    ...base,
    kind: 'event',
    id: 'kit-event',
    title: 'Sunday long run',
    pricePaise: 19_900,
    event: {
      startsAt: at(4, 17),
      endsAt: null,
      going: 36,
      online: false,
      seatsLeft: 4,
      trip: false,
      venue: 'Goda Park gate, Nashik',
    },
  },
  {
    ...base,
    kind: 'call',
    id: 'kit-call',
    title: 'Look at my running form',
    pricePaise: 39_900,
    call: { ...creator, durationMinutes: 30, mode: 'video', nextSlots: [at(1, 16), at(1, 19), at(2, 10)] },
  },
  {
    ...base,
    kind: 'product',
    id: 'kit-product',
    title: 'Club running cap',
    pricePaise: 49_900,
    mrpPaise: 69_900,
    product: { physical: true, stock: 9 },
  },
  {
    ...base,
    kind: 'challenge',
    id: 'kit-challenge',
    title: '21 mornings outside',
    pricePaise: 9_900,
    finalPaise: 9_900,
    challenge: { days: 21, groupId: null, joined: 128, myStreak: null, startsAt: at(-8, 16) },
  },
  {
    ...base,
    kind: 'pick',
    id: 'kit-pick',
    title: 'Light rain jacket',
    pricePaise: 129_900,
    mrpPaise: 199_900,
    pick: { merchant: 'Trailhouse', note: 'Dries in an hour', percentOff: 35, shortUrl: '', url: '' },
  },
  {
    ...base,
    kind: 'work',
    id: 'work',
    title: 'Work with Asha',
    work: { ...creator, activeWeeklyPercent: 62, enquiryUrl: null, members: 1248, topLanguage: null },
  },
];
