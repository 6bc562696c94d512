import { useQuery } from '@tanstack/react-query';

import { ApiError } from '@/core/api/ApiError';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { useStrings } from '@/core/locale/useStrings';
import { verificationQuery } from '@/core/queries/me';

import { askToVerify } from './verifyAsk';

/** Only when it is known: otherwise forms go ahead, and the platform has the last word. */
export const useSellBlocked = () => useQuery(verificationQuery()).data?.canSell === false;

export function useSellBlockedReason() {
  const { blocked } = useStrings().canSell;
  return useSellBlocked() ? blocked : null;
}

/**
 * Whether a form keeps its price on this phone instead of sending it. Never for the team, whose own verification
 * does not count, and never for something that is out already, which would become free. No `status`: a new thing.
 */
export function useHoldsPrice(communityId: string, status?: string | null) {
  const role = useMyCommunities().all.find(({ id }) => id === communityId)?.role;
  return useSellBlocked() && role === 'creator' && (!status || status === 'draft');
}

export const isUnverifiedError = (error: unknown) =>
  error instanceof ApiError && error.code === 'creator.unverified';

const verifyFirst = (saved: boolean) => askToVerify({ saved });

/** Gives the function that asks the creator to verify; it is told whether a draft was saved. */
export const useVerifyFirstAlert = () => verifyFirst;
