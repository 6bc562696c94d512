import { useQuery } from '@tanstack/react-query';
import { usePathname } from 'expo-router';
import { useEffect } from 'react';

import { groupsQuery } from '@/core/queries/groups';
import { blockScreenshots } from '@/device/window/screenshots';

/** On the pages of a group whose team blocks screenshots, the phone takes none. */
export function ScreenshotBlock() {
  const [, communityId = '', groupId] = /^\/community\/([^/]+)\/groups\/([^/]+)/.exec(usePathname()) ?? [];
  const groups = useQuery({ ...groupsQuery(communityId), enabled: groupId !== undefined }).data;
  const isBlocked = groups?.some(({ id, settings }) => id === groupId && settings.screenshotBlock) ?? false;
  useEffect(() => (isBlocked ? blockScreenshots('group') : undefined), [isBlocked]);
  return null;
}
