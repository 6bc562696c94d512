import { PageLoad } from '@/kit/states/PageLoad';
import { SkeletonDetail } from '@/kit/states/SkeletonDetail';
import { LoadFailed } from '@/shell/LoadFailed';
import { usePaneBack } from '@/shell/usePaneBack';

import { GroupFrame } from './GroupFrame';
import type { GroupPage } from './useGroupPage';

/** A page whose group is on its way, could not be read, or is not there. */
export function NoGroup({ page, title }: { page: GroupPage; title: string }) {
  const { groups, communityId, communityName } = page;
  const back = usePaneBack();
  // A saved list may be older than the group.
  const isMissing = groups.isSuccess && !groups.isFetching;
  return (
    <GroupFrame title={title} sub={communityName}>
      {isMissing ? (
        <LoadFailed missing onBack={back} />
      ) : (
        <PageLoad
          query={{ ...groups, data: undefined }}
          communityId={communityId}
          communityName={communityName || null}
          skeleton={<SkeletonDetail cover={false} />}
        />
      )}
    </GroupFrame>
  );
}
