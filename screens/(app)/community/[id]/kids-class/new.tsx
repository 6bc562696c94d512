/*
 * Starts a new kids class. The community name falls back to an empty string while its query has no
 * data.
 */
import { useCommunity } from '@/core/communities/useCommunity';
import { NewKidsClass } from '@/features/batches/manage/NewKidsClass';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function NewKidsClassPage() {
  const { id } = useCommunityParams();
  return <NewKidsClass communityId={id} communityName={useCommunity(id).data?.name ?? ''} />;
}
