import type { QueryClient } from '@tanstack/react-query';

import { withTimeout } from '@/core/launch/withTimeout';
import { myCommunitiesQuery } from '@/core/queries/myCommunities';
import { myReferralQuery } from '@/core/queries/referrals';

const MINUTE = 60_000;
const LONGEST_WAIT_MS = 4000;

/** Null when it takes long or fails: a share window opens without it. */
export const inTime = <T>(work: Promise<T>) => withTimeout(work, LONGEST_WAIT_MS).catch(() => null);

async function readCode(client: QueryClient, communityId: string) {
  const { joined } = await client.fetchQuery({ ...myCommunitiesQuery(), staleTime: MINUTE, retry: false });
  if (!joined?.some(({ id }) => id === communityId)) return null;
  const mine = { ...myReferralQuery(communityId), staleTime: Infinity, retry: false };
  return (await client.fetchQuery(mine)).link.code;
}

/** Members bring others along: their links carry their code. On a bad line a link without it is better than none. */
export const referralCode = (client: QueryClient, communityId: string) =>
  inTime(readCode(client, communityId));
