/*
 * Picks the icon of a place: a kit icon where the tab bar has a key for it, otherwise a glyph from
 * the table. The table's type demands a glyph for each route but `archived`, which borrows the one
 * of `messages`.
 */
import type { IconName } from '@/kit/icons/glyphNames';
import { Icon } from '@/kit/icons/Icon';
import { KitIcon } from '@/kit/icons/KitIcon';

import { PLACE_KEY_OF, TAB_ICONS, type TabRoute } from '../tabs/tabRoutes';

/** The glyphs of all places. */
export const PLACE_GLYPHS: Record<Exclude<TabRoute, 'archived'>, IconName> = {
  index: 'home',
  feed: 'grid',
  community: 'users',
  messages: 'message-square',
  moderation: 'shield',
  hub: 'grid',
  activity: 'bell',
  courses: 'book-open',
  market: 'shopping-bag',
  reels: 'video',
  me: 'user',
  studio: 'sliders',
};

interface RailIconProps {
  place: TabRoute;
  on: boolean;
  color: string;
  /**
   * Reaches the kit icon alone; a place drawn with a glyph ignores it.
   */
  cut?: string;
}

/** The places of the bar look the same in a rail. */
export function RailIcon({ place, on, color, cut }: RailIconProps) {
  const key = PLACE_KEY_OF[place];
  if (key) return <KitIcon name={TAB_ICONS[key]} size={24} color={color} filled={on} cut={cut} />;
  return (
    <Icon name={PLACE_GLYPHS[place === 'archived' ? 'messages' : place]} size={24} color={color} solid={on} />
  );
}
