import type { Browser, BrowserContextOptions } from 'playwright-core';

import { lookFirst } from './lookFirst';
import { laterMs, putForward } from './otherClock';

/** A browser profile of its own, in India. */
export async function openProfile(browser: Browser, options: BrowserContextOptions = {}) {
  const context = await browser.newContext({
    locale: 'en-IN',
    timezoneId: 'Asia/Kolkata',
    reducedMotion: 'reduce',
    // Each page comes from the build at hand; what a worker would keep is tried on its own.
    serviceWorkers: 'block',
    ...options,
  });
  // Functions sent to a page carry this mark of the compiler that runs these scripts.
  await context.addInitScript('globalThis.__name = (it) => it');
  if (laterMs) await context.addInitScript(putForward, laterMs);
  context.on('page', lookFirst);
  return context;
}
