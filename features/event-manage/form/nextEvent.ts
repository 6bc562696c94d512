import { dropSteps } from '@/core/cache/dropAccount';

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

/** Tickets that were sold stay with the event that is over: the next one has new ones like them. */
export function keepForNext(eventId: string, values: EventValues) {
  const next: Partial<EventValues> = Object.fromEntries(TAKEN.map((field) => [field, values[field]]));
  const tiers = values.tiers.map(({ name, price, seats, description }) => ({
    ...blankTier(name, price),
    seats,
    description,
  }));
  typed.set(eventId, { ...next, tiers });
}

export const typedForNext = (eventId: string | undefined) => (eventId ? typed.get(eventId) : undefined);

dropSteps.nextEvents = () => typed.clear();
