import { indiaDay } from '@/contract/agreed/indiaDates';
import type { Event } from '@/contract/event';
import { platformTime } from '@/core/clock/platformTime';

export interface TripPayment {
  amountPaise: number;
  /** Null for what is paid now. */
  dueAt: string | null;
}

/** The deposit, then equal parts; the last takes what the division leaves over. */
export function tripPlan(
  totalPaise: number,
  depositPaise: number | null | undefined,
  dates: readonly string[],
): TripPayment[] {
  if (typeof depositPaise !== 'number' || dates.length === 0)
    return [{ amountPaise: totalPaise, dueAt: null }];
  // A coupon can bring the total under the deposit.
  const now = Math.min(depositPaise, totalPaise);
  const rest = totalPaise - now;
  const part = Math.floor(rest / dates.length);
  const parts = dates.map((dueAt, at) => ({
    amountPaise: at < dates.length - 1 ? part : rest - part * at,
    dueAt,
  }));
  return [{ amountPaise: now, dueAt: null }, ...parts];
}

/** How many midnights in India lie between two moments. */
export const indiaDaysBetween = (from: number, to: number) => indiaDay(to) - indiaDay(from);

/** The calendar days that an event touches; its nights are one less. */
export const tripDayCount = (startsAt: string, endsAt: string | null | undefined) =>
  Math.max(1, indiaDaysBetween(Date.parse(startsAt), Date.parse(endsAt ?? startsAt)) + 1);

/** 0 on the first day; -1 before the start and after the end. */
export function tripToday(startsAt: string, endsAt: string, now = platformTime()) {
  const start = Date.parse(startsAt);
  return now >= start && now <= Date.parse(endsAt) ? indiaDaysBetween(start, now) : -1;
}

export interface TripExtras {
  pickup: string;
  fitness: string;
  carry: string;
  /** The details without these lines. */
  rest: string;
}

/** Part of the stored text, so never translated. A trip may name several places to get on, a line for each. */
const PREFIXES = [
  ['pickup', 'Pickup: '],
  ['fitness', 'Fitness: '],
  ['carry', 'Carry: '],
] as const;

export function tripExtras(details: string | null | undefined): TripExtras {
  const extras = { pickup: '', fitness: '', carry: '' };
  const rest: string[] = [];
  for (const line of (details ?? '').split('\n')) {
    const found = PREFIXES.find(([, prefix]) => line.startsWith(prefix));
    if (!found) {
      rest.push(line);
      continue;
    }
    const [name, prefix] = found;
    const value = line.slice(prefix.length).trim();
    if (!extras[name].includes(value)) extras[name] = [extras[name], value].filter(Boolean).join(' · ');
  }
  return { ...extras, rest: rest.join('\n').trim() };
}

/** Older trips may have them in their description, where they stay after somebody has changed them. */
export function extrasOf({ description, details }: Pick<Event, 'description' | 'details'>) {
  const [before, now] = [tripExtras(description), tripExtras(details)];
  return {
    pickup: now.pickup || before.pickup,
    fitness: now.fitness || before.fitness,
    carry: now.carry || before.carry,
  };
}

/** The details to store; null when there is nothing to say. */
export function withTripExtras(text: string, extras: Omit<TripExtras, 'rest'>) {
  const lines = PREFIXES.map(([name, prefix]) => {
    const value = extras[name].trim().replace(/\n+/g, ' ');
    return value && prefix + value;
  });
  return [text.trim(), ...lines].filter(Boolean).join('\n') || null;
}
