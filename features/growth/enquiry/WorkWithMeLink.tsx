/*
 * Turns the handle in a public address into a community id and opens the enquiry form for it. The
 * handle is tried as a creator first and as a community second. Until an id is found, `ListState`
 * stands in for the form and gets the query together with the view for an empty result.
 */
import { queryOptions, useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import { fetchPublicCommunity, publicCreatorQuery } from '@/auth/community/publicCommunity';
import { queryClient } from '@/core/cache/queryClient';
import { useStrings } from '@/core/locale/useStrings';
import { Screen } from '@/kit/page/Screen';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { isMissing } from '@/shell/LoadFailed';

import { BrandEnquiryForm } from './BrandEnquiryForm';

/** The community that an address for brands stands for: a creator's leads to their first one. */
const communityOfQuery = (handle: string) =>
  queryOptions({
    queryKey: ['public', 'work-with-me', handle],
    queryFn: async () => {
      // A creator without communities ends the search with null; the second lookup runs only when
      // no such creator exists.
      try {
        const { communities } = await queryClient.fetchQuery(publicCreatorQuery(handle));
        return communities[0]?.id ?? null;
      } catch (error) {
        // Other failures, such as a lost connection, are thrown on, so they don't pass for an
        // unknown handle.
        if (!isMissing(error)) throw error;
      }
      try {
        return (await fetchPublicCommunity(handle)).id;
      } catch (error) {
        // Null is a finished answer, "nobody here", and not an error of the query.
        if (isMissing(error)) return null;
        throw error;
      }
    },
  });

/** What `/{handle}/work-with-me` opens. */
export function WorkWithMeLink({ handle }: { handle: string }) {
  const router = useRouter();
  const words = useStrings().growth.enquiry;
  const query = useQuery(communityOfQuery(handle.replace(/^@/, '').toLowerCase()));
  if (query.data)
    return (
      <BrandEnquiryForm
        communityId={query.data}
        onBack={router.canGoBack() ? () => router.back() : undefined}
      />
    );
  return (
    <Screen style={{ paddingTop: 80 }}>
      <ListState
        query={query}
        empty={<EmptyState kitIcon="briefcase" title={words.nobody} body={words.nobodyBody} />}
      />
    </Screen>
  );
}
