import { skipToken, useQuery } from '@tanstack/react-query';

import type { HueKey } from '@/contract/hue';
import type { InvitePreview } from '@/contract/join';
import type { NicheKey } from '@/contract/niche';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useAuth } from '@/core/session/useAuth';

import { communityHandleIn } from '../links/communityHandleIn';
import { entryRoute } from '../links/entryRoute';

/** The community that a person came to join. */
export interface LinkedCommunity {
  name: string;
  niche: NicheKey | null;
  creator: string;
  /** Null where the creator keeps it to themself. */
  members: number | null;
  avatarKey: string | null;
  theme: HueKey | null;
}

function told({ community, creator }: Pick<InvitePreview, 'community' | 'creator'>): LinkedCommunity {
  const { name, niche, memberCount, memberCountHidden, avatarKey, theme } = community;
  const members = memberCountHidden ? null : memberCount;
  return { name, niche, members, avatarKey, theme, creator: creator.displayName };
}

async function readCommunity(code: string | undefined, handle: string | undefined): Promise<LinkedCommunity> {
  if (code) return told(await answerOf(api.GET('/v1/join/{code}', { params: { path: { code } } })));
  const params = { path: { handle: handle! } };
  const page = await answerOf(api.GET('/v1/communities/handle/{handle}', { params }));
  return told({ community: page, creator: page.creator });
}

export function useLinkedCommunity(): LinkedCommunity | undefined {
  const pending = useAuth((auth) => auth.pendingJoinCode);
  const entry = entryRoute() ?? '';
  const code = pending ?? /^\/join\/([^/?]+)/.exec(entry)?.[1];
  const handle = code ? undefined : communityHandleIn(entry);
  return useQuery({
    queryKey: ['public', 'linked-community', code, handle],
    queryFn: code || handle ? () => readCommunity(code, handle) : skipToken,
    retry: false,
    staleTime: 600_000,
  }).data;
}
