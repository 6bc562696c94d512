import { useQuery } from '@tanstack/react-query';

import type { MemberPickList } from '@/contract/picks';
import { platformTime } from '@/core/clock/platformTime';
import { memberPicksQuery } from '@/core/queries/memberPicks';

/** A deal that is over stays for those alone who wait for its price. */
const withoutOver = (list: MemberPickList): MemberPickList => ({
  ...list,
  deals: list.deals.filter(
    ({ id, dealEndsAt }) =>
      !dealEndsAt || Date.parse(dealEndsAt) > platformTime() || list.alertPickIds.includes(id),
  ),
});

/** What the creator recommends, in one group or in all. */
export const useMemberPicks = (communityId: string, groupId?: string, enabled = true) =>
  useQuery({ ...memberPicksQuery(communityId, groupId), enabled, select: withoutOver });
