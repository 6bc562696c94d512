import type { HomeWidgetKind } from '@/contract/niche';
import { useIsTeam } from '@/core/communities/useIsTeam';
import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';

import { marketItem } from './sources/alertItem';
import { itemOf } from './sources/itemOf';
import type { ItemScene } from './sources/ItemScene';
import { useFound } from './sources/useFound';

/**
 * What the card of a kind shows today, and the record that it comes from. `answer`: the age of the reader's child.
 * `empty`: every source has answered, and none has anything.
 */
export function useWidgetItem(communityId: string, kind: HomeWidgetKind, answer?: string | null) {
  const router = useWarmRouter();
  const { found, loading, empty, now } = useFound(communityId, kind, answer);
  const scene: ItemScene = {
    communityId,
    kind,
    now,
    isTeam: useIsTeam(communityId),
    strings: useStrings(),
    to: (page) => () => router.push(typeof page === 'string' ? `/community/${communityId}/${page}` : page),
  };
  const withoutSource = empty && kind === 'market_status' ? marketItem(scene) : null;
  return { item: found ? itemOf(found, scene) : withoutSource, loading, empty, found, scene };
}
