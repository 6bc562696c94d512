import type { WhatsOnAccess, WhatsOnCard } from '@/contract/whatsOn';

interface Changes extends Partial<Omit<WhatsOnCard, 'price' | 'access' | 'community'>> {
  price?: Partial<WhatsOnCard['price']>;
  access?: Partial<WhatsOnAccess>;
  community?: Partial<WhatsOnCard['community']>;
}

/** For tests and the gallery: a free online event of a community that the reader is not in. */
export const sampleCard = ({ price, access, community, ...own }: Changes = {}): WhatsOnCard => ({
  key: 'event:1',
  kind: 'event',
  id: '1',
  type: 'events',
  subKind: 'meetup',
  title: 'Run',
  subtitle: null,
  imageKey: null,
  creator: { id: 'asha', name: 'Asha', handle: null, avatarKey: null, rating: null },
  community: {
    id: 'c',
    handle: 'c',
    name: 'Club',
    avatarKey: null,
    coverKey: null,
    theme: 'blue',
    niche: 'fitness',
    city: null,
    joined: false,
    price: null,
    ...community,
  },
  startsAt: null,
  endsAt: null,
  durationMinutes: null,
  days: null,
  live: false,
  where: { mode: 'online', city: null, venue: null },
  price: {
    free: !price?.pricePaise,
    pricePaise: null,
    mrpPaise: null,
    unit: null,
    freeToTry: false,
    ...price,
  },
  seats: null,
  bookBy: null,
  closesAt: null,
  count: null,
  slots: [],
  prize: null,
  affiliate: false,
  locked: false,
  lockedReason: null,
  lockedCount: null,
  cta: 'join',
  reminded: false,
  link: { app: '/discover', share: null },
  facts: {
    lessons: null,
    totalMinutes: null,
    dailyTask: null,
    checkin: null,
    schedule: null,
    callMode: null,
  },
  access: {
    group: null,
    plan: null,
    covered: false,
    totalPaise: price?.pricePaise ?? 0,
    free: !price?.pricePaise,
    ...access,
  },
  ...own,
});
