import type { NicheKey } from '@/contract/niche';
import { useCurrent } from '@/core/communities/useCurrent';
import { useStrings } from '@/core/locale/useStrings';

import { PLACE_CREATE_KINDS } from './CreateKind';
import { type HubPlaceKey, hubTileOf } from './HubPlaceKey';
import type { NichePreset } from './NichePreset';
import { usePreset } from './usePreset';

type Niche = NicheKey | null | undefined;

interface HubTile {
  key: HubPlaceKey;
  label: string;
  /** The spoken label. */
  a11y?: string;
}

const UNRANKED = 99;

/** The first key of a place ranks and names it. */
function placesOf(preset: NichePreset | undefined) {
  const places = new Map<HubPlaceKey, { rank: number; name?: string }>();
  for (const key of preset?.hubOrder ?? []) {
    const place = hubTileOf(key);
    if (!place || places.has(place)) continue;
    places.set(place, {
      rank: places.size,
      name: key === 'certificates' ? undefined : preset?.hubLabels?.[key],
    });
  }
  return places;
}

/** Gives the niche's own name for a place, or null. */
export function useNicheHubLabels(niche: Niche) {
  const tileNames: Partial<Record<NicheKey, Partial<Record<HubPlaceKey, string>>>> =
    useStrings().niche.tileNames;
  const places = placesOf(usePreset(niche));
  return (place: HubPlaceKey) => places.get(place)?.name ?? (niche && tileNames[niche]?.[place]) ?? null;
}

export function renamed<Tile extends Pick<HubTile, 'label' | 'a11y'>>(
  tile: Tile,
  label: string | null,
): Tile {
  if (!label || label === tile.label) return tile;
  if (!tile.a11y) return { ...tile, label };
  const rest = tile.a11y.startsWith(tile.label) ? tile.a11y.slice(tile.label.length) : `, ${tile.a11y}`;
  return { ...tile, label, a11y: label + rest };
}

/** The tiles under the niche's names and in its order; those that it does not mention come last. */
export function useNicheHubOrder<Tile extends HubTile>(tiles: Tile[], niche: Niche): Tile[] {
  const preset = usePreset(niche);
  const labelOf = useNicheHubLabels(niche);
  if (!preset) return tiles;
  const places = placesOf(preset);
  const rankOf = ({ key }: Tile) => places.get(key)?.rank ?? UNRANKED;
  return tiles.map((tile) => renamed(tile, labelOf(tile.key))).toSorted((a, b) => rankOf(a) - rankOf(b));
}

/** Tells whether a niche has a place. Without a preset nothing is hidden. */
export function useNicheHas(niche: Niche) {
  const preset = usePreset(niche);
  const places = placesOf(preset);
  return (place: HubPlaceKey) =>
    !preset ||
    places.has(place) ||
    (PLACE_CREATE_KINDS[place] ?? []).some((kind) => preset.createKinds.includes(kind));
}

/** What a community's niche calls its shop, unless it is just "Shop". */
export function useShopWord(communityId: string) {
  const { shopTitle } = useStrings().market;
  const niche = useCurrent().all.find(({ id }) => id === communityId)?.niche;
  const word = useNicheHubLabels(niche)('shop');
  return word && word !== shopTitle ? word : null;
}
