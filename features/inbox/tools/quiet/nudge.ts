import type { QueryClient } from '@tanstack/react-query';

import type { InboxThreadItem } from '@/contract/directMessage';
import type { AtRiskMember } from '@/contract/members';
import { editAnswer, patchWhere } from '@/core/cache/listEdits';
import { sameAccount } from '@/core/cache/sessionOwner';
import { platformTime } from '@/core/clock/platformTime';
import { fetchInboxThread } from '@/core/queries/directChats';
import { inboxListKey } from '@/core/queries/keys';
import { atRiskQuery, fetchAtRisk } from '@/core/queries/studio';
import { keyFor, sendOnce } from '@/core/writes/sendOnce';

import { postReply } from '../../thread/threadCalls';
import { openThreadWith } from '../useMessageMember';

const NUDGE_WINDOW_MS = 7 * 86_400_000;

export interface Nudge {
  membershipIds: string[];
  text: string;
  /** Those of them who were seen to have had one. */
  again: string[];
}

export interface NudgeResult {
  membershipId: string;
  threadId: string;
  created: boolean;
  body: string | null;
  at: string;
}

export const threadOf = (client: QueryClient, communityId: string, membershipId: string) =>
  client
    .getQueryData<InboxThreadItem[]>(inboxListKey(communityId))
    ?.find(({ member }) => member.membershipId === membershipId);

/** Those whom a colleague has written to since the list was read: nobody gets two nudges unasked. */
export async function nudgedMeanwhile(communityId: string, { membershipIds, again }: Nudge) {
  const members = await fetchAtRisk(communityId);
  const had = members.filter(({ nudgedAt }) => nudgedAt).map(({ membershipId }) => membershipId);
  return membershipIds.filter((id) => had.includes(id) && !again.includes(id));
}

/** One request at a time. A failure ends the run; `onSent` has by then heard of all who got the message. */
export async function sendNudges(
  client: QueryClient,
  communityId: string,
  { membershipIds, text }: Nudge,
  onSent: (result: NudgeResult) => void,
) {
  const isSamePerson = sameAccount();
  const results: NudgeResult[] = [];
  for (const membershipId of membershipIds) {
    if (!isSamePerson()) break;
    const known = threadOf(client, communityId, membershipId);
    const { threadId, created } = known
      ? { threadId: known.id, created: false }
      : await openThreadWith(communityId, membershipId);
    const clientKey = keyFor(['nudge', threadId], { text });
    const { body, createdAt } = await sendOnce(
      clientKey,
      () => postReply({ communityId, threadId }, { body: text, attachments: [], clientKey }),
      async () => (await fetchInboxThread(communityId, threadId)).messages,
    );
    const result = { membershipId, threadId, created, body, at: createdAt };
    results.push(result);
    onSent(result);
  }
  return results;
}

export function showNudged(client: QueryClient, communityId: string, { membershipIds, text }: Nudge) {
  const now = platformTime();
  const createdAt = new Date(now).toISOString();
  editAnswer(client, atRiskQuery(communityId).queryKey, (members) =>
    members.map((member) =>
      membershipIds.includes(member.membershipId) ? { ...member, nudgedAt: now } : member,
    ),
  );
  patchWhere<InboxThreadItem>(
    client,
    inboxListKey(communityId),
    ({ member }) => membershipIds.includes(member.membershipId),
    {
      lastMessage: { body: text, createdAt, fromCreator: true, kind: 'free' },
      lastMessageAt: createdAt,
      waiting: false,
    },
  );
}

/** When a member was nudged: the list says so, or the chat ends with a recent message in one of these texts. */
export function nudgedTime(
  { nudgedAt }: Pick<AtRiskMember, 'nudgedAt'>,
  last: InboxThreadItem['lastMessage'] | undefined,
  texts: string[],
  now = platformTime(),
) {
  if (nudgedAt) return new Date(nudgedAt).getTime();
  if (!last?.fromCreator || !last.body || !texts.includes(last.body)) return null;
  const sent = Date.parse(last.createdAt);
  return now - sent < NUDGE_WINDOW_MS ? sent : null;
}
