import { useQueries } from '@tanstack/react-query';

import { useMyCommunities, useShellRole } from '@/core/communities/useMyCommunities';
import { useStrings } from '@/core/locale/useStrings';
import { todayInsightsQuery } from '@/core/queries/studio';
import { goToTab } from '@/shell/goToTab';
import { TopRow } from '@/shell/tabPage/TopRow';
import { PLACE_HREF } from '@/shell/tabs/tabRoutes';

import { toDoIn } from '../toDo';

/** The way to the work of somebody who runs communities or helps to, with how much waits there; null for others. */
export function useStaffRow() {
  const { five } = useStrings().shell;
  const role = useShellRole();
  const staffed = useMyCommunities().all.filter((community) => community.role !== 'member');
  const today = useQueries({ queries: staffed.map(({ id }) => todayInsightsQuery(id)) });
  if (role === 'member' || staffed.length === 0) return null;
  const count = staffed.reduce((sum, community, at) => sum + toDoIn(community, today[at]?.data), 0);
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
      meta={five.manageMeta}
      count={count}
      onPress={() => goToTab(PLACE_HREF.studio)}
    />
  );
}
