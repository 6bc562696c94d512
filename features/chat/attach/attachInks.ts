import type { ThemeMode } from '@/kit/theme/grounds';

export const ATTACH_TINT_KEYS: Readonly<Partial<Record<string, TintKey>>> = {
  media: 'photos',
  photo: 'photos',
  live: 'golive',
  structured: 'recipe',
  camera: 'camera',
  video: 'video',
  voice: 'voice',
  file: 'file',
  poll: 'poll',
  hub: 'hub',
  look: 'look',
  horoscope: 'horoscope',
  topic: 'topic',
  schedule: 'schedule',
};

export const ATTACH_INKS = {
  light: {
    photos: '#2563EB',
    camera: '#475569',
    video: '#DB2777',
    voice: '#7C3AED',
    file: '#B45309',
    poll: '#0D8A7C',
    hub: '#059669',
    golive: '#DC2626',
    recipe: '#EA580C',
    look: '#E11D48',
    horoscope: '#4F46E5',
    topic: '#0891B2',
    schedule: '#0284C7',
    post: '#2563EB',
  },
  dark: {
    photos: '#8FAAFF',
    camera: '#94A3B8',
    video: '#F472B6',
    voice: '#A78BFA',
    file: '#FBBF24',
    poll: '#2DD4BF',
    hub: '#34D399',
    golive: '#F87171',
    recipe: '#FB923C',
    look: '#FB7185',
    horoscope: '#818CF8',
    topic: '#22D3EE',
    schedule: '#38BDF8',
    post: '#8FAAFF',
  },
} as const;

type TintKey = keyof typeof ATTACH_INKS.light;

export const attachInk = (key: string, mode: ThemeMode) => ATTACH_INKS[mode][ATTACH_TINT_KEYS[key] ?? 'post'];
