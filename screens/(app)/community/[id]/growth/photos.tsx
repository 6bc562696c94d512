/*
 * Shows member photos for a community, passing along a group id if the link has one.
 */
import { MemberPhotosView } from '@/features/growth/community/photos/MemberPhotosView';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function MemberPhotos() {
  const { id, groupId } = useCommunityParams();
  return <MemberPhotosView communityId={id} groupId={groupId} />;
}
