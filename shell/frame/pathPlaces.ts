import { isStaffOnlyRoute } from '../paths/isStaffOnlyRoute';
import { isMeRow } from '../paths/mePaths';
import { browsePlace } from '../tabs/browsePlace';
import { tabAt, type TabRoute } from '../tabs/tabRoutes';
import { standsBesideTools } from '../tools/toolSectionAtPath';

/** The place of some pages outside of communities. */
export function placeOf(path: string): TabRoute | null {
  if (/^\/(?:courses\/|hub\/|buy\/|subscriptions)/.test(path)) return 'hub';
  return path === '/notifications' ? 'index' : null;
}

/**
 * The place that a wide window's rail lights: a page that belongs to none keeps the one it was opened from. Opened by
 * its address, a page of a community lights that place, and one of the account lights the account.
 */
export const railPlaceOf = (path: string, last: string | null) =>
  tabAt(path) ??
  placeOf(path) ??
  browsePlace(path) ??
  last ??
  (path.startsWith('/community/') ? 'community' : isMeRow(path) ? 'me' : null);

/** Pages from which a community is run. Its members' chats belong to the messages. */
export const isTeamPage = (path: string) =>
  standsBesideTools(path) || (isStaffOnlyRoute(path) && !/^\/community\/[^/]+\/inbox(?:\/|$)/.test(path));
