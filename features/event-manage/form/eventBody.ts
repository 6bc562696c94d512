/*
 * Turns the text of the form into the body that the platform takes, in paise, whole numbers and
 * UTC times. eventBody builds the shared part, createBody adds what a new event needs, and
 * withoutPrices empties the amounts that wait on the phone. createEventSaver also runs the stored
 * event through eventBody and sends the differences, so a value that nobody touched must come out
 * the same on both sides. Bad input doesn't throw here for the numbers and times: it becomes a
 * floor, a null or an empty text, and eventProblems is where the host is told.
 */
import type { Event } from '@/contract/event';
import type { EventChange, NewEventBody } from '@/contract/eventWrites';
import { indiaField, indiaFieldTime } from '@/core/format/indiaField';
import { withTripExtras } from '@/features/events/trip';
import { linesOf } from '@/features/niche/posts/linesOf';
import { normalizeLink } from '@/kit/richText/webLinks';

import { showsField } from '../fields/showsField';
import { paiseOf, wholeOf } from '../fields/typedNumbers';
import { tiersBody } from '../tiers/tierDrafts';
import { type EventValues, storedKind } from './eventValues';

/** A field knows no seconds: a time that nobody touched is sent as it was. */
const timeOf = (field: string, before: string | null | undefined) =>
  before && indiaField(before) === field ? before : (indiaFieldTime(field) ?? '');

/** A live session has room for everybody, and an event that was made without a limit keeps that. */
export const staysUnlimited = ({ kind, delivery, seats }: EventValues, opened: Event | null) =>
  seats === '' && ((kind === 'online' && delivery === 'live') || (opened !== null && !opened.seats));

/** What a save sends. Fields that belong to another kind stay behind; `opened` is the event that is edited. */
export function eventBody(values: EventValues, opened: Event | null) {
  const eventKind = storedKind(values.kind);
  const online = eventKind === 'online';
  const isTrip = eventKind === 'trip';
  // A stored event keeps its plan even when its kind doesn't show the field, or saving it would
  // wipe the plan. A new one sends it just where the field is shown, and an online one never.
  const hasPlan = !online && (opened !== null || showsField('tripPlan', { eventKind }));
  // The switch may still be on from before the event became free. Then the amount and the dates
  // stay in the form, but null and an empty list are sent.
  const inParts = values.deposit && !values.free;
  // Without a ticket that has a kit, all three kit fields go as null, whatever the form still
  // holds.
  const hasKit = values.tiers.some(({ kit }) => kit);
  // Keys that are spread in under a condition are absent for other kinds, which leaves the stored
  // value alone, while null clears it. Empty seats with a limit go as 1, since 0 isn't allowed by
  // the floor; createEventSaver marks such a body with priceWaits. Recording days of 0 go as null.
  return {
    title: values.title.trim(),
    location: online ? null : values.location.trim() || null,
    itinerary: hasPlan ? linesOf(values.plan) : [],
    ...(isTrip && { included: linesOf(values.included), notIncluded: linesOf(values.notIncluded) }),
    ...(online && {
      delivery: values.delivery,
      meetingUrl: (values.delivery === 'link' && normalizeLink(values.meeting)) || null,
    }),
    startsAt: timeOf(values.starts, opened?.startsAt),
    endsAt: timeOf(values.ends, opened?.endsAt),
    seats: staysUnlimited(values, opened) ? null : Math.max(1, wholeOf(values.seats)),
    tiers: tiersBody(values.tiers),
    coverAssetId: values.cover,
    description: values.description,
    details: isTrip ? withTripExtras(values.details, values) : values.details.trim() || null,
    depositPaise: inParts ? paiseOf(values.depositAmount) : null,
    instalmentDueAts: inParts
      ? values.instalments.flatMap((due) => indiaFieldTime(due) ?? []).toSorted()
      : [],
    waitlistEnabled: values.waitlist,
    seatsLeftShown: values.seatsLeftShown,
    seatsLeftBelow: values.seatsLeftShown ? values.seatsLeftBelow : null,
    cancellationDays: wholeOf(values.refundDays),
    needs: isTrip && !opened ? [] : linesOf(values.needs),
    parentMustStay: values.parentMustStay,
    questionsCloseHours: showsField('questions', { eventKind }) ? values.questionsCloseHours : null,
    ...(showsField('recording', { eventKind }) && {
      recordingDays: wholeOf(values.recordingDays) || null,
      recordingBy: values.recordingBy || null,
    }),
    kitProductId: hasKit ? values.kitProductId : null,
    kitNote: (hasKit && values.kitNote.trim()) || null,
    kitShipBy: (hasKit && values.shipBy) || null,
  } satisfies EventChange;
}

/**
 * Taken from the function itself, so a field added to eventBody reaches createBody and
 * withoutPrices without a second list to keep.
 */
export type EventBody = ReturnType<typeof eventBody>;

export function createBody(body: EventBody, values: EventValues): NewEventBody {
  const kind = storedKind(values.kind);
  // The empty included must stand before the spread: a trip's own list then replaces it, and the
  // other kinds, whose body has no such key, still send one. A group for the guests is never asked
  // for online, even if the switch was left on.
  return {
    kind,
    included: [],
    ...body,
    remindMembers: true,
    attendeeGroup: kind !== 'online' && values.attendeeGroup,
  };
}

/** The copy that the platform keeps while the prices wait on this phone. */
export const withoutPrices = (body: EventBody): EventBody => ({
  ...body,
  tiers: body.tiers.map((tier) => ({ ...tier, pricePaise: 0, classOnlyPricePaise: null })),
  depositPaise: null,
  instalmentDueAts: [],
});
