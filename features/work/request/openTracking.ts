import { openInBrowser } from '@/device/links/openInBrowser';

/** The link was typed by somebody: only a page of the web opens. */
export const openTracking = (url: string) => openInBrowser(url);
