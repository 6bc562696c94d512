import { useQuery } from '@tanstack/react-query';
import { usePathname } from 'expo-router';
import { useEffect } from 'react';

import { groupsQuery } from '@/core/queries/groups';
import { blockScreenshots } from '@/device/window/screenshots';

/** While a group whose team blocks screenshots is in sight, the phone takes none. Each place has a reason of its own. */
export function useScreenshotBlock(
  communityId: string,
  groupId: string | undefined,
  reason: 'group' | 'pane' | 'note',
) {
  const groups = useQuery({ ...groupsQuery(communityId), enabled: groupId !== undefined }).data;
  const isBlocked = groups?.some(({ id, settings }) => id === groupId && settings.screenshotBlock) ?? false;
  useEffect(() => (isBlocked ? blockScreenshots(reason) : undefined), [isBlocked, reason]);
}

/** For the pages of groups. */
export function ScreenshotBlock() {
  const [, communityId = '', groupId] = /^\/community\/([^/]+)\/groups\/([^/]+)/.exec(usePathname()) ?? [];
  useScreenshotBlock(communityId, groupId, 'group');
  return null;
}
