import { FULL_SCREEN, isAtOrBelow, isImmersive } from './fullScreen';
import { isCommunityRoot, isGroupThread } from './wideLayoutOf';
import { isWideToolRoot } from './wideToolOf';

export interface WideLevel {
  /** 2 for a page that is opened from one of the first level. */
  level: 1 | 2;
  fullScreen?: true;
  /** False where neither rails nor bars are drawn. */
  chrome?: false;
  back?: true;
}

interface PathTests {
  /** A first-level page outside of communities. */
  root: (path: string) => boolean;
  /** A page that a row of such a page opens. */
  row: (path: string) => boolean;
}

const isGroupSubPage = (path: string) =>
  /^\/community\/[^/]+\/groups\/(?:new|[^/]+\/(?:settings|poll|topics))$/.test(path);

export function wideLevelOf(path: string, { root, row }: PathTests): WideLevel {
  if (FULL_SCREEN.some((shape) => shape.test(path)) || (isImmersive(path) && !isAtOrBelow(path, '/reels')))
    return { level: 1, fullScreen: true, chrome: false };
  if (!path.startsWith('/community/')) {
    if (root(path)) return { level: 1 };
    return { level: row(path) || /\/x1(\/|$)|\/(new|edit)$/.test(path) ? 2 : 1 };
  }
  if (isCommunityRoot(path)) return { level: 1, back: true, fullScreen: true };
  if (isGroupSubPage(path)) return { level: 2 };
  return { level: isGroupThread(path) || isWideToolRoot(path) ? 1 : 2 };
}
