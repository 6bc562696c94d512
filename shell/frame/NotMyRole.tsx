import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { useStrings } from '@/core/locale/useStrings';
import { EmptyState } from '@/kit/states/EmptyState';
import { SkeletonList } from '@/kit/states/SkeletonList';

/** For somebody of the team whom the creator has not given this tool. */
export function NotMyRole() {
  const words = useStrings().groupSettings;
  // Until the list of communities is there, nobody knows what they may do.
  const { isLoading } = useMyCommunities().query;
  if (isLoading) return <SkeletonList variant="row" count={4} />;
  return <EmptyState kitIcon="lock" title={words.notMyRole} body={words.notMyRoleBody} />;
}
