import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { communityIdOf } from '@/core/communities/useCurrent';
import { mayIn } from '@/core/communities/mayIn';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { useStrings } from '@/core/locale/useStrings';
import { ONE_COLUMN_MAX } from '@/kit/layout/windowKind';
import { Screen } from '@/kit/page/Screen';
import { EmptyState } from '@/kit/states/EmptyState';
import { NoRight } from '@/kit/states/NoRight';
import { ReadFailed } from '@/kit/states/ReadFailed';
import { SubTop } from '@/kit/top/SubTop';

import { goToTab } from '../goToTab';
import { rightsAt } from '../paths/isStaffOnlyRoute';
import { mayOpen } from '../paths/mayOpen';
import { exactly, toolPathOf } from '../paths/pathForms';
import { SubPageSkeleton } from '../skeletons/SubPageSkeleton';
import { PLACE_HREF } from '../tabs/tabRoutes';
import { usePaneBack } from '../usePaneBack';

interface TeamOnlyProps {
  /** The page's own address: another page may lie over it. */
  path: string;
  children: ReactNode;
}

/** These say in their own words whom they are for, or lead others on. */
const speakForThemselves = exactly(`/earnings /earnings/account /reports /settings
  /programs/new /programs/checkins /programs/checkins/ /programs/checkins/[x] /checkins-review`);

/** Shows each page to those who may use it. What a person may do in another community does not count. */
export function TeamOnly({ path, children }: TeamOnlyProps) {
  const id = communityIdOf(path);
  const asks = id && rightsAt(path).length > 0 && !speakForThemselves.test(toolPathOf(path));
  return asks ? (
    <Guarded communityId={id} path={path}>
      {children}
    </Guarded>
  ) : (
    children
  );
}

function Guarded({ communityId, path, children }: TeamOnlyProps & { communityId: string }) {
  const { shell } = useStrings();
  const { all, query } = useMyCommunities();
  const back = usePaneBack();
  const mine = all.find(({ id }) => id === communityId);
  if (mayOpen(mine, path)) return children;
  // A community that was just made is on its way into the list.
  if (!mine && (query.isFetching || (query.isPending && !query.isPaused)))
    return <SubPageSkeleton onBack={back} />;
  const leave = { action: shell.edge.goHome, onAction: () => goToTab(PLACE_HREF.index) };
  return (
    <Screen
      style={styles.body}
      bar={<SubTop title={mine?.name} line={false} maxWidth={ONE_COLUMN_MAX} onBack={back} />}
    >
      {!query.data ? (
        <ReadFailed error={query.error} onRetry={query.refetch} />
      ) : mayIn(mine, 'team') ? (
        <NoRight {...leave} />
      ) : (
        <EmptyState
          kitIcon="lock"
          title={shell.tabPages.teamOnly}
          body={shell.tabPages.teamOnlyBody}
          {...leave}
        />
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({ body: { paddingTop: 12 } });
