import { useRouter } from 'expo-router';

import type { NicheKey } from '@/contract/niche';

import { hubTileOf } from '../niche/HubPlaceKey';
import { usePreset } from '../niche/usePreset';
import { inCommunity } from './createKinds';
import { nicheNewTarget } from './createTargets';

/** The places whose plain form stands at their own address with "/new". */
type Place = 'courses' | 'batches' | 'programs' | 'tests' | 'tasks' | 'tournaments' | 'alerts' | 'live';

/** Opens the form for something new in a place: the niche's own, where it has one. */
export function useNicheNew(communityId: string, niche: NicheKey | null | undefined, place: Place) {
  const router = useRouter();
  const target = nicheNewTarget(usePreset(niche), hubTileOf(place));
  return () =>
    router.push({
      pathname: target?.to ?? `${inCommunity}/${place}/new`,
      params: { id: communityId, ...target?.params },
    });
}
