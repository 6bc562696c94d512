import type { StaffPermission } from '@/contract/staff';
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
  /** For the creator alone. */
  owner?: true;
  /** What someone of the team needs to be let in. */
  right?: StaffPermission;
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

const owner = true;
const listOnly = true;
const searchOnly = true;
const named = true;
const waits = true;

/**
 * Every tool of a creator: the list of the studio, its search, the creator's menu and the wide window's pane are made
 * of these rows, in this order. Their names and lines stand in `strings.creatorMenu`.
 */
export const TOOLS = {
  shop: { section: 'sell', icon: 'bag', page: 'market/manage', right: 'products.manage', named },
  courses: { section: 'sell', icon: 'book', page: 'courses/manage', right: 'courses.manage' },
  events: { section: 'sell', icon: 'ticket', page: 'events/manage', right: 'products.manage' },
  bookings: { section: 'sell', icon: 'phone', page: 'events/manage/bookings', right: 'products.manage' },
  'made-to-order': { section: 'sell', icon: 'pen', page: 'made-to-order', right: 'products.manage' },
  'membership-plans': { section: 'sell', icon: 'crown', page: 'plans', right: 'orders.manage' },
  renewals: { section: 'sell', icon: 'repeat', page: 'renewals', right: 'orders.manage' },
  bundles: {
    section: 'sell',
    icon: 'box',
    page: 'market/manage/new-bundle',
    right: 'products.manage',
    named,
  },
  consult: {
    section: 'sell',
    icon: 'chat',
    page: 'consult/setup',
    right: 'consult.manage',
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
  tests: { section: 'sell', icon: 'edit', page: 'tests', right: 'courses.manage', niche: 'tests' },
  tasks: { section: 'sell', icon: 'list', page: 'tasks', right: 'submissions.review', niche: 'tasks' },
  tournaments: {
    section: 'sell',
    icon: 'trophy',
    page: 'tournaments',
    right: 'posts.manage',
    niche: 'tournaments',
  },
  'alert-posts': { section: 'sell', icon: 'mega', page: 'alerts', right: 'posts.manage', niche: 'alerts' },
  picks: {
    section: 'sell',
    icon: 'star',
    page: 'market/manage/picks',
    right: 'products.manage',
    niche: 'picks',
  },
  intake: { section: 'sell', icon: 'receipt', page: 'intake', right: 'members.manage' },

  members: { section: 'community', icon: 'users', page: 'members', right: 'members.manage' },
  requests: {
    section: 'community',
    group: 'safety',
    icon: 'shield',
    page: 'moderation-queue',
    right: 'moderation.review',
    named,
  },
  support: { section: 'community', icon: 'help', page: 'support', right: 'orders.manage', listOnly },
  team: { section: 'community', icon: 'user', page: 'team', owner },
  import: { section: 'community', icon: 'download', page: 'import', right: 'members.manage' },
  verification: { section: 'community', icon: 'certificate', page: '/verification', owner },

  calendar: { section: 'content', group: 'insights', icon: 'cal', page: 'growth/calendar', owner, listOnly },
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
    right: 'settings.manage',
    listOnly,
  },
  social: { section: 'content', icon: 'globe', page: 'growth/social', right: 'posts.manage' },
  protection: {
    section: 'content',
    icon: 'lock',
    page: 'growth/protection',
    right: 'settings.manage',
  },

  earnings: { section: 'money', icon: 'wallet', page: 'earnings', owner },
  'order-money': { section: 'money', icon: 'rupee', page: 'commissions', owner, listOnly },
  orders: { section: 'money', icon: 'receipt', page: 'orders', right: 'orders.manage', listOnly },
  reports: { section: 'money', icon: 'file', page: 'reports', owner, listOnly },
  plan: { section: 'money', icon: 'card', page: '/growth/plan', owner },

  'getting-started': { section: 'grow', icon: 'flag', page: 'getting-started', owner },
  share: { section: 'grow', icon: 'shareArrow', page: 'share', listOnly },
  links: { section: 'grow', icon: 'link', page: 'links', right: 'members.manage' },
  referrals: { section: 'grow', icon: 'gift', page: 'referrals', right: 'members.manage' },
  challenges: { section: 'grow', icon: 'zap', page: 'growth/challenges', right: 'posts.manage' },
  giveaways: { section: 'grow', icon: 'sparkle', page: 'growth/giveaways', right: 'posts.manage' },
  'brand-deals': { section: 'grow', icon: 'briefcase', page: '/growth/brand-deals', owner },
  'growth-settings': {
    section: 'grow',
    icon: 'eye',
    page: 'growth/visibility',
    right: 'settings.manage',
    waits,
  },
  'my-page': { section: 'grow', icon: 'globe', page: '/growth/my-page', owner, listOnly, searchOnly },
  'share-card': { section: 'grow', icon: 'image', page: '/growth/share-card', searchOnly, named },

  today: { section: 'insights', icon: 'sun', page: 'today', listOnly },
  insights: { section: 'insights', icon: 'chart', page: 'insights', owner },
  summary: { section: 'insights', icon: 'ai', page: 'growth/summary', owner, listOnly },
  'at-risk': {
    section: 'insights',
    group: 'members',
    icon: 'heart',
    page: 'automations/at-risk',
    right: 'inbox.manage',
  },

  settings: { section: 'settings', icon: 'settings', page: 'settings', right: 'settings.manage' },
  niche: { section: 'settings', icon: 'tag', page: 'niche', right: 'settings.manage' },
  'auto-replies': { section: 'settings', icon: 'chats', page: 'automations/replies', right: 'inbox.manage' },
  alerts: { section: 'settings', icon: 'bell', page: 'automations/alerts', right: 'settings.manage', waits },
  integrations: {
    section: 'settings',
    icon: 'devices',
    page: 'integrations',
    right: 'settings.manage',
    listOnly,
  },
  'niche-rules': {
    section: 'settings',
    icon: 'info',
    page: 'niche-rules',
    right: 'settings.manage',
    listOnly,
    waits,
  },
  appeals: {
    section: 'settings',
    group: 'safety',
    icon: 'flag',
    page: 'moderation',
    right: 'moderation.rules',
    listOnly,
  },
  audit: { section: 'settings', icon: 'clock', page: 'growth/audit', right: 'settings.manage' },
  credentials: { section: 'settings', icon: 'certificate', page: '/credentials', owner },
  compliance: { section: 'settings', icon: 'percent', page: '/growth/compliance', owner },
  'app-settings': { section: 'settings', icon: 'sliders', page: '/growth/settings', listOnly },
  help: { section: 'settings', icon: 'help', page: '/help' },
} satisfies Record<string, ToolFacts>;

export type ToolKey = keyof typeof TOOLS;

/** The same rows, each with all that a row may say. */
export const toolFacts = Object.entries(TOOLS) as [ToolKey, ToolFacts][];
