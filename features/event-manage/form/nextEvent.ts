import type { Event } from '@/contract/event';
import { dropSteps } from '@/core/cache/dropAccount';
import { parseLocalDateTime } from '@/core/format/parseLocalDateTime';
import { dateToField } from '@/kit/dates/fieldDate';

import { blankTier } from '../tiers/tierDrafts';
import type { EventValues } from './eventValues';

/** What was typed for an event that is over, and belongs to the next one: by the id of the one that is over. */
const typed = new Map<string, Partial<EventValues>>();

/** Days, links and kits of the last time would be wrong. */
const TAKEN = [
  'ends',
  'location',
  'delivery',
  'cover',
  'description',
  'details',
  'plan',
  'included',
  'needs',
  'pickup',
  'fitness',
  'carry',
  'seats',
  'refundDays',
  'free',
] as const satisfies (keyof EventValues)[];

/**
 * Tickets that were sold stay with the event that is over: the next one has new ones like them. An early price ends as
 * long before the start as the last time, unless that day has passed.
 */
export function keepForNext(event: Event, values: EventValues) {
  const laterBy = Date.parse(parseLocalDateTime(values.starts) ?? '') - Date.parse(event.startsAt);
  const endOf = (tierId?: string) => {
    const last = event.tiers.find(({ id }) => id === tierId)?.salesEndAt;
    const end = Date.parse(last ?? '') + laterBy;
    return end > Date.now() ? dateToField(new Date(end), 'datetime') : '';
  };
  const next: Partial<EventValues> = Object.fromEntries(TAKEN.map((field) => [field, values[field]]));
  const tiers = values.tiers.map(({ id, name, price, seats, description }) => ({
    ...blankTier(name, price),
    seats,
    description,
    end: endOf(id),
  }));
  typed.set(event.id, { ...next, tiers });
}

export const typedForNext = (eventId: string | undefined) => (eventId ? typed.get(eventId) : undefined);

dropSteps.nextEvents = () => typed.clear();
