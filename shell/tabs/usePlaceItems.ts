import { useStrings } from '@/core/locale/useStrings';
import type { IconName } from '@/kit/icons/glyphNames';

import { PLACE_GLYPHS } from '../wide/RailIcon';
import type { TabRoute } from './tabRoutes';

export type Place = Exclude<TabRoute, 'archived'>;

/** The name and glyph of each place that a rail can show. */
export function usePlaceItems(): Record<Place, { icon: IconName; label: string }> {
  const { shell, tabs } = useStrings();
  const labels: Record<Place, string> = {
    index: shell.tabs.home,
    feed: shell.tabs.feed,
    community: shell.tabs.community,
    messages: shell.tabs.chats,
    moderation: shell.tabs.moderation,
    hub: tabs.hub,
    activity: tabs.activity,
    courses: tabs.courses,
    market: tabs.market,
    reels: shell.tabs.reels,
    me: shell.tabs.me,
    studio: shell.tabs.manage,
  };
  const item = (place: Place) => [place, { icon: PLACE_GLYPHS[place], label: labels[place] }] as const;
  return Object.fromEntries((Object.keys(labels) as Place[]).map(item)) as ReturnType<typeof usePlaceItems>;
}
