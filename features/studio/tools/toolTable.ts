import type { Right } from '@/core/communities/mayIn';
import type { KitIconName } from '@/kit/icons/kitIcons';
import type { HubPlaceKey } from '@/shell/niche/HubPlaceKey';
import type { ToolSection } from '@/shell/tools/toolSectionAtPath';

/** The groups of tools, in the order of the wide window's pane. */
export const GROUP_ORDER = ['money', 'members', 'safety', 'insights', 'selling', 'grow', 'settings'] as const;
export type ToolGroup = (typeof GROUP_ORDER)[number];

interface ToolFacts {
  section: ToolSection;
  /** Unless given, that of its section. */
  group?: ToolGroup;
  icon: KitIconName;
  /** Its page below the community's address; from a slash on, in the app. */
  page: string;
  /** Who has the tool, where its page opens to others, too. All else is said by the address: `rightsAt`. */
  right?: Right;
  /** Whoever has this right comes to the page through another tool. */
  notWith?: Right;
  /** It reaches all groups: nobody has it whose work is limited to some. */
  everyGroup?: true;
  /** Only for niches that have this place. */
  niche?: HubPlaceKey;
  /** Too special for the creator's menu: the list alone has it. */
  listOnly?: true;
  /** Found by its name, but not listed. */
  searchOnly?: true;
  /** Its page takes the row's name for its title. */
  named?: true;
  /** The page does not stand yet, so nobody sees the tool. Whoever builds the page takes this word away. */
  waits?: true;
}

const listOnly = true;
const searchOnly = true;
const named = true;
const waits = true;

/**
 * Every tool of a creator: the list of the studio, its search, the creator's menu and the wide window's pane are made
 * of these rows, in this order. Their names stand in `manageTab.tool`, their lines in `creatorMenu.hints`.
 */
export const TOOLS = {
  shop: { section: 'sell', icon: 'bag', page: 'market/manage', named },
  courses: { section: 'sell', icon: 'book', page: 'courses/manage' },
  events: { section: 'sell', icon: 'ticket', page: 'events/manage' },
  bookings: { section: 'sell', icon: 'phone', page: 'events/manage/bookings' },
  'made-to-order': { section: 'sell', icon: 'pen', page: 'made-to-order', right: 'creator' },
  'work-requests': { section: 'sell', icon: 'pen', page: 'work/inbox', notWith: 'creator' },
  'membership-plans': { section: 'sell', icon: 'crown', page: 'plans' },
  renewals: { section: 'sell', icon: 'repeat', page: 'renewals' },
  bundles: {
    section: 'sell',
    icon: 'box',
    page: 'market/manage/new-bundle',
    named,
  },
  consult: {
    section: 'sell',
    icon: 'chat',
    page: 'consult/setup',
    niche: 'consult',
  },
  batches: {
    section: 'sell',
    icon: 'groups',
    page: 'batches',
    right: 'courses.manage',
    niche: 'batches',
  },
  programs: {
    section: 'sell',
    icon: 'dumbbell',
    page: 'programs',
    right: 'programs.manage',
    niche: 'programs',
  },
  tests: { section: 'sell', icon: 'edit', page: 'tests', niche: 'tests' },
  tasks: { section: 'sell', icon: 'list', page: 'tasks', right: 'submissions.review', niche: 'tasks' },
  tournaments: {
    section: 'sell',
    icon: 'trophy',
    page: 'tournaments',
    right: 'creator',
    niche: 'tournaments',
  },
  'alert-posts': { section: 'sell', icon: 'mega', page: 'alerts', right: 'posts.manage', niche: 'alerts' },
  picks: {
    section: 'sell',
    icon: 'star',
    page: 'market/manage/picks',
    niche: 'picks',
  },
  intake: { section: 'sell', icon: 'receipt', page: 'intake' },

  members: { section: 'community', icon: 'users', page: 'members' },
  requests: {
    section: 'community',
    group: 'safety',
    icon: 'shield',
    page: 'moderation-queue',
    named,
  },
  support: { section: 'community', icon: 'help', page: 'support', listOnly },
  team: { section: 'community', icon: 'user', page: 'team' },
  import: { section: 'community', icon: 'download', page: 'import' },
  verification: { section: 'community', icon: 'certificate', page: '/verification', right: 'creator' },

  calendar: { section: 'content', group: 'insights', icon: 'cal', page: 'growth/calendar', listOnly },
  photos: {
    section: 'content',
    icon: 'image',
    page: 'growth/photos',
    right: 'moderation.review',
    listOnly,
  },
  covers: {
    section: 'content',
    icon: 'palette',
    page: 'growth/covers',
    listOnly,
  },
  social: { section: 'content', icon: 'globe', page: 'growth/social' },
  protection: {
    section: 'content',
    icon: 'lock',
    page: 'growth/protection',
    everyGroup: true,
  },

  earnings: { section: 'money', icon: 'wallet', page: 'earnings' },
  'order-money': { section: 'money', icon: 'rupee', page: 'commissions', listOnly },
  orders: { section: 'money', icon: 'receipt', page: 'orders', listOnly },
  reports: { section: 'money', icon: 'file', page: 'reports', listOnly },
  plan: { section: 'money', icon: 'card', page: '/growth/plan', right: 'creator' },

  'getting-started': { section: 'grow', icon: 'flag', page: 'getting-started' },
  share: { section: 'grow', icon: 'shareArrow', page: 'share', listOnly },
  links: { section: 'grow', icon: 'link', page: 'links' },
  referrals: { section: 'grow', icon: 'gift', page: 'referrals', right: 'settings.manage' },
  challenges: { section: 'grow', icon: 'zap', page: 'growth/challenges' },
  giveaways: { section: 'grow', icon: 'sparkle', page: 'growth/giveaways' },
  'brand-deals': { section: 'grow', icon: 'briefcase', page: '/growth/brand-deals', right: 'creator' },
  'growth-settings': {
    section: 'grow',
    icon: 'eye',
    page: 'growth/visibility',
    waits,
  },
  'my-page': {
    section: 'grow',
    icon: 'globe',
    page: '/growth/my-page',
    right: 'creator',
    listOnly,
    searchOnly,
  },
  'share-card': { section: 'grow', icon: 'image', page: '/growth/share-card', searchOnly, named },

  today: { section: 'insights', icon: 'sun', page: 'today', listOnly },
  insights: { section: 'insights', icon: 'chart', page: 'insights' },
  summary: { section: 'insights', icon: 'ai', page: 'growth/summary', listOnly },
  'at-risk': {
    section: 'insights',
    group: 'members',
    icon: 'heart',
    page: 'automations/at-risk',
  },

  settings: { section: 'settings', icon: 'settings', page: 'settings' },
  niche: { section: 'settings', icon: 'tag', page: 'niche' },
  'auto-replies': { section: 'settings', icon: 'chats', page: 'automations/replies' },
  alerts: { section: 'settings', icon: 'bell', page: 'automations/alerts', waits },
  integrations: {
    section: 'settings',
    icon: 'devices',
    page: 'integrations',
    listOnly,
  },
  'niche-rules': {
    section: 'settings',
    icon: 'info',
    page: 'niche-rules',
    listOnly,
    waits,
  },
  appeals: {
    section: 'settings',
    group: 'safety',
    icon: 'flag',
    page: 'moderation',
    right: 'creator',
    listOnly,
  },
  audit: { section: 'settings', icon: 'clock', page: 'growth/audit' },
  credentials: { section: 'settings', icon: 'certificate', page: '/credentials', right: 'creator' },
  compliance: { section: 'settings', icon: 'percent', page: '/growth/compliance', right: 'creator' },
  'app-settings': { section: 'settings', icon: 'sliders', page: '/growth/settings', listOnly },
  help: { section: 'settings', icon: 'help', page: '/help' },
} satisfies Record<string, ToolFacts>;

export type ToolKey = keyof typeof TOOLS;

/** The same rows, each with all that a row may say. */
export const toolFacts = Object.entries(TOOLS) as [ToolKey, ToolFacts][];
