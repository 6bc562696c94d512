/*
 * Turns a screen's name and its scope into a flat list of the paths that the screen reads. The
 * constant lists hold only path endings; `screenPaths` chooses by name which of them apply and
 * joins them to a personal or a community base. Nothing is fetched or remembered here, so the same
 * name and scope give the same strings in the same order.
 */
import type { ScreenView } from './screens';

export interface ScreenScope {
  communityId?: string;
  /**
   * Changes the list for "home" and the hub paths, which "page" includes; "group" and "studio"
   * come out the same for both views.
   */
  view?: ScreenView;
  groupId?: string;
  /** A group's screen that opens with its community around it. */
  shell?: boolean;
}

/**
 * Plain joining, with no slash added: endings for '/v1/me/' start without one, those for a
 * community must bring their own.
 */
const below = (base: string, tails: string[]) => tails.map((tail) => base + tail);

/**
 * The two order lists differ only in `limit`, yet they are two paths, since a part is found by its
 * whole text.
 */
const ME = [
  'profile',
  'communities',
  'communities/overview',
  'credits',
  'orders/count?hideAbandoned=true',
  'orders?limit=5&hideAbandoned=true',
  'orders?limit=50&hideAbandoned=true',
  'saves?limit=50',
  'event-tickets',
  'bookings',
  'courses',
  'subscriptions',
  'sessions',
  'tickets',
  'reports',
  'ai',
];

const CHATS = ['communities', 'dm-threads', 'archived-chats', 'groups'];

const HOME = ['communities', 'groups', 'consents', 'phone-change', 'notifications?limit=1'];

const HOME_OF_CREATORS = ['plan', 'verification', 'ai'];

/**
 * The empty ending stands for the community itself: for the id "c1" it gives '/v1/communities/c1'.
 */
const COMMUNITY = [
  '',
  '/challenges',
  '/consult/settings',
  '/report-types',
  '/tasks?archived=false',
  '/alerts?state=open&limit=20',
  '/programs',
  '/tests',
  '/batches',
  '/live',
  '/work-menu',
  '/tournaments',
  '/groups',
];

const COMMUNITY_OF_CREATORS = [
  '/courses',
  '/market/manage/products',
  '/market/manage/picks',
  '/events/manage',
  '/bookings/setup',
  '/bookings/list',
  '/report-orders?limit=30',
  '/consult/sessions?limit=20',
  '/work-requests?lane=new&limit=50',
  '/work-styles',
];

const COMMUNITY_OF_MEMBERS = [
  '/courses/catalogue',
  '/market',
  '/market/picks',
  '/events',
  '/bookings',
  '/shopping-list',
];

/**
 * Without a `groupId` the paths are still built, with an empty segment as in
 * '/groups//messages?limit=30'.
 */
const groupPaths = (community: string, { groupId = '', shell }: ScreenScope) => [
  ...below(`${community}/groups/${groupId}`, ['/messages?limit=30', '/messages?limit=50', '/topic-counts']),
  `${community}/market/picks?groupId=${groupId}`,
  ...below(community, ['/moderation/me', '/compliance-notices', '/disclaimer']),
  `/v1/me/groups/${groupId}/included-access`,
  ...(shell ? [community, `${community}/groups`, '/v1/me/communities'] : []),
];

const studioPaths = (community: string, communityId: string) => [
  '/v1/me/profile',
  '/v1/me/tickets',
  `/v1/me/earnings?communityId=${communityId}`,
  '/v1/me/verification',
  ...below(community, [
    '/compliance-notices',
    '/insights/today',
    '/insights/at-risk',
    '/moderation/queue',
    '/moderation/appeals?status=open',
    '/access-requests',
    '/support/tickets?category=order&status=open',
    '/market/manage/orders?tab=new&limit=50',
    '/consult/sessions?limit=20',
    '/subscriptions?status=active',
    '/market/manage/products',
  ]),
  '/v1/me/payouts?limit=20',
];

/** What a community's page reads beyond what its hub reads. */
export const pagePaths = (communityId: string) => [
  `/v1/communities/${communityId}/compliance-notices`,
  `/v1/communities/${communityId}/answers`,
  `/v1/reels/feed?communityId=${communityId}`,
];

const hubPaths = (community: string, view: ScreenView) => [
  ...below(community, COMMUNITY),
  ...(view === 'creator'
    ? [...below(community, COMMUNITY_OF_CREATORS), '/v1/me/brand-enquiries']
    : [
        ...below(community, COMMUNITY_OF_MEMBERS),
        ...below('/v1/me/', ['bookings', 'event-tickets', 'subscriptions']),
      ]),
];

/** The reads that the combined answer of a screen holds. Both sides go by this text, order of the query included. */
export function screenPaths(screen: string, scope: ScreenScope): string[] {
  // A missing id becomes an empty string and raises no error, which does no harm to "me", "chats"
  // and "home", as they never use it.
  const { communityId = '', view = 'member' } = scope;
  const community = `/v1/communities/${communityId}`;
  if (screen === 'me') return below('/v1/me/', ME);
  if (screen === 'chats') return below('/v1/me/', CHATS);
  if (screen === 'home') return below('/v1/me/', view === 'creator' ? [...HOME, ...HOME_OF_CREATORS] : HOME);
  if (screen === 'group') return groupPaths(community, scope);
  if (screen === 'studio') return studioPaths(community, communityId);
  // Any name not matched above, even a misspelt one, gets the hub paths.
  return screen === 'page'
    ? [...pagePaths(communityId), ...hubPaths(community, view)]
    : hubPaths(community, view);
}
