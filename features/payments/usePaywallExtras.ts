import { useQuery } from '@tanstack/react-query';

import type { Group } from '@/contract/group';
import type { NicheKey } from '@/contract/niche';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { SEBI_RULE } from '@/core/posts/postKinds';
import { complianceNoticesQuery } from '@/core/queries/compliance';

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
  // Not from the creator's public page: many have none.
  const { data: registration } = useQuery({
    ...complianceNoticesQuery(communityId ?? ''),
    enabled: isTrading && !!communityId,
    select: ({ notices }) => notices.find(({ rule }) => rule === SEBI_RULE)?.params.number,
  });
  const inside = group?.settings.inside?.filter((line) => line.trim() !== '') ?? [];
  const lastPostOn = isTrading ? paywall.lastSetup : community.paySheet.lastPost;
  return {
    inside: inside.length > 0 ? inside : null,
    lastPost: group?.lastMessageAt ? lastPostOn(shortDate(group.lastMessageAt)) : null,
    disclosure: isTrading ? paywall.marketRisk(registration) : null,
  };
}
