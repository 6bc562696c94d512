import { CALL_LATE_MS } from '@/contract/agreed/waits';
import { bookingsOf } from '../calls/storedCalls';
import { wasTakenOut } from '../communities/takeOut';
import { requestsOf } from '../groups/joinRequests';
import { leftRequestsOf } from '../consults/leftRequests';
import { reportOrdersOf } from '../consults/storedConsults';
import { learnerAccess, shownLessons } from '../courses/courseView';
import { allCourses, coursesOf } from '../courses/storedCourses';
import type { StoredCourse } from '../courses/StoredCourse';
import { marketOrders } from '../market/orderReads';
import { isOwed } from '../market/ordersToCome';
import { DAY_MS, hasCome, later } from '../frame/indiaDays';
import { isLeaving } from '../signIn/enter';
import { tasksOf } from '../tasks/storedTasks';
import { isReviewPaid } from '../tasks/taskView';
import { isStaff, personBy } from '../world/access';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { StoredThread } from '../world/StoredThread';
import type { World } from '../world/World';
import { requestsOf as workRequestsOf } from '../work/storedRequests';
import { isSettled } from '../work/workSales';
import { answerers, dmSettingsOf, openQuestion, threadsOf, writesFromOutside } from './dmThreads';

const WEEK_MS = 7 * DAY_MS;

/** The team asked an applicant for a call: they can answer until it has decided. */
const isAskedForCall = ({ groups }: StoredCommunity, personId: string) =>
  groups.some((group) =>
    requestsOf(group).some(
      (request) => request.personId === personId && request.status === 'pending' && request.callRequestedAt,
    ),
  );

const hasWrittenSince = ({ memberId, messages }: StoredThread, since: string) =>
  messages.some(
    ({ senderAccountId, autoReply, autoSent, createdAt }) =>
      senderAccountId !== memberId && !autoReply && !autoSent && createdAt > since,
  );

/** They have asked the team to write to them. Who came to answer and wrote nothing leaves them waiting. */
const hasOpenRequest = (community: StoredCommunity, thread: StoredThread) =>
  leftRequestsOf(community).some(
    ({ personId, answeredAt }) =>
      personId === thread.memberId && !(answeredAt && hasWrittenSince(thread, answeredAt)),
  );

/** They have paid for a report that the team has yet to write. */
const waitsForReport = (community: StoredCommunity, personId: string) =>
  reportOrdersOf(community).some(
    (order) =>
      order.personId === personId &&
      order.paidAt &&
      (order.status === 'awaiting_details' || order.status === 'in_progress'),
  );

/** So they have for a look at their work: they may have left out a page. */
const waitsForReview = (community: StoredCommunity, personId: string) =>
  tasksOf(community).some((task) => isReviewPaid(community, task, personId));

/** They have a call to come, or one that may still go on: whoever is late, or finds nobody there, says so here. */
const waitsForCall = (community: StoredCommunity, personId: string) =>
  bookingsOf(community).some(
    (booking) =>
      booking.personId === personId &&
      booking.status === 'confirmed' &&
      !hasCome(later(booking.endsAt, CALL_LATE_MS)),
  );

/** They have paid for something that is made for them: its colour, its size and its day are talked about here. */
const waitsForWork = (community: StoredCommunity, personId: string) =>
  workRequestsOf(community).some(
    (request) => request.requesterId === personId && request.paidAt && !isSettled(request),
  );

/** Something that they bought has yet to come, or is on its way back. */
const waitsForParcel = (world: World, community: StoredCommunity, personId: string) =>
  marketOrders(world, community.id).some((order) => order.buyerId === personId && isOwed(order));

/** What is a draft again stays open to those who had begun it, and to nobody else. */
const takesWork = (course: StoredCourse, personId: string) =>
  (course.status === 'published' || (course.status === 'draft' && course.students.has(personId))) &&
  shownLessons(course).some(({ kind, practice }) => kind === 'assignment' || practice);

/** A lesson of theirs has work to hand in, which goes to the direct chat. */
const hasHomework = (world: World, community: StoredCommunity, personId: string) =>
  allCourses(world).some(
    ({ course }) =>
      course.listedIn.includes(community) &&
      learnerAccess(course, personId).level === 'full' &&
      takesWork(course, personId),
  );

/** So has a course that they bought: it stays theirs outside the community, too. */
function hasBoughtHomework(community: StoredCommunity, personId: string) {
  if (wasTakenOut(community, personId)) return false;
  return coursesOf(community).some((course) => {
    const { level, source } = learnerAccess(course, personId);
    return level === 'full' && source === 'purchase' && takesWork(course, personId);
  });
}

/** What was handed in from outside is still answered when the course has closed, or has no work any more. */
const hasHandedIn = (community: StoredCommunity, personId: string) =>
  !wasTakenOut(community, personId) &&
  threadsOf(community).some(({ memberId, fromOutside }) => memberId === personId && fromOutside) &&
  coursesOf(community).some(({ students }) => {
    const student = students.get(personId);
    return student?.source === 'purchase' && !student.endedAt;
  });

writesFromOutside.push(isAskedForCall, hasBoughtHomework, hasHandedIn);

/** The team came from a page that names them, as that of an order, a call or a cup, and has written to them by hand. */
function isSoughtOut(thread: StoredThread) {
  const aWeekAgo = new Date(Date.now() - WEEK_MS).toISOString();
  const came = thread.soughtAt.find((at) => at > aWeekAgo);
  return came !== undefined && hasWrittenSince(thread, came);
}

/**
 * A paid question is paid for once: until it is answered they can add to it, and for a day after each word of the team
 * answer back, as it may have asked them something.
 */
const talksAboutPaid = (community: StoredCommunity, thread: StoredThread) =>
  openQuestion(community, thread) !== undefined ||
  (thread.messages.some(({ kind, repliedAt }) => kind === 'priority' && repliedAt) &&
    hasWrittenSince(thread, later(new Date().toISOString(), -DAY_MS)));

/** Their drawing, their film or the link to it is what the team has asked for, or is paid to look at. */
export const sendsWork = (world: World, community: StoredCommunity, { memberId }: StoredThread) =>
  waitsForReview(community, memberId) ||
  hasHomework(world, community, memberId) ||
  hasBoughtHomework(community, memberId);

/** No count of free messages holds here. */
export const writesUncounted = (community: StoredCommunity, thread: StoredThread) =>
  isStaff(community, thread.memberId) || isSoughtOut(thread) || talksAboutPaid(community, thread);

export function canAlwaysWrite(world: World, community: StoredCommunity, thread: StoredThread) {
  const { memberId } = thread;
  return (
    writesUncounted(community, thread) ||
    isAskedForCall(community, memberId) ||
    hasOpenRequest(community, thread) ||
    waitsForReport(community, memberId) ||
    waitsForCall(community, memberId) ||
    waitsForWork(community, memberId) ||
    waitsForParcel(world, community, memberId) ||
    sendsWork(world, community, thread)
  );
}

/** The creator's account goes, and they have left the chats to nobody of the team. */
const isLeftAlone = (world: World, community: StoredCommunity, thread: StoredThread) =>
  answerers(community, thread).every((each) => isLeaving(personBy(world, each)));

/** Whether free messages come through. */
export const takesFree = (world: World, community: StoredCommunity, thread: StoredThread) =>
  !isLeftAlone(world, community, thread) &&
  (dmSettingsOf(community).freeEnabled || canAlwaysWrite(world, community, thread));
