import * as WebBrowser from 'expo-web-browser';

import { isWebAddress } from './isWebAddress';

/** Opens a page of the web over the app, the browser's bar in the app's colour. Says whether it opened. */
export async function openInBrowser(url: string, toolbarColor?: string): Promise<boolean> {
  if (!isWebAddress(url)) return false;
  try {
    await WebBrowser.openBrowserAsync(url, {
      presentationStyle: WebBrowser.WebBrowserPresentationStyle.PAGE_SHEET,
      enableBarCollapsing: true,
      showTitle: true,
      toolbarColor,
    });
    return true;
  } catch {
    return false;
  }
}

/** What makes a run of text a link to a page of the app. */
export const pageLink = (_path: string, open: () => void) => ({ role: 'link' as const, onPress: open });

/** What makes a run of text a link to a page of the web. */
export const webLink = (url: string) =>
  isWebAddress(url) ? { role: 'link' as const, onPress: () => void openInBrowser(url) } : {};
