/*
 * Picks one of two fixed colour sets by whether the theme is dark. Both sets carry the same keys,
 * so a component can take an ink by name without asking which theme is on.
 */
import { useIsDark } from '@/kit/theme/useTheme';

/** Colours of the cards in chats and channels that no community changes. */
const inks = {
  light: {
    time: '#5F6779',
    count: '#3F4657',
    edge: 'rgba(13,17,28,0.08)',
    dayChip: '#E6E9F1',
    dayChipInk: '#5F6779',
    meta: '#5F6779',
    pill: '#F0F2F7',
    stepLine: '#E1E4EC',
    stepRing: '#C3C9D6',
    track: '#E9ECF3',
  },
  dark: {
    time: '#AEB5C6',
    count: '#D3D8E4',
    edge: 'rgba(255,255,255,0.08)',
    dayChip: '#1E2536',
    dayChipInk: '#AEB5C6',
    meta: '#A3ABBD',
    pill: 'rgba(255,255,255,0.08)',
    stepLine: 'rgba(255,255,255,0.14)',
    stepRing: '#5A6378',
    track: 'rgba(255,255,255,0.12)',
  },
};

export const useV8Ink = () => inks[useIsDark() ? 'dark' : 'light'];
