import type { AccentKey } from '@/contract/hue';

export type { AccentKey };

/** The accents of a group; its `settings.theme` holds one. The accent "orange" is not the hue "orange". */
export const ACCENT_KEYS: readonly AccentKey[] = ['coral', 'sunflower', 'mint', 'orange'];

export interface Accent {
  name: string;
  color: string;
  light: { tint: string; ink: string };
  dark: { tint: string; ink: string };
}

export const accents: Record<AccentKey, Accent> = {
  coral: {
    name: 'Coral',
    color: '#FF5E7A',
    light: { tint: '#FFE4EA', ink: '#D6294A' },
    dark: { tint: 'rgba(255,94,122,0.30)', ink: '#FFB3C2' },
  },
  sunflower: {
    name: 'Sunflower',
    color: '#FFC43D',
    light: { tint: '#FFF3CC', ink: '#8A6100' },
    dark: { tint: 'rgba(255,196,61,0.30)', ink: '#FFE39A' },
  },
  mint: {
    name: 'Mint',
    color: '#22C6A8',
    light: { tint: '#D9F7F1', ink: '#0B7560' },
    dark: { tint: 'rgba(34,198,168,0.30)', ink: '#9FF0DD' },
  },
  orange: {
    name: 'Orange',
    color: '#FF8A3D',
    light: { tint: '#FFE9DA', ink: '#B8510F' },
    dark: { tint: 'rgba(255,138,61,0.30)', ink: '#FFC9A3' },
  },
};

export const isAccentKey = (value: unknown): value is AccentKey =>
  typeof value === 'string' && Object.hasOwn(accents, value);
