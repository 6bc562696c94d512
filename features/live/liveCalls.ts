import type { QueryClient } from '@tanstack/react-query';

import type { LiveComment, LiveSession, NewLive } from '@/contract/live';
import type { CreditEntry } from '@/contract/purchases';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { isUnclear } from '@/core/api/isUnclear';
import { sendOnce } from '@/core/writes/sendOnce';
import { liveCommentsQuery } from '@/core/queries/live';
import { createOnce } from '@/features/selling/createOnce';

/** When to start; without a time the session starts at once. */
export const createLive = (communityId: string, body: NewLive) =>
  answerOf(api.POST('/v1/communities/{communityId}/live', { params: { path: { communityId } }, body }));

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

export function sendLiveComment(
  client: QueryClient,
  sessionId: string,
  body: { body: string; clientKey: string },
): Promise<LiveComment> {
  return sendOnce(
    body.clientKey,
    () => answerOf(api.POST('/v1/live/{sessionId}/comments', { params: { path: { sessionId } }, body })),
    () => client.fetchQuery({ ...liveCommentsQuery(sessionId), staleTime: 0, retry: false }),
  );
}

type Spent = Pick<CreditEntry, 'id' | 'credits'> & Partial<CreditEntry>;

const newestSpent = async (): Promise<Spent[]> =>
  (await answerOf(api.GET('/v1/me/credits/history', { params: { query: { limit: 20 } } }))).entries;

/**
 * Sends tips for one session and says how many credits went. A tip whose answer was lost is looked for in the wallet's
 * history, at once and before the next one: nobody pays twice.
 */
export function tipSender({ id: sessionId, title }: Pick<LiveSession, 'id' | 'title'>) {
  let once = createOnce(newestSpent);
  return async ({ credits, message }: { credits: number; message: string }) => {
    const words = message.trim();
    const params = { path: { sessionId } };
    const body = { credits, ...(words && { message: words }) };
    const tip = {
      create: async (): Promise<Spent> => {
        const { id } = await answerOf(api.POST('/v1/live/{sessionId}/tips', { params, body }));
        return { id, credits: -credits };
      },
      isIt: (entry: Spent) =>
        entry.topic === 'tip' && entry.credits === -credits && entry.description === title,
      change: async (entry: Spent) => entry,
    };
    const spent = await once(tip).catch((error: unknown) => {
      if (!isUnclear(error)) throw error;
      return once({ ...tip, create: () => Promise.reject(error) });
    });
    once = createOnce(newestSpent);
    return -spent.credits;
  };
}
