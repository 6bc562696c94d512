import { browsePlace } from '../tabs/browsePlace';
import { TAB_ROOTS, tabAt, type TabRoute } from '../tabs/tabRoutes';
import { isImmersive } from '../wide/fullScreen';

/** A lesson draws its own panes. */
export const selfPaned = (path: string) => /^\/courses\/[^/]+\/lessons\//.test(path);

/** Pages that draw their own frame. */
export const selfManaged = (path: string) =>
  TAB_ROOTS.has(path) || selfPaned(path) || path.startsWith('/community/') || isImmersive(path);

/** The place of some pages outside of communities. */
export function placeOf(path: string): TabRoute | null {
  if (/^\/(?:courses\/|hub\/|buy\/|subscriptions)/.test(path)) return 'hub';
  return path === '/notifications' ? 'index' : null;
}

/**
 * The place that a wide window's rail lights: a page that belongs to none keeps the one it was opened from, and one
 * of a community that was opened by its address lights that place.
 */
export const railPlaceOf = (path: string, last: string | null) =>
  tabAt(path) ??
  placeOf(path) ??
  browsePlace(path) ??
  last ??
  (path.startsWith('/community/') ? 'community' : null);
