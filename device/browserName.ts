export interface BrowserName {
  browser: string | null;
  system: string | null;
}

/** An app runs in no browser. */
export const browserName = (): BrowserName | null => null;
