import { giveawaysOf } from '../giveaways/storedGiveaways';
import { requestsOf } from '../groups/joinRequests';
import { leftRequestsOf } from '../learning/consults/leftRequests';
import { reportOrdersOf } from '../learning/consults/storedConsults';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { StoredThread } from '../world/StoredThread';
import { dmSettingsOf } from './dmThreads';

const WEEK_MS = 7 * 86_400_000;

/** The team asked an applicant for a call: they can answer until it has decided. */
const isAskedForCall = ({ groups }: StoredCommunity, personId: string) =>
  groups.some((group) =>
    requestsOf(group).some(
      (request) => request.personId === personId && request.status === 'pending' && request.callRequestedAt,
    ),
  );

/** They have paid for a report that the team has yet to write. */
export const waitsForReport = (community: StoredCommunity, personId: string) =>
  reportOrdersOf(community).some(
    (order) =>
      order.personId === personId &&
      order.paidAt &&
      (order.status === 'awaiting_details' || order.status === 'in_progress'),
  );

const aWeekAgo = () => new Date(Date.now() - WEEK_MS).toISOString();

/** Somebody of the team has written to them by hand in the last week. */
function wasWrittenTo({ memberId, messages }: StoredThread, since = aWeekAgo()) {
  return messages.some(
    ({ senderAccountId, autoReply, autoSent, createdAt }) =>
      senderAccountId !== memberId && !autoReply && !autoSent && createdAt > since,
  );
}

/** Winners are promised that the team writes to them: then they can say where their prize goes. */
const isAskedAboutPrize = (community: StoredCommunity, thread: StoredThread) =>
  giveawaysOf(community).some(({ winnerIds }) => winnerIds.includes(thread.memberId)) && wasWrittenTo(thread);

/** The team came from another page to write to them, as about an order, a call or a cup. */
const isSoughtOut = (thread: StoredThread) =>
  thread.soughtAt.some((at) => at > aWeekAgo() && wasWrittenTo(thread, at));

/** The team has asked them something: they can answer, whatever its settings say. */
export const isAsked = (community: StoredCommunity, thread: StoredThread) =>
  isAskedForCall(community, thread.memberId) || isAskedAboutPrize(community, thread) || isSoughtOut(thread);

/** What they asked the team for is still talked about. */
function isTalkedAbout(community: StoredCommunity, thread: StoredThread) {
  const { memberId } = thread;
  const since = aWeekAgo();
  const asked = leftRequestsOf(community).filter(({ personId }) => personId === memberId);
  if (asked.some(({ answered, createdAt }) => !answered || createdAt > since)) return true;
  return (asked.length > 0 || waitsForReport(community, memberId)) && wasWrittenTo(thread);
}

/** Whether free messages come through. With the switch off, only from people who are in the middle of something. */
export const takesFree = (community: StoredCommunity, thread: StoredThread) =>
  dmSettingsOf(community).freeEnabled || isAsked(community, thread) || isTalkedAbout(community, thread);
