import type { IntakeOwnerType } from '@/contract/intake';
import { answerOfCall } from '../calls/callAnswers';
import { isHeld } from '../calls/openSlots';
import { bookingsOf } from '../calls/storedCalls';
import { batchesOf, hasNeverBegun } from '../batches/storedBatches';
import { consultSessionsOf, isTakenBack, reportOrdersOf } from '../consults/storedConsults';
import { coursesOf } from '../courses/storedCourses';
import { eventsOf, isGuest } from '../events/storedEvents';
import { requestsOf } from '../groups/joinRequests';
import { fellThrough } from '../market/orderReads';
import { formerlyIn, hasBought } from '../money/bought';
import { ordersOf } from '../money/storedOrders';
import { isBought } from '../programs/programView';
import { programsOf } from '../programs/storedPrograms';
import { groupMember } from '../world/access';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { latestAnswer, type StoredAnswer, type StoredForm } from './storedForms';

type Has = (community: StoredCommunity, ownerId: string, answer: StoredAnswer, world: World) => boolean;

const HAS = {
  product: (community, ownerId, { personId, orderId }, world) =>
    ordersOf(world).some((order) => order.id === orderId && !fellThrough(order)) ||
    hasBought(community, ownerId, personId) ||
    coursesOf(community).some(({ id, students }) => id === ownerId && students.has(personId)),
  event: (community, ownerId, { personId }) =>
    eventsOf(community).some((event) => event.id === ownerId && isGuest(event, personId)),
  booking_type: (community, ownerId, { id, personId }) =>
    bookingsOf(community).some(
      (call) =>
        call.typeId === ownerId &&
        call.personId === personId &&
        (call.status === 'pending' ? isHeld(call) : call.status !== 'cancelled') &&
        answerOfCall(community, call)?.id === id,
    ),
  // Whoever waited in vain can still be answered.
  consult: (community, _ownerId, { id }) =>
    consultSessionsOf(community).some((chat) => chat.intakeAnswerId === id && !isTakenBack(chat)),
  report_type: (community, _ownerId, { id }) =>
    reportOrdersOf(community).some(
      ({ intakeAnswerId, paidAt, deliveredAt, status }) =>
        intakeAnswerId === id && paidAt && (deliveredAt || status !== 'cancelled'),
    ),
  program: (community, ownerId, { personId }) =>
    programsOf(community).some(
      (program) =>
        program.id === ownerId && (program.runs.has(personId) || isBought(community, program, personId)),
    ),
  group: ({ groups }, ownerId, { personId }) =>
    groups.some(
      (group) =>
        group.id === ownerId &&
        (groupMember(group, personId) ||
          [...formerlyIn(group), ...requestsOf(group)].some((each) => each.personId === personId)),
    ),
  batch: (community, ownerId, { personId }) =>
    batchesOf(community).some(
      ({ id, places }) =>
        id === ownerId && places.some((place) => place.personId === personId && !hasNeverBegun(place)),
    ),
} satisfies Record<IntakeOwnerType, Has>;

/**
 * The team reads what was told for something that its member has or waits for, or that has begun for them. Whoever never
 * paid, or was out before it began, has told it to nobody. Whoever leaves a group by themselves takes it along, but for an
 * application: those who decided it read it again when somebody asks why, or applies once more.
 */
export const isForTeam = (
  world: World,
  community: StoredCommunity,
  { ownerType, ownerId }: StoredForm,
  answer: StoredAnswer,
): boolean => HAS[ownerType](community, ownerId, answer, world);

/** What the team reads. A guest who was asked more since stands there once: an older answer may lack an allergy. */
export const answersIn = (world: World, community: StoredCommunity, form: StoredForm) =>
  form.answers.filter(
    (answer) =>
      isForTeam(world, community, form, answer) &&
      (form.ownerType !== 'event' || answer === latestAnswer(form, answer.personId)),
  );
