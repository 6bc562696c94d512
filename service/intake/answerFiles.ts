import { RETURN_DAYS } from '@/contract/agreed/waits';
import type { IntakeOwnerType } from '@/contract/intake';
import { answerOfCall } from '../calls/callAnswers';
import { bookingsOf } from '../calls/storedCalls';
import { consultSessionsOf, isLive, reportOrdersOf } from '../consults/storedConsults';
import { eventsOf, isGuest } from '../events/storedEvents';
import { DAY_MS, daysSince, hasCome, later } from '../frame/indiaDays';
import { hasProof } from '../help/storedTickets';
import { isKeptOrder, type StoredOrder } from '../money/StoredOrder';
import { ordersOf } from '../money/storedOrders';
import { programsOf } from '../programs/storedPrograms';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { formsOf, type StoredAnswer, type StoredForm } from './storedForms';

const isFileField = ({ type }: StoredAnswer['fields'][number]) => type === 'upload' || type === 'photos';

const filesAt = ({ values }: StoredAnswer, key: string) => [values[key] ?? []].flat().map(String);

/** The photos and papers that came with an answer. */
export const filesIn = (answer: StoredAnswer) =>
  answer.fields.filter(isFileField).flatMap(({ key }) => filesAt(answer, key));

/** A host needs a doctor's letter on the day, an adviser the photo in the call, a coach the whole program long. */
const isToCome = (community: StoredCommunity, { ownerId }: StoredForm, { id, personId }: StoredAnswer) =>
  eventsOf(community).some(
    (event) =>
      event.id === ownerId &&
      event.status === 'published' &&
      isGuest(event, personId) &&
      !hasCome(event.endsAt),
  ) ||
  bookingsOf(community).some(
    (call) =>
      call.personId === personId &&
      call.status === 'confirmed' &&
      !hasCome(call.endsAt) &&
      answerOfCall(community, call)?.id === id,
  ) ||
  consultSessionsOf(community).some((chat) => chat.intakeAnswerId === id && isLive(chat)) ||
  reportOrdersOf(community).some(
    ({ intakeAnswerId, status }) => intakeAnswerId === id && status === 'in_progress',
  ) ||
  programsOf(community).some((program) => {
    const run = program.id === ownerId ? program.runs.get(personId) : undefined;
    return run && !run.completedAt && !run.stoppedAt && daysSince(run.startedOn) < program.dayList.length;
  });

/** It is still to be made or sent, or may have come with the wrong photo on it. */
const isNew = ({ status, items, events, paidAt }: StoredOrder) =>
  (items.some(({ kind }) => kind === 'physical') && (status === 'paid' || status === 'packed')) ||
  !hasCome(later(events.at(-1)?.at ?? paidAt!, RETURN_DAYS * DAY_MS));

/** Somebody works by them, or money may be asked back for what they were sent for. */
function areNeeded(world: World, community: StoredCommunity, form: StoredForm, answer: StoredAnswer) {
  const { ownerId } = form;
  const { personId: buyerId, orderId } = answer;
  const owner = [...eventsOf(community), ...programsOf(community)].find(({ id }) => id === ownerId);
  const sold = [ownerId, owner?.productId];
  const orders = ordersOf(world).filter(
    (order) =>
      order.buyerId === buyerId &&
      (order.id === orderId || order.items.some(({ productId }) => sold.includes(productId))),
  );
  return (
    isToCome(community, form, answer) ||
    orders.some(
      (order) =>
        (order.id === orderId && isKeptOrder(order) && isNew(order)) ||
        order.parcel?.return?.status === 'requested' ||
        order.parcel?.return?.status === 'approved',
    ) ||
    // Chats are paid with credits.
    ((orders.length > 0 || form.ownerType === 'consult') &&
      hasProof(world, { buyerId, communityId: community.id, orderIds: orders.map(({ id }) => id) }))
  );
}

/** Each of these is asked about anew; what was told for others holds until it is told again. */
const ASKED_EACH_TIME: IntakeOwnerType[] = ['product', 'booking_type', 'consult', 'report_type'];

/**
 * What goes with these: also files from an earlier round. Whoever books again sends the same letter once more: it goes
 * everywhere at once, or nobody could say that it is gone.
 */
function goingWith(community: StoredCommunity, form: StoredForm, answer: StoredAnswer) {
  const isMine = ({ personId }: StoredAnswer) => personId === answer.personId;
  const told = ASKED_EACH_TIME.includes(form.ownerType) ? [answer] : form.answers.filter(isMine);
  const files = new Set(told.flatMap(filesIn));
  const holders = formsOf(community).flatMap((each) =>
    each.answers
      .filter((other) => isMine(other) && filesIn(other).some((id) => files.has(id)))
      .map((other) => ({ form: each, answer: other })),
  );
  return { files, holders };
}

/** Whoever sent them takes them back once they have served, wherever they were sent. */
export const mayDeleteFiles = (
  world: World,
  community: StoredCommunity,
  form: StoredForm,
  answer: StoredAnswer,
) =>
  filesIn(answer).length > 0 &&
  goingWith(community, form, answer).holders.every(
    (each) => !areNeeded(world, community, each.form, each.answer),
  );

export function deleteFiles(...asked: Parameters<typeof goingWith>) {
  const { files, holders } = goingWith(...asked);
  for (const { answer } of holders)
    for (const { key } of answer.fields.filter(isFileField)) {
      const before = filesAt(answer, key);
      const left = before.filter((id) => !files.has(id));
      if (left.length === before.length) continue;
      const { [key]: _gone, ...others } = answer.values;
      answer.values = left.length > 0 ? { ...others, [key]: left } : others;
      if (left.length === 0) answer.deleted = [...(answer.deleted ?? []), key];
    }
}
