import { useQuery } from '@tanstack/react-query';

import type { NicheKey } from '@/contract/niche';
import { STARTED_AT } from '@/core/boot/firstPaint';
import { communityQuery } from '@/core/queries/community';
import { usePreset } from '@/shell/niche/usePreset';

/** What the creator chose: a kind of card, or "none". Null without a choice, and while it is not known. */
export const useHomeWidgetChoice = (communityId?: string | null) =>
  useQuery({
    ...communityQuery(communityId ?? ''),
    enabled: Boolean(communityId),
    // No event tells of a new choice, so a record from before this run is read again, however young it is.
    staleTime: ({ state }) => (state.dataUpdatedAt < STARTED_AT ? 0 : 60_000),
  }).data?.homeWidget ?? null;

/** The kind of card that a community shows: the creator's choice, else its niche's. */
export function useHomeWidget(communityId?: string | null, niche?: NicheKey | null) {
  const choice = useHomeWidgetChoice(communityId);
  const usual = usePreset(niche)?.homeWidget ?? null;
  return choice === 'none' ? null : (choice ?? usual);
}
