import type { KitIconName } from '@/kit/icons/kitIcons';
import type { TileTone } from '@/kit/theme/tileTones';
import type { HubPlaceKey } from '@/shell/niche/HubPlaceKey';

const mark = (icon: KitIconName, tone: TileTone) => ({ icon, tone });

export const PLACE_MARKS = {
  learn: mark('book', 'blue'),
  shop: mark('bag', 'teal'),
  shop_category: mark('tag', 'pink'),
  one: mark('video', 'orange'),
  call: mark('phone', 'orange'),
  events: mark('cal', 'pink'),
  challenges: mark('flag', 'red'),
  work: mark('briefcase', 'blue'),
  batches: mark('users', 'green'),
  picks: mark('star', 'gold'),
  tasks: mark('list', 'violet'),
  alerts: mark('bell', 'gold'),
  programs: mark('repeat', 'green'),
  tests: mark('check', 'blue'),
  consult: mark('chat', 'violet'),
  tournaments: mark('trophy', 'violet'),
  made_to_order: mark('box', 'gold'),
  horoscope: mark('sun', 'violet'),
  shopping: mark('bag', 'orange'),
  live: mark('video2', 'red'),
  mastermind: mark('crown', 'gold'),
  ask: mark('zap', 'orange'),
  recipes: mark('utensils', 'orange'),
  itineraries: mark('map', 'teal'),
  reports: mark('receipt', 'violet'),
  certificates: mark('star', 'gold'),
} satisfies Record<HubPlaceKey, unknown>;
