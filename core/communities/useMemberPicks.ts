import { useQuery } from '@tanstack/react-query';

import { memberPicksQuery } from '@/core/queries/memberPicks';

/** What the creator recommends, in one group or in all. */
export const useMemberPicks = (communityId: string, groupId?: string, enabled = true) =>
  useQuery({ ...memberPicksQuery(communityId, groupId), enabled });
