import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { communityIdOf } from '@/core/communities/useCurrent';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { useStrings } from '@/core/locale/useStrings';
import { EmptyState } from '@/kit/states/EmptyState';
import { ReadFailed } from '@/kit/states/ReadFailed';

import { goToTab } from '../goToTab';
import { isStaffOnlyRoute } from '../paths/isStaffOnlyRoute';
import { exactly, toolPathOf } from '../paths/pathForms';
import { SubPageSkeleton } from '../skeletons/SubPageSkeleton';
import { PLACE_HREF } from '../tabs/tabRoutes';

interface TeamOnlyProps {
  /** The page's own address: another page may lie over it. */
  path: string;
  children: ReactNode;
}

/** These pages lead members on by themselves. */
const leadsOn = exactly('/programs/new /programs/checkins /programs/checkins/ /checkins-review');

/** Shows a community's tools to its team alone. Being on another community's team does not count. */
export function TeamOnly({ path, children }: TeamOnlyProps) {
  const id = communityIdOf(path);
  return id && isStaffOnlyRoute(path) && !leadsOn.test(toolPathOf(path)) ? (
    <TeamPage communityId={id}>{children}</TeamPage>
  ) : (
    children
  );
}

/** The same gate for a single page whose address is not among the team's. */
export function TeamPage({ communityId, children }: { communityId: string; children: ReactNode }) {
  const { shell } = useStrings();
  const { all, query } = useMyCommunities();
  const role = all.find((community) => community.id === communityId)?.role;
  if (role === 'creator' || role === 'moderator') return children;
  if (query.isPending) return <SubPageSkeleton />;
  return (
    <View style={styles.middle}>
      {query.data ? (
        <EmptyState
          bare
          kitIcon="lock"
          title={shell.tabPages.teamOnly}
          body={shell.tabPages.teamOnlyBody}
          action={shell.edge.goHome}
          onAction={() => goToTab(PLACE_HREF.index)}
        />
      ) : (
        <ReadFailed bare error={query.error} onRetry={query.refetch} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
});
