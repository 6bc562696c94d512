import { skipToken, useQuery } from '@tanstack/react-query';

import type { NicheKey } from '@/contract/niche';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useAuth } from '@/core/session/useAuth';

import { entryRoute } from '../links/entryRoute';

/** The community that a person came to join. */
export interface LinkedCommunity {
  name: string;
  niche: NicheKey | null;
  creator: string;
  members: number;
}

async function readCommunity(code: string | undefined, handle: string | undefined): Promise<LinkedCommunity> {
  if (code) {
    const invite = await answerOf(api.GET('/v1/join/{code}', { params: { path: { code } } }));
    const { name, niche, memberCount } = invite.community;
    return { name, niche, members: memberCount, creator: invite.creator.displayName };
  }
  const params = { path: { handle: handle! } };
  const page = await answerOf(api.GET('/v1/communities/handle/{handle}', { params }));
  return { name: page.name, niche: page.niche, members: page.memberCount, creator: page.creator.displayName };
}

export function useLinkedCommunity(): LinkedCommunity | undefined {
  const pending = useAuth((auth) => auth.pendingJoinCode);
  const entry = entryRoute() ?? '';
  const code = pending ?? /^\/join\/([^/?]+)/.exec(entry)?.[1];
  const handle = code ? undefined : /^\/(?:community|discover)\/([^/?]+)/.exec(entry)?.[1];
  return useQuery({
    queryKey: ['public', 'linked-community', code, handle],
    queryFn: code || handle ? () => readCommunity(code, handle) : skipToken,
    retry: false,
    staleTime: 600_000,
  }).data;
}
