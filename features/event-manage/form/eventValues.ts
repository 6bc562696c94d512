import { addDays, daysBetween, indiaDate } from '@/contract/agreed/indiaDates';
import type { Event, EventKind } from '@/contract/event';
import { platformTime } from '@/core/clock/platformTime';
import { indiaField, indiaFieldTime } from '@/core/format/indiaField';
import { fromPaise } from '@/core/format/money';
import { tripExtras } from '@/features/events/trip';

import { blankTier, draftsOf, type TierDraft, withNewKeys } from '../tiers/tierDrafts';

/** A kit class is entered its own way, and stored as a workshop or an online event. */
export type FormKind = EventKind | 'kit_class';

/** What waits on this phone while the creator may not sell. */
export interface HeldPrices {
  tiers: TierDraft[];
  deposit: boolean;
  depositAmount: string;
  instalments: string[];
}

/** All that the form asks, as it is typed. Lists are texts with a line for each entry. */
export interface EventValues extends HeldPrices {
  kind: FormKind;
  title: string;
  starts: string;
  ends: string;
  location: string;
  delivery: Event['delivery'];
  meeting: string;
  cover: string | null;
  description: string;
  details: string;
  plan: string;
  included: string;
  notIncluded: string;
  needs: string;
  pickup: string;
  fitness: string;
  carry: string;
  parentMustStay: boolean;
  seats: string;
  free: boolean;
  waitlist: boolean;
  seatsLeftShown: boolean;
  seatsLeftBelow: number | null;
  refundDays: string;
  attendeeGroup: boolean;
  questionsCloseHours: number | null;
  recordingDays: string;
  recordingBy: string;
  kitProductId: string | null;
  kitNote: string;
  shipBy: string;
  withKitPrice: string;
  classOnlyPrice: string;
  withKit: boolean;
}

/** What takes minutes to write. */
export function textsOf(values: EventValues) {
  const { title, description, details, plan, included, notIncluded, needs, carry } = values;
  return { title, description, details, plan, included, notIncluded, needs, carry };
}

const USUAL_MS = 7_200_000;

const lastsDays = (kind: FormKind) => kind === 'trip' || kind === 'camp';

/** Rooms and buses are paid for days before: whoever cancels the day before would leave their host with all of it. */
const usualRefundDays = (kind: FormKind) => (lastsDays(kind) ? '7' : '1');

/** What the form asks, and no event stores. */
const NOT_STORED = { attendeeGroup: false, withKitPrice: '', classOnlyPrice: '', withKit: true };

const EMPTY: Omit<EventValues, 'kind' | 'tiers' | 'refundDays'> = {
  ...NOT_STORED,
  title: '',
  starts: '',
  ends: '',
  location: '',
  delivery: 'link',
  meeting: '',
  cover: null,
  description: '',
  details: '',
  plan: '',
  included: '',
  notIncluded: '',
  needs: '',
  pickup: '',
  fitness: '',
  carry: '',
  parentMustStay: false,
  seats: '',
  free: true,
  deposit: false,
  depositAmount: '',
  instalments: [],
  waitlist: true,
  seatsLeftShown: true,
  seatsLeftBelow: null,
  questionsCloseHours: null,
  recordingDays: '',
  recordingBy: '',
  kitProductId: null,
  kitNote: '',
  shipBy: '',
};

export const storedKind = (kind: FormKind): EventKind => (kind === 'kit_class' ? 'workshop' : kind);

const timeOf = (field: string) => Date.parse(indiaFieldTime(field) ?? '');

const fieldOf = (time: number) => indiaField(new Date(time).toISOString());

/** The end goes along with the start: the event keeps its length, or gets a usual one. Nobody knows that of a trip. */
export function movedTo(starts: string, before: Pick<EventValues, 'kind' | 'starts' | 'ends'>) {
  const start = timeOf(starts);
  if (Number.isNaN(start)) return { starts: '', ends: before.ends };
  if (!before.starts && timeOf(before.ends) > start) return { starts, ends: before.ends };
  const length = timeOf(before.ends) - timeOf(before.starts);
  if (!(length > 0) && lastsDays(before.kind)) return { starts, ends: '' };
  return { starts, ends: fieldOf(start + (length > 0 ? length : USUAL_MS)) };
}

/** Another kind, with the end and the refund days that are usual for it, unless others were set. */
export function madeInto(
  kind: FormKind,
  before: Pick<EventValues, 'kind' | 'starts' | 'ends' | 'refundDays'>,
) {
  const { starts, ends, refundDays } = before;
  const isUsual = !ends || timeOf(ends) - timeOf(starts) === USUAL_MS;
  return {
    kind,
    ends: isUsual ? movedTo(starts, { kind, starts: '', ends: '' }).ends : ends,
    refundDays: refundDays === usualRefundDays(before.kind) ? usualRefundDays(kind) : refundDays,
  };
}

/**
 * The days on which the recording is promised, the kits are sent, and the parts of the price are due, go along, too. Nobody
 * can book a kit after its day.
 */
export function daysMovedTo(
  starts: string,
  before: Pick<EventValues, 'starts' | 'recordingBy' | 'shipBy' | 'instalments'>,
) {
  const by = daysBetween(before.starts.slice(0, 10), starts.slice(0, 10));
  const moved = (day: string) => (day && by ? addDays(day.slice(0, 10), by) + day.slice(10) : day);
  const shipBy = moved(before.shipBy);
  // An event that is soon would stand there without its kits.
  const wouldBeGone = shipBy < indiaDate(platformTime()) && before.shipBy >= indiaDate(platformTime());
  return {
    recordingBy: moved(before.recordingBy),
    shipBy: wouldBeGone ? before.shipBy : shipBy,
    instalments: before.instalments.map(moved),
  };
}

/** Tickets that were sold until the start still are when it moves. Those that close sooner, such as early prices, stay. */
export function salesMovedTo(starts: string, before: Pick<EventValues, 'starts' | 'tiers'>) {
  const by = timeOf(starts) - timeOf(before.starts);
  const ends = before.tiers.map(({ end }) => timeOf(end));
  const last = Math.max(...ends);
  // No number: a ticket without an end, or a start that was not set.
  if (!by || Number.isNaN(last)) return before.tiers;
  // An event that is soon would stand there with its sale over.
  if (last > platformTime() && last + by <= platformTime()) return before.tiers;
  const end = fieldOf(last + by);
  return before.tiers.map((tier, at) => (ends[at] === last ? { ...tier, end } : tier));
}

export const newValues = (start: {
  kind: FormKind;
  delivery?: Event['delivery'];
  title: string;
  at: string;
  freeName: string;
}): EventValues => ({
  ...EMPTY,
  ...movedTo(start.at, { ...EMPTY, kind: start.kind }),
  kind: start.kind,
  refundDays: usualRefundDays(start.kind),
  delivery: start.delivery ?? 'link',
  title: start.title,
  tiers: [blankTier(start.freeName, '0')],
});

export function valuesOf(event: Event, held: HeldPrices | null): EventValues {
  const { rest, ...extras } = tripExtras(event.kind === 'trip' ? event.details : null);
  const saved: EventValues = {
    ...NOT_STORED,
    ...extras,
    kind: event.kind,
    title: event.title,
    starts: indiaField(event.startsAt),
    ends: indiaField(event.endsAt),
    location: event.location ?? '',
    delivery: event.delivery,
    meeting: event.meetingUrl ?? '',
    cover: event.coverAssetId,
    description: event.description ?? '',
    details: event.kind === 'trip' ? rest : (event.details ?? ''),
    plan: event.itinerary.join('\n'),
    included: event.included.join('\n'),
    notIncluded: event.notIncluded.join('\n'),
    needs: event.needs.join('\n'),
    parentMustStay: event.parentMustStay,
    // A draft whose seats were not typed yet has one.
    seats: event.priceWaits && event.seats === 1 ? '' : String(event.seats || ''),
    free: event.pricePaise === 0,
    tiers: draftsOf(event.tiers),
    deposit: event.depositPaise !== null,
    depositAmount: fromPaise(event.depositPaise),
    instalments: event.instalmentDueAts.map(indiaField),
    waitlist: event.waitlistEnabled,
    seatsLeftShown: event.seatsLeftShown,
    seatsLeftBelow: event.seatsLeftBelow,
    refundDays: String(event.cancellationDays),
    questionsCloseHours: event.questionsCloseHours ?? null,
    recordingDays: String(event.recordingDays ?? ''),
    recordingBy: event.recordingBy ?? '',
    kitProductId: event.kitProductId ?? null,
    kitNote: event.kitNote ?? '',
    shipBy: event.kitShipBy ?? '',
  };
  if (!held?.tiers.length) return saved;
  return { ...saved, ...held, tiers: withNewKeys(held.tiers), free: false };
}
