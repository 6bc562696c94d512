/*
 * Reads the account, the communities and, for a creator, their page, and opens the form once these
 * are settled. Until then it shows a skeleton or the error of the query that holds it up.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { useStrings } from '@/core/locale/useStrings';
import { accountQuery, profileQuery } from '@/core/queries/me';
import { useOpened } from '@/core/writes/useOpened';
import { Screen } from '@/kit/page/Screen';
import { ListState } from '@/kit/states/ListState';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { useAccountTheme } from '@/kit/theme/useCommunityTheme';
import { SubTop } from '@/kit/top/SubTop';
import { goBack } from '@/shell/goBack';

import { ProfileForm } from './ProfileForm';

export function Profile() {
  useAccountTheme();
  const router = useRouter();
  const { profile: words } = useStrings();
  const account = useOpened({ ...accountQuery(), staleTime: 0 });
  const { all, query: communities } = useMyCommunities();
  const isCreator = all.some(({ role }) => role === 'creator');
  // Asked only when the communities are in and one has the role of creator. With `retry` off, one
  // failure settles it and the form can open without the page.
  const page = useQuery({
    ...profileQuery(),
    staleTime: 0,
    refetchOnMount: 'always',
    retry: false,
    enabled: isCreator && communities.isFetched,
  });
  const me = account.data;
  // The form copies its values when it mounts, so a creator waits for a fetch made since this page
  // opened, not a cached answer. A failed fetch counts too: `creator.page` is then undefined.
  if (me && communities.data && (!isCreator || page.isFetchedAfterMount))
    return (
      <ProfileForm
        key={me.id}
        me={me}
        creator={
          isCreator
            ? { page: page.isSuccess ? page.data : undefined, retry: () => void page.refetch() }
            : null
        }
      />
    );
  return (
    <Screen bar={<SubTop title={words.title} onBack={() => goBack(router, '/(app)/(tabs)/me')} />}>
      <ListState
        query={account.error ? account : communities}
        skeleton={<SkeletonList variant="row" count={4} />}
        empty={<SkeletonList variant="row" count={4} />}
      />
    </Screen>
  );
}
