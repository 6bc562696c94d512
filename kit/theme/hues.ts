import type { HueKey } from '@/contract/hue';

export type { HueKey };

export interface Hue {
  /** Label of last resort in hue pickers. */
  name: string;
  /** The kinds of community it suits. */
  hint: string;
  primary: string;
  /** Ink on dark grounds. */
  bright: string;
  /** Ink on light grounds. */
  deep: string;
  night: string;
  /** The primary's channels, for `rgba(${rgb},0.2)`. */
  rgb: string;
  /** Pale fill on light grounds. */
  tint: string;
}

/** The colours a community can take. */
export const hues: Record<HueKey, Hue> = {
  blue: {
    name: 'Tech blue',
    hint: 'Tech, careers, business',
    primary: '#2563EB',
    bright: '#7CA3F5',
    deep: '#1D4ED8',
    night: '#0A1633',
    rgb: '37,99,235',
    tint: '#EAF2FF',
  },
  sky: {
    name: 'Sky',
    hint: 'Languages, gadgets, learning',
    primary: '#0EA5E9',
    bright: '#67E8F9',
    deep: '#0C4A6E',
    night: '#04202E',
    rgb: '14,165,233',
    tint: '#E6F6FE',
  },
  teal: {
    name: 'Teal',
    hint: 'Wellness, yoga, parenting',
    primary: '#14B8A6',
    bright: '#5EEAD4',
    deep: '#134E4A',
    night: '#062421',
    rgb: '20,184,166',
    tint: '#E3F8F5',
  },
  green: {
    name: 'Travel green',
    hint: 'Fitness, sports, nutrition',
    primary: '#1FA36B',
    bright: '#5EE0A0',
    deep: '#0B4A32',
    night: '#06201A',
    rgb: '31,163,107',
    tint: '#E6F7EF',
  },
  gold: {
    name: 'Gold',
    hint: 'Trading, finance, art',
    primary: '#D97706',
    bright: '#FCD34D',
    deep: '#78350F',
    night: '#2B1606',
    rgb: '217,119,6',
    tint: '#FFF4E0',
  },
  orange: {
    name: 'Food orange',
    hint: 'Food, cooking',
    primary: '#F97316',
    bright: '#FFB067',
    deep: '#7C2D12',
    night: '#2A1206',
    rgb: '249,115,22',
    tint: '#FFF1E6',
  },
  mocha: {
    name: 'Mocha',
    hint: 'Travel, coffee, home',
    primary: '#A0522D',
    bright: '#E0A070',
    deep: '#4A2412',
    night: '#1F0F08',
    rgb: '160,82,45',
    tint: '#F8EDE6',
  },
  crimson: {
    name: 'Fashion crimson',
    hint: 'Fashion, music & dance',
    primary: '#DC2646',
    bright: '#FF7A90',
    deep: '#7F0F27',
    night: '#2B0710',
    rgb: '220,38,70',
    tint: '#FFEAEE',
  },
  pink: {
    name: 'Beauty pink',
    hint: 'Beauty, makeup, skincare',
    primary: '#E23A82',
    bright: '#FF7DB3',
    deep: '#7A1044',
    night: '#2A0A1C',
    rgb: '226,58,130',
    tint: '#FFEBF3',
  },
  purple: {
    name: 'Royal purple',
    hint: 'Gaming, exams, astrology',
    primary: '#7C3AED',
    bright: '#A78BFA',
    deep: '#4C1D95',
    night: '#1A0B33',
    rgb: '124,58,237',
    tint: '#F1ECFE',
  },
  graphite: {
    name: 'Graphite',
    hint: 'Coding, tech, minimal',
    primary: '#475569',
    bright: '#94A3B8',
    deep: '#1E293B',
    night: '#0B1220',
    rgb: '71,85,105',
    tint: '#EEF2F7',
  },
  fuchsia: {
    name: 'AI fuchsia',
    hint: 'AI tools, prompts, automation',
    primary: '#C026D3',
    bright: '#E879F9',
    deep: '#701A75',
    night: '#2A0A2E',
    rgb: '192,38,211',
    tint: '#FBEAFD',
  },
};

export const DEFAULT_HUE: HueKey = 'blue';

/** Callers that hold a colour in place of a hue know the standard blue by this value. */
export const NEW_LOOK_BLUE = '#2563EB';

/** Pickers show the hues around the colour wheel, the calm graphite last. */
export const HUE_KEYS: readonly HueKey[] = [
  'blue',
  'sky',
  'teal',
  'green',
  'gold',
  'orange',
  'mocha',
  'crimson',
  'pink',
  'fuchsia',
  'purple',
  'graphite',
];

export const isHueKey = (value: unknown): value is HueKey =>
  typeof value === 'string' && Object.hasOwn(hues, value);
