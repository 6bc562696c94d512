import { useStrings } from '@/core/locale/useStrings';
import { EmptyState } from '@/kit/states/EmptyState';
import { type ListQuery, ListState } from '@/kit/states/ListState';
import { SkeletonDetail } from '@/kit/states/SkeletonDetail';

/** In place of a group's page while the community's list does not hold the group. */
export function NoGroup({ groups }: { groups: ListQuery }) {
  const { common } = useStrings();
  return (
    <ListState
      query={groups}
      skeleton={<SkeletonDetail cover={false} rows={4} />}
      empty={<EmptyState kitIcon="search" title={common.notFoundTitle} body={common.notFoundBody} />}
    />
  );
}
