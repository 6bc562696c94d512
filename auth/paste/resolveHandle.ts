/*
 * Asks the server whether a code still works and whom a handle belongs to. Both functions take a
 * 404 as a plain no and throw on other failures, so a caller can tell "there is none" from "it
 * could not be asked".
 */
import type { QueryClient } from '@tanstack/react-query';

import { api } from '@/core/api/api';
import { toApiError } from '@/core/api/toApiError';

import { publicCommunityKey } from '../community/publicCommunity';

export interface HandleMatch {
  kind: 'community' | 'creator';
  handle: string;
}

/** Whether an invite still works. */
export async function isLiveCode(code: string) {
  const { data, error, response } = await api.GET('/v1/join/{code}', { params: { path: { code } } });
  if (data) return true;
  if (response.status === 404) return false;
  throw toApiError(response.status, error);
}

/** Whose handle it is: a community's, else a creator's. With `client`, the community's page needs no second read. */
export async function resolveHandle(handle: string, client?: QueryClient): Promise<HandleMatch | null> {
  const params = { path: { handle } };
  // Communities are asked first and the creator only after their 404, so a handle known to both
  // leads to the community.
  const community = await api.GET('/v1/communities/handle/{handle}', { params });
  if (community.data) {
    // The entry is kept under the handle that was asked for, in lower case, even if the answer
    // spells it differently.
    client?.setQueryData(publicCommunityKey(handle.toLowerCase()), community.data);
    return { kind: 'community', handle: community.data.handle };
  }
  if (community.response.status !== 404) throw toApiError(community.response.status, community.error);
  const creator = await api.GET('/v1/public/creators/{handle}', { params });
  if (creator.data) return { kind: 'creator', handle: creator.data.handle || handle };
  if (creator.response.status !== 404) throw toApiError(creator.response.status, creator.error);
  return null;
}
