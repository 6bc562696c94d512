/*
 * Maps a path to the panes of a wide window and to where back leads, with the person's origin and
 * role as hints. The conditions run from top to bottom and the first match wins; what none of them
 * takes is a plain page with history behind it.
 */
import { type CatalogueEntry, isWideToolRoot, wideToolOf } from './wideToolOf';

/** What a wide window shows for a path, and where "back" leads there. */
export interface WideLayout {
  left: 'none' | 'chats-list' | 'community-groups' | 'manage-tools';
  right: 'redirect' | 'thread' | 'community-page' | 'page';
  back: 'none' | 'history' | 'community-page' | 'pane-first-level';
  bottomBar: false;
  legacy: false;
}

export interface WideLayoutOptions {
  search?: { communityId?: string; group?: string };
  /** The place that the person came from. */
  from?: string;
  /** The person runs the community of the path. */
  runsHere?: boolean;
  catalogue?: readonly CatalogueEntry[];
}

export const isCommunityRoot = (path: string) => /^\/community\/[^/]+\/?$/.test(path);
export const isGroupThread = (path: string) => /^\/community\/[^/]+\/groups\/[^/]+\/?$/.test(path);

const layout = (
  left: WideLayout['left'],
  right: WideLayout['right'],
  back: WideLayout['back'],
): WideLayout => ({ left, right, back, bottomBar: false, legacy: false });

export function wideLayoutOf(
  path: string,
  { search, from, runsHere, catalogue }: WideLayoutOptions = {},
): WideLayout {
  // `/` without a `communityId` falls through to the plain page at the end.
  if ((path === '/' || path === '') && search?.communityId) return layout('none', 'redirect', 'none');
  if (path === '/messages') return layout('chats-list', 'thread', 'none');
  if (isCommunityRoot(path)) return layout('none', 'community-page', 'history');
  if (isGroupThread(path))
    return from === 'messages'
      ? layout('chats-list', 'thread', 'none')
      : layout('community-groups', 'thread', 'community-page');
  // A tool's root, such as `/community/C/members`, has no back, while `/community/C/members/M`
  // returns to the pane's first level. Without `runsHere` both are plain pages.
  if (runsHere && path.startsWith('/community/') && wideToolOf(path, search?.group, catalogue))
    return layout('manage-tools', 'page', isWideToolRoot(path) ? 'none' : 'pane-first-level');
  return layout('none', 'page', 'history');
}
