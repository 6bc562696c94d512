import type { QueryClient } from '@tanstack/react-query';

import type { GroupMessage, SentMessage } from '@/contract/groupMessage';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { isUnclear } from '@/core/api/isUnclear';
import { sameAccount } from '@/core/cache/sessionOwner';

import { alikeIn, type PendingComment } from './commentRows';
import { commentsQuery } from './commentsQuery';

export interface CommentPlace {
  communityId: string;
  groupId: string;
  postId: string;
}

async function findStored(client: QueryClient, place: CommentPlace, { body, before }: PendingComment) {
  if (!before) return undefined;
  const query = commentsQuery(place.communityId, place.groupId, place.postId);
  const stored = await client.fetchQuery({ ...query, staleTime: 0, retry: false });
  const copy = alikeIn(stored, body).findLast((id) => !before.includes(id));
  return stored.find(({ id }) => id === copy);
}

const told = (stored: GroupMessage): SentMessage => ({ ...stored, warning: null, blockedWord: null });

/** Sends a comment, and answers it as it was stored. One that may have arrived at an earlier try is looked for first. */
export async function postComment(
  client: QueryClient,
  place: CommentPlace,
  row: PendingComment,
): Promise<SentMessage> {
  const { communityId, groupId, postId: messageId } = place;
  const { body, sentReplyToId } = row;
  const isWriterHere = sameAccount();
  try {
    const arrived = row.inDoubt && (await findStored(client, place, row));
    if (arrived) return told(arrived);
    return await answerOf(
      api.POST('/v1/communities/{communityId}/groups/{groupId}/messages/{messageId}/comments', {
        params: { path: { communityId, groupId, messageId } },
        body: {
          kind: 'text',
          body: body ?? '',
          attachments: [],
          silent: false,
          commentsEnabled: true,
          ...(sentReplyToId && { replyToId: sentReplyToId }),
        },
      }),
    );
  } catch (error) {
    const stored =
      isUnclear(error) && isWriterHere()
        ? await findStored(client, place, row).catch(() => undefined)
        : undefined;
    if (!stored) throw error;
    return told(stored);
  }
}
