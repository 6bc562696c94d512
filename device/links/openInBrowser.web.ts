import type { GestureResponderEvent } from 'react-native';

import { isWebAddress } from './isWebAddress';

export async function openInBrowser(url: string, _toolbarColor?: string): Promise<boolean> {
  if (!isWebAddress(url)) return false;
  window.open(url, '_blank', 'noopener,noreferrer');
  return true;
}

/** A real link, too: with a key held down, the browser opens it in a tab of its own. */
export const pageLink = (path: string, open: () => void) => ({
  href: path,
  onPress(event: GestureResponderEvent) {
    const { ctrlKey, metaKey, shiftKey } = event as unknown as MouseEvent;
    if (ctrlKey || metaKey || shiftKey) return;
    event.preventDefault();
    open();
  },
});

/** A real link: it can be reached with the keyboard, copied and opened in a tab of its own. */
export const webLink = (url: string) =>
  isWebAddress(url) ? { href: url, hrefAttrs: { target: '_blank', rel: 'noopener noreferrer' } } : {};
