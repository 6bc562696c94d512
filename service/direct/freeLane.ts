import { requestsOf } from '../groups/joinRequests';
import { leftRequestsOf } from '../consults/leftRequests';
import { reportOrdersOf } from '../consults/storedConsults';
import { learnerAccess, shownLessons } from '../courses/courseView';
import { allCourses } from '../courses/storedCourses';
import { isStaff } from '../world/access';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { StoredThread } from '../world/StoredThread';
import type { World } from '../world/World';
import { dmSettingsOf } from './dmThreads';

const WEEK_MS = 7 * 86_400_000;

/** The team asked an applicant for a call: they can answer until it has decided. */
const isAskedForCall = ({ groups }: StoredCommunity, personId: string) =>
  groups.some((group) =>
    requestsOf(group).some(
      (request) => request.personId === personId && request.status === 'pending' && request.callRequestedAt,
    ),
  );

/** They have asked the team to write to them. */
const hasOpenRequest = (community: StoredCommunity, memberId: string) =>
  leftRequestsOf(community).some(({ personId, answered }) => personId === memberId && !answered);

/** They have paid for a report that the team has yet to write. */
const waitsForReport = (community: StoredCommunity, personId: string) =>
  reportOrdersOf(community).some(
    (order) =>
      order.personId === personId &&
      order.paidAt &&
      (order.status === 'awaiting_details' || order.status === 'in_progress'),
  );

/** A lesson of theirs has work to hand in, which goes to the direct chat. */
const hasHomework = (world: World, community: StoredCommunity, personId: string) =>
  allCourses(world).some(
    ({ course }) =>
      course.status === 'published' &&
      course.listedIn.includes(community) &&
      learnerAccess(course, personId).level === 'full' &&
      shownLessons(course).some(({ kind, practice }) => kind === 'assignment' || practice),
  );

/** The team came from a page that names them, as that of an order, a call or a cup, and has written to them by hand. */
function isSoughtOut({ memberId, messages, soughtAt }: StoredThread) {
  const aWeekAgo = new Date(Date.now() - WEEK_MS).toISOString();
  const came = soughtAt.find((at) => at > aWeekAgo);
  return (
    came !== undefined &&
    messages.some(
      ({ senderAccountId, autoReply, autoSent, createdAt }) =>
        senderAccountId !== memberId && !autoReply && !autoSent && createdAt > came,
    )
  );
}

export function canAlwaysWrite(world: World, community: StoredCommunity, thread: StoredThread) {
  const { memberId } = thread;
  return (
    isStaff(community, memberId) ||
    isAskedForCall(community, memberId) ||
    hasOpenRequest(community, memberId) ||
    waitsForReport(community, memberId) ||
    isSoughtOut(thread) ||
    hasHomework(world, community, memberId)
  );
}

/** Whether free messages come through. */
export const takesFree = (world: World, community: StoredCommunity, thread: StoredThread) =>
  dmSettingsOf(community).freeEnabled || canAlwaysWrite(world, community, thread);
