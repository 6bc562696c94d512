import { isWebAddress } from './isWebAddress';

export async function openInBrowser(url: string, _toolbarColor?: string): Promise<boolean> {
  if (!isWebAddress(url)) return false;
  window.open(url, '_blank', 'noopener,noreferrer');
  return true;
}

/** A real link: it can be reached with the keyboard, copied and opened in a tab of its own. */
export const webLink = (url: string) =>
  isWebAddress(url) ? { href: url, hrefAttrs: { target: '_blank', rel: 'noopener noreferrer' } } : {};
