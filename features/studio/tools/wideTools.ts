import type { KitIconName } from '@/kit/icons/kitIcons';
import type { WideToolKey } from '@/shell/wide/wideToolOf';

import { type ToolKey, TOOLS } from './toolTable';

interface PaneRow {
  icon: KitIconName;
  /** Below the community's address; from a slash on, in the app. */
  page: string;
  /** The tool that it opens, where that is one. */
  tool?: ToolKey;
}

export const WIDE_TOOLS = {
  overview: { icon: 'manage', page: '/(tabs)/studio' },
  money: { icon: 'wallet', page: 'earnings', tool: 'earnings' },
  members: { icon: 'users', page: 'members', tool: 'members' },
  safety: { icon: 'shield', page: 'moderation-queue', tool: 'requests' },
  insights: { icon: 'chart', page: 'insights', tool: 'insights' },
  selling: { icon: 'bag', page: 'manage?group=selling' },
  grow: { icon: 'sparkle', page: 'manage?group=grow' },
  settings: { icon: 'settings', page: 'settings', tool: 'settings' },
} satisfies Record<WideToolKey, PaneRow>;

export function wideToolHref(key: WideToolKey, communityId: string) {
  const { page } = WIDE_TOOLS[key];
  return page.startsWith('/') ? `/(app)${page}` : `/(app)/community/${communityId}/${page}`;
}

/** Money is for those who may see it. */
export const toolsFor = (keys: readonly WideToolKey[], showMoney: boolean) =>
  keys.filter((key) => key !== 'money' || showMoney);

/** Whether the row's own page can be opened. */
export function stands(key: WideToolKey) {
  const { tool }: PaneRow = WIDE_TOOLS[key];
  return !tool || !('waits' in TOOLS[tool]);
}
