import type { AccentKey } from './accents';
import type { HueKey } from './hues';

export const PLACE_HUE_KEY = 'zelmora.place-hue.v1';

export interface PlaceHue {
  hue: HueKey | null;
  accent: AccentKey | null;
}

export type RememberedMode = 'light' | 'dark' | 'system';

/** Names the place whose colours a page wears: all pages of one community share them. */
export function placeKey(path: string) {
  const community = /^\/community\/([^/?#]+)/.exec(path);
  if (community) return `c:${community[1]}`;
  return path.replace(/[?#].*$/, '').replace(/\/+$/, '') || '/';
}
