import { useQuery } from '@tanstack/react-query';

import { ApiError } from '@/core/api/ApiError';
import { useMay } from '@/core/communities/useMay';
import { useStrings } from '@/core/locale/useStrings';
import { verificationQuery } from '@/core/queries/me';
import { showToast } from '@/kit/dialogs/showToast';

import { askToVerify } from './verifyAsk';

/** Only when it is known: otherwise forms go ahead, and the platform has the last word. */
export const useSellBlocked = () => useQuery(verificationQuery()).data?.canSell === false;

export function useSellBlockedReason() {
  const { blocked } = useStrings().canSell;
  return useSellBlocked() ? blocked : null;
}

/** Whether this is the creator of the community, and not verified yet. The team's own papers do not count. */
export const useCannotSellYet = (communityId: string) => {
  const isCreator = useMay(communityId)('creator');
  return useSellBlocked() && isCreator;
};

/**
 * Whether a form keeps its price on this phone instead of sending it. Never for the team, whose own verification
 * does not count, and never for something that is out already, which would become free. No `status`: a new thing.
 */
export function useHoldsPrice(communityId: string, status?: string | null) {
  return useCannotSellYet(communityId) && (!status || status === 'draft');
}

export const isUnverifiedError = (error: unknown) =>
  error instanceof ApiError && error.code === 'creator.unverified';

/** For something that cannot go on sale yet: asks the creator to verify, unless their papers are
 * being checked, and tells the team that the creator has to. */
export function useAskToVerify(communityId: string) {
  const isCreator = useMay(communityId)('creator');
  const isChecked = useQuery(verificationQuery()).data?.status === 'pending';
  const { canSell, forms } = useStrings();
  return (ask: { saved?: boolean; priceKept?: boolean } = {}) => {
    const why = isCreator ? canSell.beingChecked : canSell.creatorFirst;
    if (isCreator && !isChecked) askToVerify(ask);
    else if (ask.saved) showToast(forms.draftSaved, { sub: why });
    else showToast(why, { icon: 'info' });
  };
}

const verifyFirst = (saved: boolean) => askToVerify({ saved });

/** Gives the function that asks the creator to verify; it is told whether a draft was saved. */
export const useVerifyFirstAlert = () => verifyFirst;
