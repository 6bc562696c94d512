import { useState } from 'react';

import { useOpened } from '@/core/writes/useOpened';

import { draftOf, type OfferDraft, saveOfferQuery } from './saveOffer';

/** The offer as it is typed, begun from what the platform says after the form has opened. */
export function useOfferDraft(communityId: string, productId: string) {
  const { data, ...query } = useOpened(saveOfferQuery(communityId, productId));
  const [typed, setTyped] = useState<OfferDraft | null>(null);
  const saved = data ? draftOf(data.saveOffer) : null;
  return {
    /** For a `ListState`, while there is no draft. */
    query: { ...query, data: undefined },
    draft: typed ?? saved,
    touched: typed !== null && JSON.stringify(typed) !== JSON.stringify(saved),
    setDraft: setTyped,
  };
}
