import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { draftOf, type OfferDraft, saveOfferQuery } from './saveOffer';

/** The offer as it is typed, begun from what the platform says after the form has opened. */
export function useOfferDraft(communityId: string, productId: string) {
  const query = useQuery({ ...saveOfferQuery(communityId, productId), refetchOnMount: 'always' });
  const [typed, setTyped] = useState<OfferDraft | null>(null);
  const isRead = query.isFetchedAfterMount && !query.error;
  const saved = query.data && isRead ? draftOf(query.data.saveOffer) : null;
  return {
    /** For a `ListState`, while there is no draft. */
    query: { data: undefined, error: query.isFetching ? null : query.error, refetch: query.refetch },
    draft: typed ?? saved,
    touched: typed !== null && JSON.stringify(typed) !== JSON.stringify(saved),
    setDraft: setTyped,
  };
}
