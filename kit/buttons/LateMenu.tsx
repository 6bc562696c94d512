import { lateSheet } from '../sheet/lateSheet';

/** A `MoreMenu` for a page that people open to read or write: its code comes after that of the page. */
export const LateMenu = lateSheet(async () => (await import('./MoreMenu')).MoreMenu);
