import type { QueryClient } from '@tanstack/react-query';

import type { LiveComment, LiveSession, NewLive } from '@/contract/live';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { fetchCourse } from '@/core/queries/courses';
import { liveCommentsQuery } from '@/core/queries/live';
import { tempMessageId } from '@/core/realtime/tempMessageId';
import { keyFor, sendOnce } from '@/core/writes/sendOnce';

/** When to start; without a time the session starts at once. */
export const createLive = (communityId: string, live: NewLive) =>
  answerOf(
    api.POST('/v1/communities/{communityId}/live', {
      params: { path: { communityId } },
      body: { ...live, clientKey: tempMessageId() },
    }),
  );

/** Where a film goes that was promised to a course: one that is made for films has no part yet. */
export async function partForFilm(communityId: string, courseId: string, chosenId: string) {
  const { title, modules } = await fetchCourse(courseId);
  const part =
    modules.find(({ id }) => id === chosenId) ??
    modules[0] ??
    (await answerOf(
      api.POST('/v1/communities/{communityId}/courses/{courseId}/modules', {
        params: { path: { communityId, courseId } },
        body: { title },
      }),
    ));
  return part.id;
}

const at = ({ communityId, id: sessionId }: LiveSession) => ({
  params: { path: { communityId, sessionId } },
});

export const startLive = (session: LiveSession) =>
  answerOf(api.POST('/v1/communities/{communityId}/live/{sessionId}/start', at(session)));

export const endLive = (session: LiveSession) =>
  answerOf(api.POST('/v1/communities/{communityId}/live/{sessionId}/end', at(session)));

export const hideLiveComment = ({ communityId, id: sessionId }: LiveSession, commentId: string) =>
  answerOf(
    api.POST('/v1/communities/{communityId}/live/{sessionId}/comments/{commentId}/hide', {
      params: { path: { communityId, sessionId, commentId } },
    }),
  );

const readComments = (client: QueryClient, sessionId: string) =>
  client.fetchQuery({ ...liveCommentsQuery(sessionId), staleTime: 0, retry: false });

export function sendLiveComment(
  client: QueryClient,
  sessionId: string,
  body: { body: string; clientKey: string },
): Promise<LiveComment> {
  return sendOnce(
    body.clientKey,
    () => answerOf(api.POST('/v1/live/{sessionId}/comments', { params: { path: { sessionId } }, body })),
    () => readComments(client, sessionId),
  );
}

/** A tip stands among what is said, and goes out under a key like all of it: nobody pays twice. */
export function sendTip(client: QueryClient, sessionId: string, credits: number, words: string) {
  const tip = { credits, ...(words.trim() && { message: words.trim() }) };
  const body = { ...tip, clientKey: keyFor(['tips', sessionId], tip) };
  return sendOnce(
    body.clientKey,
    () => answerOf(api.POST('/v1/live/{sessionId}/tips', { params: { path: { sessionId } }, body })),
    () => readComments(client, sessionId),
  );
}
