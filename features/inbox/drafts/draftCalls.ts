/*
 * Holds the calls for reply drafts and suggestions, and sorts what can go wrong with a draft into
 * a few kinds the screens can act on.
 */
import { queryOptions } from '@tanstack/react-query';

import type { DraftAsk } from '@/contract/replyDrafts';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { ApiError } from '@/core/api/ApiError';
import { inboxKey } from '@/core/queries/keys';

import { THREAD, type ThreadPath } from '../thread/threadCalls';

/**
 * A false fresh becomes undefined, which JSON leaves out of the body.
 */
export const askDraft = (path: ThreadPath, { tone, language, fresh }: DraftAsk) =>
  answerOf(
    api.POST(`${THREAD}/draft`, { params: { path }, body: { tone, language, fresh: fresh || undefined } }),
  );

/** AI writes "___" where a price belongs. */
export const hasBlank = (text: string) => text.includes('___');

/** They fit the member's newest message. */
export const suggestionsQuery = (path: ThreadPath, messageId: string | undefined) =>
  queryOptions({
    queryKey: [...inboxKey(path.communityId), 'suggestions', path.threadId, messageId],
    // The message id is part of the key but isn't sent: a newer message makes a new key, and so a
    // new request.
    queryFn: () => answerOf(api.GET(`${THREAD}/suggestions`, { params: { path } })),
  });

export interface AiLimit {
  used: number;
  allowance: number;
  resetsAt: string;
}

export type DraftTrouble =
  | { kind: 'limit'; limit: AiLimit }
  | { kind: 'failed' }
  | { kind: 'pro' }
  | { kind: 'other'; error: Error };

/**
 * Anything that isn't an ApiError, or has a code not named here, keeps its error under 'other' so
 * that it can still be put into words. The limit's details are read field by field: used '3'
 * becomes 3, a missing number becomes 0 and a resetsAt that isn't a string becomes ''.
 */
export function troubleOf(error: Error): DraftTrouble {
  if (!(error instanceof ApiError)) return { kind: 'other', error };
  if (error.code === 'plan.pro_required') return { kind: 'pro' };
  if (error.code === 'drafts.unavailable' || error.code === 'ai.paused') return { kind: 'failed' };
  if (error.code !== 'ai.limit_reached') return { kind: 'other', error };
  const { used, allowance, resetsAt } = error.detail;
  return {
    kind: 'limit',
    limit: {
      used: Number(used) || 0,
      allowance: Number(allowance) || 0,
      resetsAt: typeof resetsAt === 'string' ? resetsAt : '',
    },
  };
}
