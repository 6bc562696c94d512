import type { Event } from '@/contract/event';
import type { NicheKey } from '@/contract/niche';
import type { HubPlaceKey } from '@/shell/niche/HubPlaceKey';

import type { HubData } from '../HubData';
import type { HubPlace } from '../hubPlaces';
import type { DedicatedTile } from './useDedicatedTiles';

/** Who looks at the hub, and what its niche makes of the places. */
export interface HubView {
  creator: boolean;
  niche: NicheKey | null;
  /** The niche lists the place among its own. */
  features: (place: HubPlaceKey) => boolean;
  /** The niche lists the place, or makes things for it. */
  has: (place: HubPlaceKey) => boolean;
}

/** Learners of a language meet in a class or a workshop; a show or a trip is no reason for the place. */
const isForLearners = ({ kind }: Event) => kind === 'online' || kind === 'workshop' || kind === 'meetup';

export function showsPlace(
  { key, empty }: Pick<HubPlace, 'key' | 'empty'>,
  { upcoming, eventsFailed }: Pick<HubData, 'upcoming' | 'eventsFailed'>,
  { creator, niche, features, has }: HubView,
) {
  if (key === 'events' && !creator && niche === 'languages') return upcoming.some(isForLearners);
  if (!empty || (key === 'events' && eventsFailed) || features(key)) return true;
  return creator && (key !== 'one' || has('one'));
}

export function showsTile(
  { key, count, show }: Pick<DedicatedTile, 'key' | 'count' | 'show'>,
  view: HubView,
) {
  const isFilled = (count ?? 0) > 0;
  if (view.creator) return (show ?? true) && (isFilled || count === null || view.has(key));
  return (show ?? isFilled) || view.features(key);
}
