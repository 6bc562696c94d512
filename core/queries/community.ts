import { queryOptions } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';

import { communityKey } from './keys';

export const fetchCommunity = (communityId: string) =>
  answerOf(api.GET('/v1/communities/{communityId}', { params: { path: { communityId } } }));

export const communityQuery = (communityId: string) =>
  queryOptions({ queryKey: communityKey(communityId), queryFn: () => fetchCommunity(communityId) });
