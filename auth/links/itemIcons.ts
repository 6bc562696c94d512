import type { KitIconName } from '@/kit/icons/kitIcons';

import { isItemSlug, type ItemSlug } from './itemKinds';

const ICONS: Record<ItemSlug, KitIconName> = {
  group: 'users',
  course: 'book',
  product: 'bag',
  event: 'ticket',
  session: 'video',
  consult: 'phone',
  batch: 'users',
  program: 'flag',
  tests: 'file',
  report: 'file',
  style: 'palette',
  live: 'video',
  tournament: 'trophy',
  challenge: 'flag',
  giveaway: 'gift',
};

/** The icon of a kind of thing that links lead to. */
export const itemIcon = (slug: string): KitIconName => (isItemSlug(slug) ? ICONS[slug] : 'link');
