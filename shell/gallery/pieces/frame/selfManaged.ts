import { TAB_ROOTS } from '../../../tabs/tabRoutes';
import { isImmersive } from '../../../wide/fullScreen';

/** A lesson draws its own panes. */
export const selfPaned = (path: string) => /^\/courses\/[^/]+\/lessons\//.test(path);

/** Pages that draw their own frame. */
export const selfManaged = (path: string) =>
  TAB_ROOTS.has(path) || selfPaned(path) || path.startsWith('/community/') || isImmersive(path);
