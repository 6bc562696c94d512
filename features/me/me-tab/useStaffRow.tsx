import { useQueries } from '@tanstack/react-query';

import { useMyCommunities, useShellRole } from '@/core/communities/useMyCommunities';
import { useStrings } from '@/core/locale/useStrings';
import { todayInsightsQuery } from '@/core/queries/studio';
import { goToTab } from '@/shell/goToTab';
import { TopRow } from '@/shell/tabPage/TopRow';
import { PLACE_HREF } from '@/shell/tabs/tabRoutes';

/** The way to the work of somebody who helps to run communities, with how much waits there; null for others. */
export function useStaffRow() {
  const { five } = useStrings().shell;
  const role = useShellRole();
  const staffed = useMyCommunities().all.filter((community) => community.role !== 'member');
  const helps = role !== 'member' && role !== 'creator';
  const today = useQueries({
    queries: helps ? staffed.map(({ id }) => todayInsightsQuery(id)) : [],
  });
  if (role === 'member' || staffed.length === 0) return null;
  const count = today.reduce(
    (sum, { data }) => sum + (data ? data.pendingJoinRequests + data.heldForReview : 0),
    0,
  );
  return role === 'moderator' ? (
    <TopRow
      icon="shield"
      title={five.moderation}
      meta={five.moderationMeta}
      count={count}
      onPress={() => goToTab(PLACE_HREF.moderation)}
    />
  ) : (
    <TopRow
      icon="manage"
      title={five.manage}
      meta={five.manageMeta(staffed.length)}
      count={count}
      onPress={() => goToTab(PLACE_HREF.studio)}
    />
  );
}
