import { dateRangeAt } from '@/core/format/dateRange';

import { dropSteps } from './dropAccount';

const MOST = 40;

/** What a list row already shows of an item: its page opens with this until its own data is there. */
export interface RowSeed {
  title: string;
  image: string | null;
  line: string | null;
  host: { name: string; photo: string | null } | null;
}

interface GivenSeed {
  title: string;
  image?: string | null;
  line?: string | null;
  host?: { name?: string | null; photo?: string | null } | null;
}

/** Oldest first. */
const seeds = new Map<string, RowSeed>();

export function seedRow(kind: string, id: string, { title, image, line, host }: GivenSeed) {
  if (!id || !title.trim()) return;
  const key = `${kind}:${id}`;
  seeds.delete(key);
  seeds.set(key, {
    title,
    image: image ?? null,
    line: line ?? null,
    host: host?.name ? { name: host.name, photo: host.photo ?? null } : null,
  });
  for (const oldest of seeds.keys()) {
    if (seeds.size <= MOST) break;
    seeds.delete(oldest);
  }
}

export const rowSeed = (kind: string, id?: string | null) => (id && seeds.get(`${kind}:${id}`)) || null;

export const clearRowSeeds = () => seeds.clear();

dropSteps.rowSeeds = clearRowSeeds;

interface SeededEvent {
  kind: string;
  title: string;
  coverKey?: string | null;
  startsAt: string;
  endsAt?: string | null;
  location?: string | null;
}

/** A trip's page opens with its days, not with a date line: it has no seed. */
export function eventSeed(
  event: SeededEvent,
  imageOf: (key: string | null) => string | null,
): RowSeed | null {
  if (event.kind === 'trip') return null;
  const when = dateRangeAt(event.startsAt, event.endsAt ?? event.startsAt);
  return {
    title: event.title,
    image: imageOf(event.coverKey ?? null),
    line: [when, event.location].filter(Boolean).join(' · '),
    host: null,
  };
}
