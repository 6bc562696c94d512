import type { QueryClient } from '@tanstack/react-query';

import { myCommunitiesQuery } from '@/core/queries/myCommunities';
import { myReferralQuery } from '@/core/queries/referrals';

const MINUTE = 60_000;

/** Members bring others along: their links carry their code. On a bad line a link without it is better than none. */
export async function referralCode(client: QueryClient, communityId: string) {
  try {
    const { joined } = await client.fetchQuery({ ...myCommunitiesQuery(), staleTime: MINUTE, retry: false });
    if (!joined?.some(({ id }) => id === communityId)) return null;
    const mine = { ...myReferralQuery(communityId), staleTime: Infinity, retry: false };
    return (await client.fetchQuery(mine)).link.code;
  } catch {
    return null;
  }
}
