/*
 * Builds up to two rows that lead to staff work, one for managing and one for moderating, each
 * with the sum of what waits there. Today's figures come from one query per community and are
 * matched to the communities by position.
 */
import { useQueries } from '@tanstack/react-query';

import type { MyCommunity } from '@/core/communities/MyCommunity';
import { useCurrentCommunity } from '@/core/communities/useCurrentCommunity';
import { useMyCommunities, useShellRole } from '@/core/communities/useMyCommunities';
import { useStrings } from '@/core/locale/useStrings';
import { todayInsightsQuery } from '@/core/queries/studio';
import { Hair } from '@/kit/rows/Hair';
import { goToTab } from '@/shell/goToTab';
import { TopRow } from '@/shell/tabPage/TopRow';
import { PLACE_HREF } from '@/shell/tabs/tabRoutes';

import { toDoIn } from '../toDo';

/** The way to the work of somebody who runs communities or helps to, with how much waits there; null for others. */
export function useStaffRow() {
  const { five } = useStrings().shell;
  const role = useShellRole();
  const staffed = useMyCommunities().all.filter((community) => community.role !== 'member');
  // The order must stay that of `staffed`, since today[at] is read as belonging to staffed[at]. As
  // a hook it also has to run before the early return.
  const today = useQueries({ queries: staffed.map(({ id }) => todayInsightsQuery(id)) });
  if (role === 'member' || staffed.length === 0) return null;
  // Walks `staffed` rather than the list it is given, to keep the index in step with `today`. With
  // A, B and C staffed and A and C given, it adds the work at 0 and 2, and 0 for B.
  const countOf = (communities: readonly MyCommunity[]) =>
    staffed.reduce(
      (sum, community, at) =>
        sum + (communities.includes(community) ? toDoIn(community, today[at]?.data) : 0),
      0,
    );
  // Who runs one community may only moderate another: each kind of work has its page.
  const moderated = staffed.filter(({ teamRole }) => teamRole === 'moderator');
  // Whatever is not moderated, so the lists cannot overlap and no community is counted in both
  // rows.
  const managed = staffed.filter((community) => !moderated.includes(community));
  const [first] = moderated;
  return (
    <>
      {managed.length > 0 ? (
        <TopRow
          icon="manage"
          title={five.manage}
          meta={five.manageMeta(managed.length)}
          count={countOf(managed)}
          onPress={() => goToTab(PLACE_HREF.studio)}
        />
      ) : null}
      {managed.length > 0 && first ? <Hair inset={62} /> : null}
      {first ? (
        <TopRow
          icon="shield"
          title={five.moderation}
          meta={five.moderationMeta}
          count={countOf(moderated)}
          onPress={() => {
            // Read at the press, not while drawing. A current community that the person moderates
            // is kept; otherwise the first moderated one is set before the tab opens.
            const { id, set } = useCurrentCommunity.getState();
            if (!moderated.some((community) => community.id === id)) set(first.id);
            goToTab(PLACE_HREF.moderation);
          }}
        />
      ) : null}
    </>
  );
}
