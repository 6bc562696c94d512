interface InAppBrowser {
  /** Of the page that the person came for. */
  address: string;
  /** Opens it in Chrome, on Android. */
  chromeLink: string | null;
}

/** The app is no page in another app's browser. */
export const inAppBrowser = (_cameFor: string | null): InAppBrowser | null => null;
