import type { Strings } from '@/strings/stringsFor';

export type ToolSection = keyof Strings['final1121Manage']['sections'];

const byPath = (sections: Partial<Record<ToolSection, string>>) =>
  new Map(
    Object.entries(sections).flatMap(([section, paths]) =>
      paths.split(' ').map((path) => [path, section as ToolSection] as const),
    ),
  );

const TOOL_SECTION_IN_COMMUNITY = byPath({
  sell:
    '/market/manage /courses/manage /events/manage /events/manage/bookings /made-to-order /plans /renewals ' +
    '/intake /consult/setup /market/manage/picks /batches /programs /tests /tournaments /tasks /alerts',
  community: '/members /team /moderation-queue /support /import',
  content: '/growth/calendar /growth/covers /growth/photos /growth/social /growth/protection',
  money: '/earnings /commissions /reports',
  grow: '/getting-started /share /referrals /growth/challenges /growth/giveaways /growth/visibility',
  insights: '/today /insights /growth/summary /top-members /automations/at-risk',
  settings:
    '/settings /niche /automations/replies /automations/alerts /integrations /niche-rules /growth/audit /moderation',
});

const TOOL_SECTION_WHOLE = byPath({
  community: '/verification',
  money: '/growth/plan',
  grow: '/growth/share-card /growth/brand-deals',
  settings: '/growth/compliance /credentials /growth/settings',
});

/** An address without its query, the router's groups and slashes at its end. */
export const plainPath = (path: string) =>
  path
    .replace(/\?.*$/s, '')
    .replace(/\/\([^/)]*\)(?=\/|$)/g, '')
    .replace(/\/+$/, '');

/** The section of the studio to which a creator's tool belongs. Pages below a tool have none. */
export function toolSectionAtPath(path: string): ToolSection | null {
  const plain = plainPath(path);
  const tool = /^\/community\/[^/]+(\/.+)$/.exec(plain)?.[1];
  return (tool ? TOOL_SECTION_IN_COMMUNITY.get(tool) : TOOL_SECTION_WHOLE.get(plain)) ?? null;
}

const ORDERS = /^\/community\/[^/]+\/(?:orders|links|work\/(?!new$).+|market\/manage\/orders(?:\/[^/]+)?)$/;

/** In a wide window the other tools stand beside these pages: each tool, and the orders that came through one. */
export const standsBesideTools = (path: string) =>
  toolSectionAtPath(path) !== null || ORDERS.test(plainPath(path));
