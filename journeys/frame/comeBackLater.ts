import type { Page } from 'playwright-core';

import type { Stage } from './Stage';

/** Lets the page's next start find what it saved, days old. */
export async function comeBackLater(stage: Stage, page: Page, meanwhile: () => Promise<unknown>) {
  // What came last is saved within five seconds.
  await stage.quiet(6000);
  const address = page.url();
  await page.goto('about:blank');
  await meanwhile();
  await page.clock.setSystemTime(Date.now() + 10 * 60_000);
  await page.goto(address);
}
