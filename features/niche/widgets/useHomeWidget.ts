import type { NicheKey } from '@/contract/niche';
import { useCommunity } from '@/core/communities/useCommunity';
import { usePreset } from '@/shell/niche/usePreset';

/** What the creator chose: a kind of card, or "none". Null without a choice, and while it is not known. */
export const useHomeWidgetChoice = (communityId?: string | null) =>
  useCommunity(communityId).data?.homeWidget ?? null;

/** The kind of card that a community shows: the creator's choice, else its niche's. */
export function useHomeWidget(communityId?: string | null, niche?: NicheKey | null) {
  const choice = useHomeWidgetChoice(communityId);
  const usual = usePreset(niche)?.homeWidget ?? null;
  return choice === 'none' ? null : (choice ?? usual);
}
