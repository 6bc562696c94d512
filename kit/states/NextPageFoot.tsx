import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { isUnreached } from '@/core/api/isUnreached';
import { useStrings } from '@/core/locale/useStrings';

import { useTheme } from '../theme/useTheme';
import { SectionFailed } from './SectionFailed';

/** What the result of an endless query has. */
interface PagedQuery {
  error: unknown;
  hasNextPage: boolean;
  isFetchingNextPage: boolean;
  isFetchNextPageError: boolean;
  fetchNextPage: () => unknown;
}

/** For a list's `onEndReached`. After a failure the foot asks: scrolling would try again and again. */
export function loadNextPage(query: PagedQuery) {
  if (query.hasNextPage && !query.isFetchingNextPage && !query.isFetchNextPageError)
    void query.fetchNextPage();
}

/** The end of an endless list: its next page is on the way, or has failed. */
export function NextPageFoot({ query }: { query: PagedQuery }) {
  const { c } = useTheme();
  const { offline, common } = useStrings();
  if (query.isFetchingNextPage) return <ActivityIndicator color={c.primary} style={styles.foot} />;
  if (!query.isFetchNextPageError) return null;
  return (
    <View style={styles.foot}>
      <SectionFailed
        title={isUnreached(query.error) ? offline.cantReach : offline.couldntLoadMore}
        retry={common.retry}
        onRetry={() => void query.fetchNextPage()}
      />
    </View>
  );
}

const styles = StyleSheet.create({ foot: { paddingVertical: 12 } });
