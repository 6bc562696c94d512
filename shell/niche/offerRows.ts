import type { HubPlaceKey } from './HubPlaceKey';

export const COMMON_TILES: readonly HubPlaceKey[] = ['one', 'ask', 'learn', 'live', 'shop', 'made_to_order'];

const MOST_EXTRAS = 3;

export interface OfferedPlace {
  /** The preset's word for it, or the tile itself. */
  key: string;
  tile: HubPlaceKey;
  /** Proposed by the niche. */
  extra: boolean;
}

/** The places that a new community is offered: the first ones of its niche, then the common ones. */
export function offerRows(keys: readonly string[], tileOf: (key: string) => HubPlaceKey | undefined) {
  const rows: OfferedPlace[] = [];
  const isFree = (tile: HubPlaceKey) => rows.every((row) => row.tile !== tile);
  for (const key of keys) {
    const tile = tileOf(key);
    if (tile && isFree(tile) && rows.length < MOST_EXTRAS) rows.push({ key, tile, extra: true });
  }
  return [...rows, ...COMMON_TILES.filter(isFree).map((tile) => ({ key: tile, tile, extra: false }))];
}

export const defaultOn = (rows: readonly OfferedPlace[]): Partial<Record<HubPlaceKey, boolean>> =>
  Object.fromEntries(rows.map(({ tile, extra }) => [tile, extra || tile === 'one']));
