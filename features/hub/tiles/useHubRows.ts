import type { NicheKey } from '@/contract/niche';
import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { type HubPlaceKey, hubTileOf } from '@/shell/niche/HubPlaceKey';
import { useNicheHas, useNicheHubLabels, useNicheHubOrder } from '@/shell/niche/nicheHub';
import { useNichePresets } from '@/shell/niche/usePreset';
import { toHref } from '@/shell/toHref';

import type { MarkedPlace } from '../cards/placeLooks';
import type { HubData } from '../HubData';
import { type HubPlace, hubPlaces } from '../hubPlaces';
import { composeKindHref } from '../kindPosts/kindPostHref';
import { type KindPlace, useHubKindPosts } from '../kindPosts/useHubKindPosts';
import { openSection } from '../openSection';
import { useHubAdd } from '../useHubNav';
import { showsPlace, showsTile } from './hubRowRules';
import { type DedicatedTile, useDedicatedTiles } from './useDedicatedTiles';

export interface HubRow {
  key: MarkedPlace;
  kind: MarkedPlace;
  label: string;
  line: string;
  /** It has nothing yet. */
  muted: boolean;
  /** The creator is invited to fill it. */
  adds: boolean;
  count?: number;
  a11y: string;
  onPress: () => void;
}

/** Here members choose among several kinds of calls, on a page of their own. */
const CALLS_NICHES: ReadonlySet<NicheKey | null> = new Set([
  'careers',
  'business',
  'coding_skills',
  'gaming',
  'languages',
]);

const KIND_PLACES = ['recipes', 'itineraries'] as const;

/** The places of a community that this person is shown, in the niche's order and under its names. */
export function useHubRows(communityId: string, niche: NicheKey | null, data: HubData): HubRow[] {
  const { creator } = data;
  const router = useWarmRouter();
  const strings = useStrings();
  const { hub } = strings;
  const { byNiche, settled } = useNichePresets();
  const hubOrder = (niche && byNiche[niche]?.hubOrder) || [];
  const callsName = useNicheHubLabels(niche)('one');
  const add = useHubAdd(communityId, callsName);
  const features = (place: HubPlaceKey) => hubOrder.some((key) => hubTileOf(key) === place);
  const has = useNicheHas(niche);
  const tiles = useDedicatedTiles(communityId, creator, niche);
  const { recipes, itineraries } = useHubKindPosts(communityId, {
    recipes: features('recipes'),
    itineraries: features('itineraries'),
  });
  // Behind all hooks: only then the compiler keeps the rows that are chosen by it.
  const view = { creator, niche, features, has };

  const go = (page: string) => router.push(toHref(`/community/${communityId}/${page}`));

  function openPlace({ key, empty }: HubPlace) {
    if (key === 'events' && hubOrder.includes('camps')) return go('events?kind=camp');
    // A list that could not be read may well be full.
    const hasNone = empty && !data.failures[key];
    // Where a language is taught without calls, people practise together.
    if (key === 'one' && !creator && CALLS_NICHES.has(niche))
      return go(niche === 'languages' && hasNone ? 'sessions' : 'calls');
    return creator && hasNone ? add[key]() : openSection(communityId, key);
  }

  const row = (
    key: MarkedPlace,
    label: string,
    line: string,
    muted: boolean,
    onPress: () => void,
  ): HubRow => ({
    key,
    kind: key,
    label,
    line,
    muted,
    adds: muted && creator,
    a11y: `${label}, ${line}`,
    onPress,
  });

  function placeRow(place: HubPlace) {
    const { key, empty } = place;
    const label = key === 'one' && !creator ? hub.tiles.oneMember : place.label;
    const failed = empty && data.failures[key] !== null;
    return row(key, label, failed ? hub.state.failed : place.line, empty && !failed, () => openPlace(place));
  }

  const tileRow = ({ key, label, count, line, onPress }: DedicatedTile): HubRow => ({
    ...row(key, label, count === 0 ? hub.state.none : line, count === 0, onPress),
    ...(count ? { count } : null),
  });

  function kindPostRow(key: KindPlace) {
    const { length: count } = key === 'recipes' ? recipes : itineraries;
    const words = hub.kindPosts[key];
    const onPress = () => (creator && count === 0 ? router.push(composeKindHref(communityId, key)) : go(key));
    return tileRow({ key, label: words.title, count, line: words.count(count), onPress });
  }

  const places = hubPlaces(data, strings).filter((place) => showsPlace(place, data, view));
  const others = settled
    ? [
        ...tiles.filter((tile) => showsTile(tile, view)).map(tileRow),
        ...KIND_PLACES.filter(features).map(kindPostRow),
      ]
    : [];
  return useNicheHubOrder([...places.map(placeRow), ...others], niche);
}
