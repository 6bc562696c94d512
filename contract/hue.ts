/** The colour of a community. */
export type HueKey =
  | 'blue'
  | 'sky'
  | 'teal'
  | 'green'
  | 'gold'
  | 'orange'
  | 'mocha'
  | 'crimson'
  | 'pink'
  | 'purple'
  | 'graphite'
  | 'fuchsia';

/** The colour of a group, laid over the hue of its community. */
export type AccentKey = 'coral' | 'sunflower' | 'mint' | 'orange';
