import { useLoadedPart } from '@/core/boot/useLoadedPart';

import { useQuickSignIn } from './useQuickSignIn';

const load = () => import('./QuickSignInOffer');

/** Stands beside the signed-in screens. The offer itself comes with a sign-in that may lead to it. */
export function QuickSignInOfferHost() {
  const offered = useQuickSignIn(({ offerFor }) => offerFor !== null);
  const part = useLoadedPart(offered, load);
  return part && <part.QuickSignInOffer />;
}
