import { openInBrowser } from '@/device/links/openInBrowser';

/** Shows a page of the product's web site over the app, its bar in the page's colour. */
export const previewLink = (url: string, toolbarColor?: string) => void openInBrowser(url, toolbarColor);
