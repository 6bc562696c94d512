/*
 * Decides what the studio tab shows. A moderator, or somebody who runs no community, is redirected
 * once the list is settled; a picked community with a content manager's role opens
 * ContentManagerTab, and the rest goes to ManageHome with the communities that the person runs.
 */
import { Redirect } from 'expo-router';

import { useCommunity } from '@/core/communities/useCommunity';
import { useMyCommunities, useShellRole } from '@/core/communities/useMyCommunities';
import { useRunCommunities } from '@/core/communities/useRunCommunities';
import { FirstPaint } from '@/core/paint/FirstPaint';
import { publicAssetUrl } from '@/media/publicAssetUrl';
import { ManageSkeleton } from '@/shell/skeletons/ManageSkeleton';

import { ContentManagerTab } from './home/ContentManagerTab';
import { ManageHome } from './home/ManageHome';
import type { StudioWish } from './useToolTarget';

/** The studio, for whoever runs a community. Others are led to the tab that is theirs. */
export function ManageTab(wish: StudioWish) {
  const { query } = useMyCommunities();
  const { run, picked } = useRunCommunities();
  const role = useShellRole();
  const managed = picked?.teamRole === 'content_manager' ? picked : null;
  // Called without an id too, since a hook may not be skipped; its answer only adds the creator's
  // name and picture.
  const { data: community } = useCommunity(managed?.id);
  // A saved list may be older than the community that somebody has just opened.
  const isKnown = query.data !== undefined && !query.isFetching;
  // Asked before the empty list below, so that a moderator who runs nothing lands on moderation
  // and not on the profile tab.
  if (isKnown && role === 'moderator') return <Redirect href="/(app)/(tabs)/moderation" />;
  if (isKnown && run.length === 0) return <Redirect href="/(app)/(tabs)/me" />;
  return (
    <FirstPaint name="manage" skeleton={<ManageSkeleton />}>
      {managed ? (
        <ContentManagerTab
          {...wish}
          community={managed}
          creatorName={community?.creatorName ?? community?.creatorHandle ?? managed.name}
          creatorAvatar={publicAssetUrl(community?.creatorAvatarKey)}
        />
      ) : (
        <ManageHome {...wish} communities={run} />
      )}
    </FirstPaint>
  );
}
