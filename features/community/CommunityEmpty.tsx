import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { NewMemberSuggestions } from '@/features/home/rows/NewMemberSuggestions';
import { TopButton } from '@/kit/buttons/TopButton';
import { ReadFailed } from '@/kit/states/ReadFailed';
import { TabTop } from '@/kit/top/TabTop';
import { NoCommunities } from '@/shell/tabPage/NoCommunities';
import { TabScroll } from '@/shell/tabPage/TabScroll';

/** The community tab of somebody who is in none, or whose communities could not be read. */
export function CommunityEmpty() {
  const { tabs, five } = useStrings().shell;
  const router = useWarmRouter();
  const { data, error, refetch } = useMyCommunities().query;
  const retry = () => void refetch();
  return (
    <TabScroll onRefresh={retry}>
      <TabTop
        title={tabs.community}
        right={
          <TopButton kitIcon="search" label={five.find} onPress={() => router.push('/(app)/discover')} />
        }
      />
      {error && !data ? <ReadFailed error={error} onRetry={retry} /> : <NoCommunities />}
      <NewMemberSuggestions title={five.suggested} />
    </TabScroll>
  );
}
