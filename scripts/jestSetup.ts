import { deserialize, serialize } from 'node:v8';

import { laterMs, putForward } from './lib/otherClock';

if (laterMs) putForward(laterMs);

/** The test page has no media queries: every query answers "no" and never changes. */
if (typeof window !== 'undefined' && !window.matchMedia) {
  window.matchMedia = (query) =>
    ({
      matches: false,
      media: query,
      onchange: null,
      addEventListener: () => undefined,
      removeEventListener: () => undefined,
      addListener: () => undefined,
      removeListener: () => undefined,
      dispatchEvent: () => false,
    }) as MediaQueryList;
}

if (typeof window !== 'undefined') {
  globalThis.structuredClone ??= (value) => deserialize(serialize(value));
  /** The test page has no database: one in memory is loaded for the tests that ask for it. */
  Object.defineProperty(globalThis, 'indexedDB', {
    configurable: true,
    get: () => {
      require('fake-indexeddb/auto');
      return globalThis.indexedDB;
    },
  });
}
