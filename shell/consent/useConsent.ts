import { useQuery, useQueryClient } from '@tanstack/react-query';

import type { ConsentDocument, ConsentState } from '@/contract/consent';
import { acceptDocuments, askLater, consentsKey, consentsQuery } from '@/core/queries/consents';
import { myCommunitiesQuery } from '@/core/queries/myCommunities';
import { useMutation } from '@/core/writes/useMutation';

import { consentAsk, CREATOR_AGREEMENT, dueDocuments } from './consentDocuments';

/** What the signed-in person is asked to accept now, if anything, and how they answer. */
export function useConsent() {
  const client = useQueryClient();
  const { data: state, dataUpdatedAt } = useQuery(consentsQuery());
  const mayConcernCreators = state?.due.some(({ key }) => key === CREATOR_AGREEMENT) ?? false;
  const { data: mine } = useQuery({ ...myCommunitiesQuery(), enabled: mayConcernCreators });

  const take = (next: ConsentState) => client.setQueryData(consentsKey, next);
  const accept = useMutation({
    mutationFn: (documents: ConsentDocument[]) => acceptDocuments(documents, 'reaccept'),
    onSuccess: take,
  });
  const later = useMutation({ mutationFn: askLater, onSuccess: take });

  const documents = state ? dueDocuments(state, !!mine?.running?.length) : [];
  return { state, documents, ask: state ? consentAsk(state, documents, dataUpdatedAt) : null, accept, later };
}
