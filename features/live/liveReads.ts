import { useQuery } from '@tanstack/react-query';

import { liveCommentsQuery, liveSessionQuery, liveListQuery } from '@/core/queries/live';

type Id = string | null | undefined;

export const useLiveSessions = (communityId: Id) =>
  useQuery({ ...liveListQuery(communityId ?? ''), enabled: Boolean(communityId) });

export const useLiveSession = (sessionId: Id) =>
  useQuery({ ...liveSessionQuery(sessionId ?? ''), enabled: Boolean(sessionId), refetchInterval: 20_000 });

export const useLiveComments = (sessionId: Id) =>
  useQuery({ ...liveCommentsQuery(sessionId ?? ''), enabled: Boolean(sessionId) });
