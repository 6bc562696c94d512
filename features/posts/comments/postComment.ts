import type { QueryClient } from '@tanstack/react-query';

import type { SentMessage } from '@/contract/groupMessage';
import { ApiError } from '@/core/api/ApiError';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';

import { alikeIn, type PendingComment } from './commentRows';
import { commentsQuery } from './commentsQuery';

export interface CommentPlace {
  communityId: string;
  groupId: string;
  postId: string;
}

/** A gateway that gave up, or a broken line, says nothing about whether the comment arrived. */
const isUnclear = (error: unknown) => error instanceof ApiError && [0, 502, 504].includes(error.status);

async function findStored(client: QueryClient, place: CommentPlace, { body, before }: PendingComment) {
  if (!before) return undefined;
  const query = commentsQuery(place.communityId, place.groupId, place.postId);
  const stored = await client.fetchQuery({ ...query, staleTime: 0, retry: false }).catch(() => []);
  const copy = alikeIn(stored, body).findLast((id) => !before.includes(id));
  return stored.find(({ id }) => id === copy);
}

/** Sends a comment, and answers it as it was stored. */
export async function postComment(
  client: QueryClient,
  place: CommentPlace,
  row: PendingComment,
): Promise<SentMessage> {
  const { communityId, groupId, postId: messageId } = place;
  const { body, sentReplyToId } = row;
  try {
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
    const stored = isUnclear(error) ? await findStored(client, place, row) : undefined;
    if (!stored) throw error;
    return { ...stored, warning: null, blockedWord: null };
  }
}
