import type { HueKey } from '../../../theme/hues';

/** Four hues that look well beside each hue, the closest first. */
export const HUE_FAMILY: Record<HueKey, readonly HueKey[]> = {
  blue: ['blue', 'sky', 'teal', 'pink'],
  sky: ['sky', 'blue', 'teal', 'green'],
  teal: ['teal', 'green', 'sky', 'blue'],
  green: ['green', 'teal', 'gold', 'sky'],
  gold: ['gold', 'orange', 'crimson', 'teal'],
  orange: ['orange', 'gold', 'crimson', 'mocha'],
  mocha: ['mocha', 'orange', 'gold', 'teal'],
  crimson: ['crimson', 'pink', 'orange', 'gold'],
  pink: ['pink', 'crimson', 'blue', 'gold'],
  purple: ['purple', 'pink', 'blue', 'teal'],
  graphite: ['blue', 'teal', 'sky', 'graphite'],
  fuchsia: ['fuchsia', 'purple', 'pink', 'blue'],
};
