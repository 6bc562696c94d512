import { type QueryClient, skipToken, useQuery, useQueryClient } from '@tanstack/react-query';

import type { HueKey } from '@/contract/hue';
import type { PublicCommunityPage } from '@/contract/join';
import type { NicheKey } from '@/contract/niche';
import { useAuth } from '@/core/session/useAuth';

import { publicCommunityKey, publicCommunityQuery } from '../community/publicCommunity';
import { inviteQuery } from '../join/inviteQuery';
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
  /** It came by its own link, and not by an invite. */
  handle?: string;
  /** Its creator knows by their numbers who has paid elsewhere. */
  knowsNumbers?: boolean;
}

type Shown = 'name' | 'niche' | 'memberCount' | 'memberCountHidden' | 'avatarKey' | 'theme' | 'soldOutside';

function told(
  community: Pick<PublicCommunityPage, Shown>,
  creator: { displayName: string },
): LinkedCommunity {
  const { name, niche, memberCount, memberCountHidden, avatarKey, theme, soldOutside } = community;
  const members = memberCountHidden ? null : memberCount;
  return { name, niche, members, avatarKey, theme, creator: creator.displayName, knowsNumbers: soldOutside };
}

const FRESH_MS = 600_000;

/** Each read of an invite counts as somebody who opened it: its own page has just read this one. */
async function readInvite(client: QueryClient, code: string): Promise<LinkedCommunity | null> {
  const { preview } = await client.fetchQuery({ ...inviteQuery(code, undefined), staleTime: FRESH_MS });
  if (!preview) return null;
  const community = told(preview.community, preview.creator);
  return { ...community, knowsNumbers: community.knowsNumbers || preview.forImport };
}

async function readCommunity(client: QueryClient, handle: string): Promise<LinkedCommunity> {
  const page = await client.fetchQuery({ ...publicCommunityQuery(handle), staleTime: FRESH_MS });
  return told(page, page.creator);
}

export function useLinkedCommunity(): LinkedCommunity | undefined {
  const client = useQueryClient();
  const pending = useAuth((auth) => auth.pendingJoinCode);
  const entry = entryRoute() ?? '';
  const code = pending ?? /^\/join\/([^/?]+)/.exec(entry)?.[1];
  const handle = code ? undefined : communityHandleIn(entry);
  const read = useQuery({
    queryKey: ['public', 'linked-community', code, handle],
    queryFn:
      code || handle ? () => (code ? readInvite(client, code) : readCommunity(client, handle!)) : skipToken,
    // Its short link has just read it: the page begins with it.
    initialData: () => {
      const page = handle ? client.getQueryData(publicCommunityKey(handle)) : undefined;
      return page && told(page, page.creator);
    },
    retry: false,
    staleTime: FRESH_MS,
  });
  return read.data ? { ...read.data, handle } : undefined;
}
