import type { KitIconName } from '@/kit/icons/kitIcons';
import type { HubPlaceKey } from '@/shell/niche/HubPlaceKey';
import { rightsAt } from '@/shell/paths/isStaffOnlyRoute';
import { plainPath, type ToolSection } from '@/shell/tools/toolSectionAtPath';
import { isAtOrBelow } from '@/shell/wide/fullScreen';
import type { CatalogueEntry } from '@/shell/wide/wideToolOf';
import type { Strings } from '@/strings/stringsFor';

import { GROUP_ORDER, toolFacts, type ToolGroup, type ToolKey, TOOLS } from './toolTable';

export interface ManageTool {
  key: ToolKey;
  group: ToolGroup;
  section: ToolSection;
  icon: KitIconName;
  label: string;
  hint: string;
  /** Its page for a community. */
  href: (communityId: string) => string;
  /** For the creator alone. */
  owner?: true;
  /** Only niches with this place have it. */
  niche?: HubPlaceKey;
  searchOnly?: true;
}

export const SECTION_ORDER = [
  'sell',
  'community',
  'content',
  'money',
  'grow',
  'insights',
  'settings',
] as const;

const GROUP_OF = {
  sell: 'selling',
  community: 'members',
  content: 'grow',
  money: 'money',
  grow: 'grow',
  insights: 'insights',
  settings: 'settings',
} as const satisfies Record<ToolSection, ToolGroup>;

/** All tools whose pages stand, section by section. */
export function manageTools(strings: Strings): ManageTool[] {
  const { tool } = strings.manageTab;
  const { hints } = strings.creatorMenu;
  const { row, rowHint } = strings.shareKit;
  const labels = { ...tool, share: row };
  const lines = { ...hints, share: rowHint };
  return toolFacts
    .filter(([, { waits }]) => !waits)
    .map(
      ([key, { section, group = GROUP_OF[section], icon, page, right, niche, searchOnly }]): ManageTool => ({
        key,
        group,
        section,
        icon,
        label: labels[key],
        hint: lines[key],
        href: (communityId) =>
          page.startsWith('/') ? `/(app)${page}` : `/(app)/community/${communityId}/${page}`,
        ...((right ?? rightsAt(`/${page}`)[0]) === 'creator' && { owner: true }),
        ...(niche && { niche }),
        ...(searchOnly && { searchOnly }),
      }),
    )
    .toSorted((a, b) => SECTION_ORDER.indexOf(a.section) - SECTION_ORDER.indexOf(b.section));
}

/** The sections of tiles in the creator's menu. */
export function creatorMenuSections(strings: Strings) {
  const { sections } = strings.final1121Manage;
  const tiles = manageTools(strings).filter(
    ({ key, searchOnly }) => !searchOnly && !('listOnly' in TOOLS[key]),
  );
  return SECTION_ORDER.map((key) => ({
    key,
    title: sections[key],
    tiles: tiles.filter(({ section }) => section === key),
  })).filter((section) => section.tiles.length > 0);
}

/** The address of a row's page, which takes the row's name for its title where it has none of its own. */
export const withRowTitle = (key: ToolKey, href: string, label: string) =>
  'named' in TOOLS[key]
    ? `${href}${href.includes('?') ? '&' : '?'}asTitle=${encodeURIComponent(label)}`
    : href;

/** Which group a page below a tool belongs to, without texts. */
export const toolCatalogue: readonly CatalogueEntry[] = [
  ...toolFacts
    .filter(([, { waits }]) => !waits)
    .map(([, { section, group = GROUP_OF[section], page }]) => ({ group, path: `/${page}` })),
  // Orders of what is made to order have no row of their own.
  { group: 'selling', path: '/work' },
];

/** The tool whose page this is, or lies below. */
export function toolAt(tools: readonly ManageTool[], communityId: string, path: string) {
  const here = plainPath(path);
  const rootOf = ({ href }: ManageTool) => plainPath(href(communityId));
  return tools
    .filter((tool) => isAtOrBelow(here, rootOf(tool)))
    .toSorted((a, b) => rootOf(b).length - rootOf(a).length)[0];
}

/** The group that an address names. */
export const toolGroupOf = (name?: string | null): ToolGroup | null =>
  GROUP_ORDER.find((group) => group === (name === 'sell' ? 'selling' : name)) ?? null;

/** The section that an address names. */
export function toolSectionOf(name?: string | null): ToolSection | null {
  if (name === 'selling') return 'sell';
  if (name === 'members' || name === 'safety') return 'community';
  return SECTION_ORDER.find((section) => section === name) ?? null;
}
