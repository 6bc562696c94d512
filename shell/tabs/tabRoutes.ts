import type { Href } from 'expo-router';

import type { ShellRole } from '@/core/communities/MyCommunity';
import type { KitIconName } from '@/kit/icons/kitIcons';

/** All tabs, in the order in which they are declared. */
export const TAB_ROUTES = [
  'index',
  'feed',
  'community',
  'messages',
  'reels',
  'studio',
  'moderation',
  'me',
  'hub',
  'activity',
  'courses',
  'market',
  'archived',
] as const;
export type TabRoute = (typeof TAB_ROUTES)[number];

/** What `goToTab` takes to each tab. */
export const PLACE_HREF = Object.fromEntries(
  TAB_ROUTES.map((route) => [route, route === 'index' ? '/(app)/(tabs)' : `/(app)/(tabs)/${route}`]),
) as Record<TabRoute, Href>;

const pathOf = (route: TabRoute) => (route === 'index' ? '/' : `/${route}`);

/** The addresses of the tabs themselves. */
export const TAB_ROOTS: ReadonlySet<string> = new Set(TAB_ROUTES.map(pathOf));

export const tabAt = (path: string) => TAB_ROUTES.find((route) => pathOf(route) === path);

/** The places that the bar can hold. */
export const TAB_ICONS = {
  home: 'home',
  feed: 'feed',
  community: 'users',
  chats: 'chats',
  reels: 'reel',
  manage: 'manage',
  moderation: 'shield',
  me: 'user',
} as const satisfies Record<string, KitIconName>;
export type PlaceKey = keyof typeof TAB_ICONS;

const FIVE: readonly TabRoute[] = ['index', 'feed', 'community', 'messages', 'me'];
export const MEMBER_BAR = FIVE;
export const CREATOR_BAR = FIVE;
export const MODERATOR_BAR = FIVE;

/** The same five places for everyone: nobody has to learn the app anew with a new role. */
export const barOf = (role: ShellRole) =>
  ({ member: MEMBER_BAR, creator: CREATOR_BAR, moderator: MODERATOR_BAR, content_manager: MODERATOR_BAR })[
    role
  ];

export const PLACE_KEY_OF: Partial<Record<TabRoute, PlaceKey>> = {
  index: 'home',
  feed: 'feed',
  community: 'community',
  messages: 'chats',
  me: 'me',
};

/** The place that lights while a tab without one is shown. */
export const LIT_AS: Partial<Record<TabRoute, TabRoute>> = {
  reels: 'feed',
  studio: 'me',
  moderation: 'me',
  archived: 'messages',
  courses: 'community',
  market: 'community',
  hub: 'community',
  activity: 'index',
};

/** The tabs to draw ahead of their first visit, in this order. */
const AHEAD: readonly TabRoute[] = ['messages', 'me', 'studio', 'moderation'];

export const preloadTabsFor = (tabs: readonly TabRoute[], withReels: boolean) =>
  [...AHEAD, ...(withReels ? (['reels'] as const) : [])].filter((route) => tabs.includes(route));

export const placeOfRoute = (route: string): TabRoute | undefined =>
  FIVE.find((place) => place === route) ?? LIT_AS[route as TabRoute];
