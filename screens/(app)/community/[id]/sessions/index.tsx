/*
 * Shows a community's sessions in its theme. While the community is still loading, its name is
 * empty and the theme hook receives undefined.
 */
import { useCommunity } from '@/core/communities/useCommunity';
import { SessionsPage } from '@/features/sessions/SessionsPage';
import { useCommunityTheme } from '@/kit/theme/useCommunityTheme';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function Sessions() {
  const { id } = useCommunityParams();
  const { data: community } = useCommunity(id);
  useCommunityTheme(community);
  return <SessionsPage communityId={id} communityName={community?.name ?? ''} />;
}
