import { useQuery } from '@tanstack/react-query';

import { publicCreatorQuery } from '@/auth/community/publicCommunity';
import type { Group } from '@/contract/group';
import type { NicheKey } from '@/contract/niche';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { communityQuery } from '@/core/queries/community';

export interface PaywallExtras {
  /** What the group's members get. */
  inside: string[] | null;
  lastPost: string | null;
  /** Only in communities about trading and finance. */
  disclosure: string | null;
}

/** The lines that stand beside a paid group's price. */
export function usePaywallExtras(
  communityId: string | null | undefined,
  niche: NicheKey | null | undefined,
  group: Pick<Group, 'settings' | 'lastMessageAt'> | null | undefined,
): PaywallExtras {
  const { paywall, community } = useStrings();
  const isTrading = niche === 'trading_finance';
  const detail = useQuery({ ...communityQuery(communityId ?? ''), enabled: isTrading && !!communityId });
  const handle = (isTrading && detail.data?.creatorHandle) || undefined;
  const creator = useQuery({ ...publicCreatorQuery(handle), staleTime: 300_000 });
  const inside = group?.settings.inside?.filter((line) => line.trim() !== '') ?? [];
  const lastPostOn = isTrading ? paywall.lastSetup : community.paySheet.lastPost;
  return {
    inside: inside.length > 0 ? inside : null,
    lastPost: group?.lastMessageAt ? lastPostOn(shortDate(group.lastMessageAt)) : null,
    disclosure: isTrading ? paywall.marketRisk(creator.data?.sebiRegistrationNo ?? null) : null,
  };
}
