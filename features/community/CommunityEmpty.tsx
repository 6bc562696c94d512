import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { NewMemberSuggestions } from '@/features/home/rows/NewMemberSuggestions';
import { TopButton } from '@/kit/buttons/TopButton';
import { ListState } from '@/kit/states/ListState';
import { TabTop } from '@/kit/top/TabTop';
import { NoCommunities } from '@/shell/tabPage/NoCommunities';
import { TabScroll } from '@/shell/tabPage/TabScroll';

/** The community tab of somebody who is in none, or whose communities could not be read. */
export function CommunityEmpty() {
  const { tabs, five } = useStrings().shell;
  const router = useWarmRouter();
  const { query } = useMyCommunities();
  const retry = () => void query.refetch();
  return (
    <TabScroll onRefresh={retry}>
      <TabTop
        title={tabs.community}
        right={
          <TopButton kitIcon="search" label={five.find} onPress={() => router.push('/(app)/discover')} />
        }
      />
      {query.data ? <NoCommunities /> : <ListState query={query} />}
      <NewMemberSuggestions title={five.suggested} />
    </TabScroll>
  );
}
