import type { NicheKey } from '@/contract/niche';
import type { KitIconName } from '@/kit/icons/kitIcons';
import type { TileTone } from '@/kit/theme/tileTones';

import type { BuySectionKey } from '../BuySection';

export interface NicheDress {
  icons: Partial<Record<BuySectionKey, KitIconName>>;
  /** The order of the overview. */
  order: BuySectionKey[];
  /** The tone of its date tiles. */
  date?: TileTone;
  /** People come for the shop: it leads, and the courses are films. */
  shopLed?: boolean;
}

export const NICHE_DRESS: Partial<Record<NicheKey, NicheDress>> = {
  wellness: {
    icons: { learn: 'headphones', events: 'sun', programs: 'moon' },
    order: ['batches', 'live', 'programs', 'learn', 'events', 'one', 'consult', 'challenges', 'shop'],
    date: 'violet',
  },
  fitness: {
    icons: { programs: 'dumbbell' },
    order: ['programs', 'challenges', 'learn', 'events', 'live', 'one', 'shop'],
  },
  travel: {
    icons: { events: 'plane', shop_category: 'map' },
    order: ['events', 'itineraries', 'one', 'shop_category', 'shop', 'ask'],
    date: 'teal',
  },
  cooking: {
    icons: { learn: 'utensils' },
    order: ['recipes', 'learn', 'events', 'shop', 'live', 'challenges', 'made_to_order'],
  },
  trading_finance: {
    icons: { alerts: 'chart' },
    order: ['learn', 'live', 'one', 'ask', 'events', 'shop'],
  },
  careers: {
    icons: { alerts: 'briefcase', tasks: 'file' },
    order: ['one', 'learn', 'certificates', 'shop', 'ask'],
  },
  gadgets_tech: {
    icons: { alerts: 'tag', shop: 'devices' },
    order: ['alerts', 'ask', 'learn', 'made_to_order', 'shop', 'one'],
  },
  music_dance: {
    icons: { learn: 'music', events: 'ticket' },
    order: ['learn', 'events', 'one', 'shop'],
  },
  lifestyle_fashion: {
    icons: { learn: 'video', shop_category: 'image' },
    order: ['shop', 'consult', 'shop_category', 'made_to_order'],
    shopLed: true,
  },
  exam_prep: {
    icons: { tests: 'timer', tasks: 'pen' },
    order: ['tests', 'learn', 'one', 'ask', 'shop'],
  },
  spiritual_astrology: {
    icons: { consult: 'moon', shop_category: 'sun' },
    order: ['consult', 'reports', 'one', 'learn', 'shop', 'shop_category', 'events'],
  },
};
