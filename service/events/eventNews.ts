import { foldText } from '@/contract/agreed/foldText';
import { indiaDate, lastDayOf } from '@/contract/agreed/indiaDates';
import type { Words } from '../frame/words';
import { parentNews } from '../batches/planned';
import { CITIES, cityIn } from '../communities/cities';
import { DAY_MS, later } from '../frame/indiaDays';
import { dayAndClock, dayWords, lastDayWords } from '../frame/timeWords';
import { isFreeToCancel, refundUntilOf } from './eventView';
import type { StoredEvent, StoredTicket } from './StoredEvent';

function whenAndWhere(before: StoredEvent, { startsAt, location }: StoredEvent): Words | null {
  const now = dayAndClock(startsAt);
  if (startsAt === before.startsAt && location === before.location) return null;
  const place = location === before.location ? null : location;
  if (startsAt !== before.startsAt)
    return place
      ? { en: `Moved to ${now.en}, at ${place}`, hi: `नया समय: ${now.hi}, जगह: ${place}` }
      : { en: `Moved to ${now.en}`, hi: `नया समय: ${now.hi}` };
  return place ? { en: `Now at ${place}`, hi: `नई जगह: ${place}` } : 'The place has changed';
}

const NOW_HELD = {
  phone: 'Now by phone. Share your number on your ticket',
  live: 'Now live in the app',
  link: 'Now by meeting link',
} as const satisfies Record<StoredEvent['delivery'], Words>;

const lengthOf = ({ startsAt, endsAt }: StoredEvent) => Date.parse(endsAt) - Date.parse(startsAt);

/** More of them, or fewer. */
const takesOtherDays = (before: StoredEvent, event: StoredEvent) =>
  Math.abs(lengthOf(event) - lengthOf(before)) >= DAY_MS / 2;

const PICKUP = 'Pickup: ';

/** Trips keep where and when the group is picked up in their details, a line for each place. */
export function pickupOf({ kind, details }: StoredEvent) {
  const lines = kind === 'trip' ? (details ?? '').split('\n') : [];
  const places = lines
    .filter((each) => each.startsWith(PICKUP))
    .map((each) => each.slice(PICKUP.length).trim());
  return places.filter(Boolean).join(' · ');
}

/** Whoever reads no more than this comes at the right time, to the right place, and knows when they are back. */
export function newsOf(before: StoredEvent, event: StoredEvent): Words[] {
  const { kind, delivery, startsAt, endsAt } = event;
  const [end, pickup] = [dayWords(lastDayOf(startsAt, endsAt)), pickupOf(event)];
  const news: (Words | null)[] = [
    whenAndWhere(before, event),
    kind === 'online' && delivery !== before.delivery ? NOW_HELD[delivery] : null,
    takesOtherDays(before, event) ? { en: `Now ends on ${end.en}`, hi: `नया आख़िरी दिन: ${end.hi}` } : null,
    parentNews(before, event),
    pickup === pickupOf(before)
      ? null
      : pickup
        ? { en: `Pickup: ${pickup}`, hi: `पिकअप: ${pickup}` }
        : 'The pickup has changed',
    // Put in other words, all of it may still be there.
    event.included.length < before.included.length ? 'What is included has changed' : null,
  ];
  return news.filter((each) => each !== null);
}

const dayOf = (time: string) => indiaDate(Date.parse(time));

const isOnOtherDays = (before: StoredEvent, event: StoredEvent) =>
  dayOf(event.startsAt) !== dayOf(before.startsAt) || takesOtherDays(before, event);

/** Neither place names the other's city. A small town reads like a street or a floor: there the hosts decide on the money. */
function isInOtherCity({ location: old }: StoredEvent, { location: now }: StoredEvent) {
  if (!old || !now) return false;
  const [from, to] = [cityIn(old) ?? '', cityIn(now) ?? ''];
  if (from === to || !CITIES.includes(from) || !CITIES.includes(to)) return false;
  const names = (place: string, city: string) => foldText(place).includes(foldText(city));
  return !names(now, from) && !names(old, to);
}

/** Whoever has booked may not be able to come there, or then. */
export const isMoved = (before: StoredEvent, event: StoredEvent) =>
  isOnOtherDays(before, event) || isInOtherCity(before, event);

/** Until when all their money comes back: a day alone lasts until its end. Once a kit is on its way, the hosts decide. */
export function moneyBackNews(event: StoredEvent, ticket: StoredTicket): Words {
  if (!isFreeToCancel(event, ticket)) return 'Can’t come? Ask for a refund on your ticket';
  const until = refundUntilOf(event, ticket);
  const { en, hi } = dayOf(later(until, 60_000)) === dayOf(until) ? dayAndClock(until) : lastDayWords(until);
  return {
    en: `Can’t come? All your money back until ${en}`,
    hi: `नहीं आ पाएँगे? ${hi} तक रद्द करने पर पूरा पैसा वापस`,
  };
}
