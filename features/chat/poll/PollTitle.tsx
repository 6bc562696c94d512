import { useQuery } from '@tanstack/react-query';

import { useCommunity } from '@/core/communities/useCommunity';
import { useStrings } from '@/core/locale/useStrings';
import { groupsQuery } from '@/core/queries/groups';
import { ONE_COLUMN_MAX } from '@/kit/layout/windowKind';
import { SubTop } from '@/kit/top/SubTop';

interface PollTitleProps {
  communityId: string;
  groupId: string;
  onBack: () => void;
}

/** What is written here, and in which chat it will stand. */
export function PollTitle({ communityId, groupId, onBack }: PollTitleProps) {
  const { feed } = useStrings();
  const { data: community } = useCommunity(communityId);
  const group = useQuery(groupsQuery(communityId)).data?.find(({ id }) => id === groupId);
  return (
    <SubTop
      title={feed.pollTitle}
      subtitle={group && [group.name, community?.name].filter(Boolean).join(' · ')}
      line={false}
      maxWidth={ONE_COLUMN_MAX}
      onBack={onBack}
    />
  );
}
