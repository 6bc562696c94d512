/*
 * Opens the photos screen for a work request; the key keeps local state tied to one request.
 */
import { WorkPhotosScreen } from '@/features/work/creator/WorkPhotosScreen';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function WorkPhotos() {
  const { id, requestId = '' } = useCommunityParams();
  return <WorkPhotosScreen key={requestId} communityId={id} requestId={requestId} />;
}
