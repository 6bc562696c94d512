import { useStrings } from '@/core/locale/useStrings';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { SkeletonDetail } from '@/kit/states/SkeletonDetail';

import type { GroupPage } from '@/features/community/groups/useGroupPage';

/** In place of a group's page while the community's list does not hold the group. */
export function NoGroup({ groups }: Pick<GroupPage, 'groups'>) {
  const { common } = useStrings();
  return (
    <ListState
      // Even a list of a moment ago may be older than the group.
      query={groups.isFetching ? { ...groups, data: undefined } : groups}
      skeleton={<SkeletonDetail cover={false} rows={4} />}
      empty={<EmptyState kitIcon="search" title={common.notFoundTitle} body={common.notFoundBody} />}
    />
  );
}
