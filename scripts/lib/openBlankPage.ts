import type { Page } from 'playwright-core';

/** An empty page of the app's own address: it reaches the app's storage while the app does not run. */
export async function openBlankPage(page: Page, web: string) {
  const anything = '**/*';
  await page.route(anything, (route) => route.fulfill({ contentType: 'text/html', body: '<title></title>' }));
  await page.goto(web);
  await page.unroute(anything);
}
