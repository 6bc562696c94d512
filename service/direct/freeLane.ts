import { requestsOf } from '../groups/joinRequests';
import { leftRequestsOf } from '../learning/consults/leftRequests';
import { reportOrdersOf } from '../learning/consults/storedConsults';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { StoredThread } from '../world/StoredThread';
import { dmSettingsOf } from './dmThreads';

const WEEK_MS = 7 * 86_400_000;

/** The team asked an applicant for a call: whatever the settings say, they can answer until it has decided. */
export const isAskedForCall = ({ groups }: StoredCommunity, personId: string) =>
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

/** What they asked the team for is still talked about. */
function isTalkedAbout(community: StoredCommunity, { memberId, messages }: StoredThread) {
  const since = new Date(Date.now() - WEEK_MS).toISOString();
  const asked = leftRequestsOf(community).filter(({ personId }) => personId === memberId);
  if (asked.some(({ answered, createdAt }) => !answered || createdAt > since)) return true;
  return (
    (asked.length > 0 || waitsForReport(community, memberId)) &&
    messages.some(
      ({ senderAccountId, autoReply, autoSent, createdAt }) =>
        senderAccountId !== memberId && !autoReply && !autoSent && createdAt > since,
    )
  );
}

/** Whether free messages come through. With the switch off, only from people who are in the middle of something. */
export const takesFree = (community: StoredCommunity, thread: StoredThread) =>
  dmSettingsOf(community).freeEnabled ||
  isAskedForCall(community, thread.memberId) ||
  isTalkedAbout(community, thread);
