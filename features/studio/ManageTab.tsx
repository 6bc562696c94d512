import { Redirect } from 'expo-router';

import { useMyCommunities, useShellRole } from '@/core/communities/useMyCommunities';
import { useRunCommunities } from '@/core/communities/useRunCommunities';
import { FirstPaint } from '@/core/paint/FirstPaint';
import { ManageSkeleton } from '@/shell/skeletons/ManageSkeleton';

import { ManageHome } from './home/ManageHome';
import type { StudioWish } from './useToolTarget';

/** The studio, for whoever runs a community. Others are led to the tab that is theirs. */
export function ManageTab(wish: StudioWish) {
  const { query } = useMyCommunities();
  const { run } = useRunCommunities();
  const role = useShellRole();
  if (role === 'moderator') return <Redirect href="/(app)/(tabs)/moderation" />;
  if (query.isSuccess && run.length === 0) return <Redirect href="/(app)/(tabs)/me" />;
  return (
    <FirstPaint name="manage" skeleton={<ManageSkeleton />}>
      <ManageHome {...wish} communities={run} />
    </FirstPaint>
  );
}
