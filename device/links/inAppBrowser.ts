interface InAppBrowser {
  /** The page's own address. */
  address: string;
  /** Opens this page in Chrome, on Android. */
  chromeLink: string | null;
}

/** The app is no page in another app's browser. */
export const inAppBrowser = (): InAppBrowser | null => null;
