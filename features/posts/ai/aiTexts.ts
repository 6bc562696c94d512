/*
 * Wraps the AI writing endpoints in one function each, so callers pass plain values and do not
 * build paths or bodies. Each call goes through answerOf, which stands between the typed client
 * and the caller. Nothing is cached or retried here.
 */
import type { AiDescribeRequest, PolishMode } from '@/contract/ai';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';

/**
 * Meant to be spread beside a body. It fills the community id alone, so routes with a second id in
 * their path write out their params themselves.
 */
const of = (communityId: string) => ({ params: { path: { communityId } } });

/** Describes a thing for sale from its facts. */
export const aiDescribe = (communityId: string, body: AiDescribeRequest) =>
  answerOf(api.POST('/v1/communities/{communityId}/ai/describe', { ...of(communityId), body }));

export const aiPolish = (communityId: string, text: string, mode: PolishMode) =>
  answerOf(api.POST('/v1/communities/{communityId}/ai/polish', { ...of(communityId), body: { text, mode } }));

/** Writes the day for all twelve signs. */
export const aiHoroscope = (communityId: string, notes: string) =>
  answerOf(api.POST('/v1/communities/{communityId}/ai/horoscope', { ...of(communityId), body: { notes } }));

/**
 * The message is named by its id and its text is not sent along.
 */
export const aiTranslate = (communityId: string, messageId: string, to: 'en' | 'hi') =>
  answerOf(
    api.POST('/v1/communities/{communityId}/messages/{messageId}/translate', {
      params: { path: { communityId, messageId } },
      body: { to },
    }),
  );

/** Sums up what a group said since I was there. */
export const aiCatchUp = (communityId: string, groupId: string) =>
  answerOf(
    api.POST('/v1/communities/{communityId}/groups/{groupId}/catch-up', {
      params: { path: { communityId, groupId } },
    }),
  );
