import type { BrowserName } from './browserName';

type Names = [name: string, sign: RegExp][];

/** Most browsers also claim to be an older one: the first that fits counts. */
const BROWSERS: Names = [
  ['Samsung Internet', /SamsungBrowser\//],
  ['UC Browser', /UCBrowser\//],
  ['Opera', /OPR\/|Opera/],
  ['Edge', /Edg(?:e|A|iOS)?\//],
  ['Firefox', /Firefox\/|FxiOS\//],
  ['Chrome', /Chrome\/|CriOS\//],
  ['Safari', /Safari\//],
];

const SYSTEMS: Names = [
  ['Windows', /Windows/],
  ['Android', /Android/],
  ['iOS', /iPhone|iPad/],
  ['macOS', /Mac OS X/],
  ['ChromeOS', /CrOS/],
  ['Linux', /Linux/],
];

const nameIn = (names: Names, agent: string) => names.find(([, sign]) => sign.test(agent))?.[0] ?? null;

/** What people call the browser that the page is open in, and the system below it. */
export const browserName = (agent = navigator.userAgent): BrowserName => ({
  browser: nameIn(BROWSERS, agent),
  system: nameIn(SYSTEMS, agent),
});
