import { lateSheet } from './lateSheet';

/** A `MoreMenu` for a page that people open to read or write: its code comes after that of the page. */
export const LateMenu = lateSheet(async () => (await import('@/kit/buttons/MoreMenu')).MoreMenu);
