/*
 * Finds a class of today that the team still has to mark. The hook narrows the community's batches
 * to those that the viewer may manage and that have seats taken, then a query walks them in order
 * and stops at the first whose latest past class is of today and unmarked.
 */
import { useQuery } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { platformTime } from '@/core/clock/platformTime';
import { mayIn } from '@/core/communities/mayIn';
import { useMine } from '@/core/communities/useMine';
import { istDayKey } from '@/core/format/dayKeys';
import { batchesKey } from '@/core/queries/batches';
import { useBatches } from '@/features/batches/batchReads';

const BATCH = '/v1/communities/{communityId}/batches/{batchId}';

async function firstUnmarked(communityId: string, batchIds: readonly string[]) {
  for (const batchId of batchIds) {
    const path = { communityId, batchId };
    const query = { when: 'past', limit: 1 } as const;
    const [last] = (await answerOf(api.GET(`${BATCH}/sessions`, { params: { path, query } }))).sessions;
    if (!last || istDayKey(last.startsAt) !== istDayKey(platformTime())) continue;
    const { sessions, rows } = await answerOf(api.GET(`${BATCH}/attendance`, { params: { path } }));
    // The marks in a row line up with the sessions by position, so the class is first found by its
    // id. A class that the attendance does not list is passed over.
    const at = sessions.findIndex(({ id }) => id === last.id);
    if (at >= 0 && !rows.some(({ marks }) => marks[at])) return { batchId, last };
  }
  return null;
}

/** For the team: a class of today whose attendance nobody has marked. */
export function useNicheNextStep(communityId: string, enabled: boolean) {
  const mine = useMine(communityId);
  const batchIds = (useBatches(communityId, enabled).data ?? [])
    .filter(({ groupId }) => mayIn(mine, 'courses.manage', groupId ?? undefined))
    .filter(({ status, seatsTaken }) => status !== 'draft' && seatsTaken > 0)
    .map(({ id }) => id);
  const { data } = useQuery({
    // Below the batches: saving marks reads them all again.
    queryKey: [...batchesKey(communityId), 'unmarked', batchIds],
    queryFn: () => firstUnmarked(communityId, batchIds),
    enabled: enabled && batchIds.length > 0,
    staleTime: 60_000,
    meta: { persist: false },
  });
  // Data cached earlier outlasts enabled turning false, so the flag is checked here too.
  return (enabled && data) || null;
}
