import type { IconName } from '@/kit/icons/glyphNames';
import type { HubPlaceKey } from '@/shell/niche/HubPlaceKey';

/** The places that have a mark of their own. */
export type MarkedPlace = Exclude<HubPlaceKey, 'shop_category' | 'reports' | 'certificates'>;

export const HUB_HUE = {
  learn: '#3B82F6',
  shop: '#0EA5A4',
  one: '#F97316',
  call: '#F97316',
  events: '#E23A82',
  challenges: '#DC2646',
  work: '#64748B',
  batches: '#65A30D',
  picks: '#E3A008',
  tasks: '#8B5CF6',
  alerts: '#E3A008',
  programs: '#16A34A',
  tests: '#0EA5E9',
  consult: '#7C3AED',
  tournaments: '#7C3AED',
  made_to_order: '#CA8A04',
  horoscope: '#8B5CF6',
  shopping: '#F97316',
  live: '#DC2626',
  mastermind: '#CA8A04',
  ask: '#F97316',
  recipes: '#F97316',
  itineraries: '#14B8A6',
} satisfies Record<MarkedPlace, string>;

const ICONS: Record<MarkedPlace, IconName> = {
  learn: 'book-open',
  shop: 'shopping-bag',
  one: 'video',
  call: 'phone',
  events: 'calendar',
  challenges: 'flag',
  work: 'briefcase',
  batches: 'calendar',
  picks: 'star',
  tasks: 'clipboard',
  alerts: 'bell',
  programs: 'activity',
  tests: 'check-square',
  consult: 'message-circle',
  tournaments: 'award',
  made_to_order: 'package',
  horoscope: 'sun',
  shopping: 'shopping-cart',
  live: 'radio',
  mastermind: 'crown',
  ask: 'zap',
  recipes: 'coffee',
  itineraries: 'map',
};

export const placeIcon = (place: MarkedPlace) => ICONS[place];
