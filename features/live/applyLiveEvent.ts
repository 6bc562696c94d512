import type { QueryClient } from '@tanstack/react-query';

import type { LiveComment, LiveSession } from '@/contract/live';
import type { RealtimeEvent } from '@/contract/realtimeEvent';
import { editAnswer } from '@/core/cache/listEdits';
import { batchesKey } from '@/core/queries/batches';
import { liveCommentsQuery, liveListQuery, liveSessionQuery } from '@/core/queries/live';

/** The answer to one's own comment and the news of it come in any order. */
export const addLiveComment = (client: QueryClient, sessionId: string, comment: LiveComment) =>
  editAnswer(client, liveCommentsQuery(sessionId).queryKey, (all) => {
    const known = all.find(({ id }) => id === comment.id);
    if (!known) return [...all, comment];
    return comment.mine && !known.mine ? all.map((each) => (each === known ? comment : each)) : all;
  });

export const dropLiveComment = (client: QueryClient, sessionId: string, commentId: string) =>
  editAnswer(client, liveCommentsQuery(sessionId).queryKey, (all) =>
    all.filter(({ id }) => id !== commentId),
  );

/** Keeps an open session up to date with what is said in it, and with its start and end. */
export function applyLiveEvent(
  client: QueryClient,
  session: Pick<LiveSession, 'id' | 'communityId' | 'partOf'>,
  event: RealtimeEvent,
) {
  if (event.type === 'live.comment') addLiveComment(client, session.id, event.comment);
  if (event.type === 'live.comment.hidden') dropLiveComment(client, session.id, event.commentId);
  if (event.type !== 'live.state') return;
  const { queryKey } = liveSessionQuery(session.id);
  // What was kept of it has an address of its own.
  if (event.state.status === 'ended')
    editAnswer(client, queryKey, (one) => ({ ...one, ...event.state, playbackUrl: null }));
  // A start brings the film's address, which is each viewer's own.
  void client.invalidateQueries({ queryKey, exact: true });
  void client.invalidateQueries({ queryKey: liveListQuery(session.communityId).queryKey });
  // Its page, to which everybody goes back, leads to the next class once this one has ended.
  if (session.partOf === 'class')
    void client.invalidateQueries({ queryKey: batchesKey(session.communityId) });
}
