import { byStart } from '../events/storedEvents';
import { hasCome } from '../frame/indiaDays';
import { formFor, latestAnswer, type StoredAnswer, type StoredForm } from '../intake/storedForms';
import type { StoredCommunity } from '../world/StoredCommunity';
import { bookingsOf, type StoredBooking } from './storedCalls';

export const formOfCall = (community: StoredCommunity, { typeId }: Pick<StoredBooking, 'typeId'>) =>
  formFor(community, { ownerType: 'booking_type', ownerId: typeId });

/** What the member told for this call. One that was booked before calls kept it shows their newest answer. */
export function answerOfCall(community: StoredCommunity, booking: StoredBooking): StoredAnswer | undefined {
  const { personId, status, intakeAnswerId } = booking;
  const form = formOfCall(community, booking);
  if (!form) return undefined;
  if (status === 'pending') return standingAnswer(community, form, personId);
  return intakeAnswerId === undefined
    ? latestAnswer(form, personId)
    : form.answers.find(({ id }) => id === intakeAnswerId);
}

/** Calls that are paid for, the first one first. */
const callsOf = (community: StoredCommunity, form: StoredForm, who: string) =>
  bookingsOf(community)
    .filter(
      ({ typeId, personId, status }) =>
        typeId === form.ownerId && personId === who && (status === 'confirmed' || status === 'completed'),
    )
    .toSorted(byStart);

/**
 * The answer that stands for what somebody buys next. One for a call is used up once that call is over: the next one
 * may be about something else.
 */
export function standingAnswer(community: StoredCommunity, form: StoredForm, who: string) {
  const latest = latestAnswer(form, who);
  const calls = callsOf(community, form, who);
  const isUsedUp = calls.some(
    (call) =>
      hasCome(call.endsAt) &&
      latest &&
      latest.updatedAt < call.endsAt &&
      answerOfCall(community, call) === latest,
  );
  if (!isUsedUp) return latest;
  const coming = calls.filter(({ endsAt }) => !hasCome(endsAt));
  return coming.map((call) => answerOfCall(community, call)).find(Boolean);
}

/** What is told after paying is for the first coming call that still waits for it. */
export function giveToCall(community: StoredCommunity, form: StoredForm, who: string, answerId: string) {
  const call = callsOf(community, form, who).find(
    (each) => !hasCome(each.endsAt) && each.intakeAnswerId !== undefined && !answerOfCall(community, each),
  );
  if (call) call.intakeAnswerId = answerId;
}
