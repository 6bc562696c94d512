/*
 * Shows a community's work inbox, keyed by community so that switching remounts it.
 */
import { WorkInboxScreen } from '@/features/work/creator/WorkInboxScreen';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function WorkInbox() {
  const { id } = useCommunityParams();
  return <WorkInboxScreen key={id} communityId={id} />;
}
