import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useState } from 'react';

import type { GroupMessage } from '@/contract/groupMessage';
import { repeatAfterReads } from '@/core/cache/lateReads';
import { commentsKey } from '@/core/queries/keys';
import { myReportsQuery } from '@/core/queries/reports';
import { applyCommentEvent } from '@/core/realtime/applyCommentEvent';
import { channels } from '@/core/realtime/channels';
import { useFallbackPoll } from '@/core/realtime/polling';
import { tellsOfChat } from '@/core/realtime/readAlerts';
import { useAlertsSeen } from '@/core/realtime/useAlertsSeen';
import { useChannel } from '@/core/realtime/useChannel';
import { useReadOnJoin } from '@/core/realtime/useReadOnJoin';
import { useAuth } from '@/core/session/useAuth';
import { feedActions } from '../actions/feedActions';
import { showToast } from '@/kit/dialogs/showToast';

import { REACTIONS } from '../reactions/REACTIONS';
import { threadComments } from '../threadComments';
import { repliesAtTop, withPending } from './commentRows';
import { COMMENTS_AT_FIRST, commentsQuery } from './commentsQuery';
import type { CommentPlace } from './postComment';
import { useSendComment } from './useSendComment';

export const HEART = REACTIONS[0]!.emoji;

export interface CommentThreadInput extends CommentPlace {
  communityName: string;
  myAlias: string;
  myMembershipId: string | null;
  isStaff: boolean;
  /** My own comments carry the name of my account. */
  showsRealNames: boolean;
  /** The comment that a link leads to: they are read as far back as it stands. */
  focusId?: string | null;
}

/** The comments of a post in the order in which they are drawn, and what people do with them. */
export function useCommentThread(input: CommentThreadInput) {
  const { communityId, groupId, postId, communityName, myAlias, myMembershipId, isStaff, focusId } = input;
  const client = useQueryClient();
  const ownName = useAuth(({ session }) => session?.account.displayName ?? null);
  const [limit, setLimit] = useState(COMMENTS_AT_FIRST);
  const query = useQuery({
    ...commentsQuery(communityId, groupId, postId, limit),
    refetchInterval: useFallbackPoll(),
  });
  const key = commentsKey(postId);
  const { data: reported = [] } = useQuery({ ...myReportsQuery(), staleTime: 60_000 });
  const isShown = ({ id }: GroupMessage) => !reported.some(({ targetId }) => targetId === id);

  useChannel(channels.group(groupId), (event) => {
    const apply = () => applyCommentEvent(client, postId, event, myMembershipId);
    // Reactions add up: once more would count them twice.
    if (apply() && event.type !== 'reaction.changed') repeatAfterReads(client.getQueryCache(), key, apply);
  });

  useReadOnJoin(channels.group(groupId), query.isFetching, () => void query.refetch());

  // Saved comments may lack the very one that the bell tells of.
  const page = `/groups/${groupId}/post/${postId}`;
  useAlertsSeen(tellsOfChat(page), query.isSuccess && query.isFetchedAfterMount);

  const { pending, note, send, retry, drop } = useSendComment(
    { communityId, groupId, postId },
    {
      membershipId: myMembershipId,
      alias: myAlias,
      displayName: input.showsRealNames ? ownName : null,
      isStaff,
      staffRole: null,
      communityName,
    },
  );
  const tell = (error: Error) => showToast(error, { icon: 'alert', tone: 'failed' });
  const hasEarlier = (query.data?.length ?? 0) >= limit;
  async function readEarlier() {
    const more = 2 * limit;
    // A read that is under way would bring no more than the last one.
    await client.cancelQueries({ queryKey: key });
    await client
      .fetchQuery(commentsQuery(communityId, groupId, postId, more))
      .then(() => setLimit(more), tell);
  }
  const isThere = !focusId || query.data?.some(({ id }) => id === focusId);
  const seekFrom = query.isFetchedAfterMount && hasEarlier && !isThere ? limit : null;
  const seek = useEffectEvent(readEarlier);
  useEffect(() => {
    if (seekFrom) void seek();
  }, [seekFrom]);
  const { react, change } = feedActions(client, communityId, groupId, tell, key);

  return {
    query,
    comments: threadComments(repliesAtTop(withPending((query.data ?? []).filter(isShown), pending))),
    hasEarlier,
    readEarlier,
    note,
    send,
    retry,
    drop,
    like: ({ id, emoji = HEART }: { id: string; emoji?: string }) => void react(id, emoji),
    /** Answers whether it was kept. */
    edit: ({ id, body }: { id: string; body: string }) => change(id, { body: body.trim() }),
  };
}

export type CommentThread = ReturnType<typeof useCommentThread>;
