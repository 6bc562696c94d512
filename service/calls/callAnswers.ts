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

/** Calls that are paid for, in the order in which they were booked. */
const callsOf = (community: StoredCommunity, form: StoredForm, who: string) =>
  bookingsOf(community).filter(
    ({ typeId, personId, status }) =>
      typeId === form.ownerId && personId === who && (status === 'confirmed' || status === 'completed'),
  );

/**
 * What was told for one call, or without one what stands for the next that somebody books. An answer is for one call: the
 * next may be for their other child.
 */
export function standingAnswer(community: StoredCommunity, form: StoredForm, who: string, callId?: string) {
  const calls = callsOf(community, form, who);
  const asked = calls.find(({ id }) => id === callId);
  if (asked) return answerOfCall(community, asked);
  const latest = latestAnswer(form, who);
  const isTaken = calls.some(({ intakeAnswerId, endsAt }) =>
    intakeAnswerId === undefined
      ? hasCome(endsAt) && latest && latest.updatedAt < endsAt
      : intakeAnswerId === latest?.id,
  );
  return isTaken ? undefined : latest;
}

/** What is told after paying is for the call on whose page it is asked, or for the one that was just booked. */
export function giveToCall(
  community: StoredCommunity,
  form: StoredForm,
  who: string,
  answer: Pick<StoredAnswer, 'id' | 'orderId'>,
) {
  // What is asked before paying, on no call's page, stands for the next one.
  if (form.when === 'before_pay' && !answer.orderId) return;
  const waiting = callsOf(community, form, who).filter(
    (each) => !hasCome(each.endsAt) && each.intakeAnswerId !== undefined && !answerOfCall(community, each),
  );
  const call = waiting.find(({ id }) => id === answer.orderId) ?? waiting.at(-1);
  if (call) call.intakeAnswerId = answer.id;
}
