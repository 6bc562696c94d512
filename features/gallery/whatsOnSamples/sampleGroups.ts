import type { DayGroupKey, WhatsOnCard } from '@/contract/whatsOn';
import { sampleCard } from './sampleCard';

import { sampleOwners, type SampleWord } from './sampleCommunities';

export const SAMPLE_CITY = 'Pune';
export const SAMPLE_PLACE = { mode: 'in_person', city: SAMPLE_CITY, venue: 'Kiln Lane Studio' } as const;

/** A full hour of this phone's clock, so many days from today. */
export function inDays(days: number, hour: number) {
  const now = new Date();
  return new Date(now.getFullYear(), now.getMonth(), now.getDate() + days, hour).toISOString();
}

let made = 0;

function card(word: SampleWord, title: string, own: Parameters<typeof sampleCard>[0] = {}) {
  made += 1;
  const id = `fx-${made}`;
  const link = { app: '/(app)/discover', share: null };
  return sampleCard({ id, key: `${own.kind ?? 'event'}:${id}`, title, link, ...sampleOwners(word), ...own });
}

export const SAMPLE_GROUPS: { key: DayGroupKey; items: WhatsOnCard[] }[] = [
  {
    key: 'live',
    items: [
      card('stars', 'Your week in the sky', {
        subKind: 'live',
        live: true,
        startsAt: new Date(Date.now() - 600_000).toISOString(),
      }),
    ],
  },
  {
    key: 'today',
    items: [
      card('yoga', 'Slow stretch before bed', { startsAt: inDays(0, 21), durationMinutes: 30 }),
      card('tarot', 'One question, three cards', {
        kind: 'slot',
        type: 'talk',
        subKind: 'slot',
        cta: 'book',
        startsAt: inDays(0, 22),
        price: { pricePaise: 29_900 },
      }),
      card('money', 'Closing bell notes', { subKind: 'members_only', locked: true, startsAt: inDays(0, 23) }),
    ],
  },
  {
    key: 'tomorrow',
    items: [
      card('clay', 'Throw your first bowl', {
        cta: 'book',
        startsAt: inDays(1, 11),
        where: SAMPLE_PLACE,
        price: { pricePaise: 120_000 },
        seats: { unit: 'seats', left: 4 },
      }),
      card('code', 'Build a page in a week', {
        kind: 'batch',
        type: 'classes',
        subKind: 'batch',
        startsAt: inDays(1, 19),
        price: { pricePaise: 99_900, freeToTry: true },
      }),
    ],
  },
  {
    key: 'next_week',
    items: [
      card('squad', 'Sunday squads cup', {
        kind: 'tournament',
        type: 'contests',
        subKind: 'tournament',
        cta: 'register',
        startsAt: inDays(8, 18),
        prize: '₹5,000',
      }),
    ],
  },
  {
    key: 'later',
    items: [
      card('hills', 'Four days above the pines', {
        type: 'trips',
        subKind: 'trip',
        cta: 'book',
        startsAt: inDays(21, 6),
        days: 4,
        price: { pricePaise: 850_000 },
      }),
    ],
  },
  {
    key: 'anytime',
    items: [
      card('jobs', 'Junior analyst, remote', {
        kind: 'alert',
        type: 'jobs',
        subKind: 'job_alert',
        cta: 'apply',
      }),
      card('phones', 'Earbuds at their lowest', {
        kind: 'alert',
        type: 'deals',
        subKind: 'deal',
        cta: 'buy',
        affiliate: true,
        price: { pricePaise: 149_900, mrpPaise: 299_900 },
      }),
    ],
  },
];
