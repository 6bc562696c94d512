import type { EventChange } from '@/contract/eventWrites';
import { refuse } from '../frame/Refusal';
import { isCount, isDay, listOf, orNone, record, text } from '../frame/checks';
import type { StoredEvent } from './StoredEvent';

const isSwitch = (value: unknown) => typeof value === 'boolean';
const isTime = (value: unknown) =>
  typeof value === 'string' && !Number.isNaN(Date.parse(value)) && new Date(value).toISOString() === value;
const isDays = (value: unknown) => isCount(value) && Number(value) <= 9999;
const isSecureLink = (value: unknown) => text(2000)(value) && URL.parse(String(value))?.protocol === 'https:';
const lines = listOf(text(2000, 1), 1000);

const areTiers = listOf(
  record({
    id: orNone(text(200, 1)),
    name: text(60),
    description: orNone(text(200)),
    pricePaise: isCount,
    seats: orNone(isCount),
    salesStartAt: orNone(isTime),
    salesEndAt: orNone(isTime),
    kit: isSwitch,
    classOnlyPricePaise: orNone(isCount),
  }),
  10,
);

const CHECKS = {
  title: text(120, 1),
  description: orNone(text(2000)),
  details: orNone(text(13_000)),
  location: orNone(text(200)),
  itinerary: lines,
  included: lines,
  notIncluded: lines,
  needs: lines,
  parentMustStay: isSwitch,
  delivery: (value) => value === 'link' || value === 'live' || value === 'phone',
  meetingUrl: orNone(text(2000)),
  startsAt: isTime,
  endsAt: isTime,
  seats: orNone(isCount),
  coverAssetId: orNone(text(200, 1)),
  priceWaits: isSwitch,
  depositPaise: orNone(isCount),
  instalmentDueAts: listOf(isTime, 12),
  waitlistEnabled: isSwitch,
  seatsLeftShown: isSwitch,
  seatsLeftBelow: orNone(isCount),
  cancellationDays: isDays,
  kitProductId: orNone(text(200, 1)),
  kitNote: orNone(text(200)),
  kitShipBy: orNone(isDay),
  recordingDays: orNone(isDays),
  recordingBy: orNone(isDay),
  questionsCloseHours: orNone(isDays),
  tiers: areTiers,
  tiersSeen: areTiers,
} satisfies Record<keyof EventChange, (value: unknown) => boolean>;

export const badEvent = (field: string) =>
  refuse(422, 'validation.failed', 'Some details of this event cannot be used', { field });

/** The fields that a host may write, and no others. */
export function checkEvent(body: EventChange | undefined): EventChange {
  const change: EventChange = {};
  for (const [field, check] of Object.entries(CHECKS)) {
    const value: unknown = Reflect.get(Object(body), field);
    if (value === undefined) continue;
    if (!check(value)) badEvent(field);
    Object.assign(change, { [field]: value });
  }
  return change;
}

/** A draft may be unfinished; what members see may not. */
export function mustBeFinished({ kind, delivery, meetingUrl, tiers, ...plan }: StoredEvent) {
  if (plan.priceWaits) refuse(409, 'event.price_waits', 'Set its price first, or choose Free');
  if (kind === 'online' && delivery === 'link' && !isSecureLink(meetingUrl))
    refuse(422, 'event.meeting_link', 'Add a meeting link that begins with https://');
  const prices = tiers.map(({ pricePaise }) => pricePaise).filter(Boolean);
  if (tiers.length === 0 || tiers.some(({ name }) => !name) || prices.some((paise) => paise < 100))
    refuse(422, 'event.tiers', 'Each ticket needs a name and a price');
  if (plan.depositPaise === null) return;
  const fits = prices.length > 0 && plan.depositPaise >= 100 && plan.depositPaise < Math.min(...prices);
  if (!fits || plan.instalmentDueAts.length === 0)
    refuse(422, 'event.deposit', 'The first part must be below the price, and the rest needs a date');
}
