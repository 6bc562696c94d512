/*
 * Explains a closed team page in one of three ways: the list of communities could not be read, the
 * person is on the team but lacks this right, or the page is for the team only. The last two offer
 * the way home, the first a retry.
 */
import { StyleSheet } from 'react-native';

import { mayIn } from '@/core/communities/mayIn';
import type { MyCommunity } from '@/core/communities/MyCommunity';
import type { useMyCommunities } from '@/core/communities/useMyCommunities';
import { useStrings } from '@/core/locale/useStrings';
import { ONE_COLUMN_MAX } from '@/kit/layout/windowKind';
import { Screen } from '@/kit/page/Screen';
import { EmptyState } from '@/kit/states/EmptyState';
import { NoRight } from '@/kit/states/NoRight';
import { ReadFailed } from '@/kit/states/ReadFailed';
import { SubTop } from '@/kit/top/SubTop';

import { goToTab } from '../goToTab';
import { PLACE_HREF } from '../tabs/tabRoutes';
import type { usePaneBack } from '../usePaneBack';

interface NotForYouProps {
  /**
   * Undefined when no community was found; the top bar then has no title.
   */
  mine: MyCommunity | undefined;
  query: ReturnType<typeof useMyCommunities>['query'];
  onBack: ReturnType<typeof usePaneBack>;
}

/** In place of a team's page: why this person does not see it. */
export function NotForYou({ mine, query, onBack }: NotForYouProps) {
  const { shell } = useStrings();
  const leave = { action: shell.edge.goHome, onAction: () => goToTab(PLACE_HREF.index) };
  // Missing data is checked first, because without the list mayIn has nothing to judge by and a
  // failed read would look like a refusal.
  return (
    <Screen
      style={styles.body}
      bar={<SubTop title={mine?.name} line={false} maxWidth={ONE_COLUMN_MAX} onBack={onBack} />}
    >
      {!query.data ? (
        <ReadFailed error={query.error} onRetry={query.refetch} />
      ) : mayIn(mine, 'team') ? (
        <NoRight {...leave} />
      ) : (
        <EmptyState kitIcon="lock" title={shell.tabPages.teamOnly} {...leave} />
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({ body: { paddingTop: 12 } });
