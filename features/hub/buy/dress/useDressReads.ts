import { useInfiniteQuery, useQuery } from '@tanstack/react-query';

import type { NicheKey } from '@/contract/niche';
import { alertsQuery } from '@/core/queries/alertPosts';
import { dmSettingsQuery } from '@/core/queries/dmSettings';
import { seriesQuery } from '@/core/queries/tests';
import { madeToOrderQuery, workMenuQuery } from '@/core/queries/work';
import { useBatches } from '@/features/batches/batchReads';
import { listedBatches } from '@/features/batches/weeks';
import { useLiveSessions } from '@/features/live/liveReads';
import { upcomingLive } from '@/features/live/upcomingLive';
import { useProgramList } from '@/features/programs/usePrograms';
import { useTodayProgram } from '@/features/programs/useTodayProgram';
import { useNow } from '@/kit/useNow';

import { useHubKindPosts } from '../../kindPosts/useHubKindPosts';
import type { Dressing } from './Dressing';
import type { NicheDress } from './nicheDress';

/** What the rows of a dressed niche tell beyond the hub's data. Without a niche nothing is read. */
export function useDressReads(communityId: string, niche: NicheKey | null) {
  const now = useNow(300_000);
  const enabled = niche !== null;
  const id = enabled ? communityId : null;
  const { recipes, itineraries } = useHubKindPosts(communityId, {
    recipes: niche === 'cooking',
    itineraries: niche === 'travel',
  });
  const { data: series = [] } = useQuery({ ...seriesQuery(communityId), enabled, staleTime: 60_000 });
  const { data: programs = [] } = useProgramList(id);
  const today = useTodayProgram(id);
  const { data: sessions } = useLiveSessions(id);
  const { data: batches = [] } = useBatches(id);
  const { data: alerts } = useInfiniteQuery({ ...alertsQuery(communityId, 'open'), enabled });
  const { data: dm } = useQuery({ ...dmSettingsQuery(communityId), enabled });
  const { data: menu } = useQuery({ ...workMenuQuery(communityId), enabled });
  const { data: store } = useQuery({
    ...madeToOrderQuery(communityId),
    enabled: enabled && Boolean(menu?.styleCount),
  });
  return {
    now,
    recipes,
    itineraries,
    series: series.filter(({ status }) => status === 'active'),
    programs,
    today,
    live: upcomingLive(sessions, now),
    batches: listedBatches(batches, false, now),
    alerts: alerts?.pages.flatMap((page) => page.alerts) ?? [],
    askCredits: dm?.priorityEnabled ? dm.priorityCredits : null,
    styles: store?.styles ?? [],
  };
}

export interface DressGiven extends Dressing, ReturnType<typeof useDressReads> {
  dress: NicheDress;
  /** The community's cover. */
  cover: string | null;
}
