import type { BrowserContext, Page } from 'playwright-core';

interface Visit {
  /** From the start of the navigation until the text is on the display. */
  ms: number;
  /** Compressed JavaScript that came until then. */
  scriptBytes: number;
}

/** Runs in the page from its first moment: notes when a text has been drawn. */
const watchFor = (text: string) => {
  const look = () => {
    if (document.body?.innerText.includes(text) && document.fonts.status === 'loaded')
      requestAnimationFrame(() =>
        setTimeout(() => Object.assign(globalThis, { drawnAt: performance.now() })),
      );
    else requestAnimationFrame(look);
  };
  look();
};

/** A cheap phone on a mobile network. */
async function slowDown(page: Page) {
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  await session.send('Network.emulateNetworkConditions', {
    offline: false,
    latency: 100,
    downloadThroughput: (4 * 1024 * 1024) / 8,
    uploadThroughput: (1024 * 1024) / 8,
  });
}

/** Opens a page and measures until this text is there. */
export async function visit(context: BrowserContext, url: string, text: string): Promise<Visit> {
  const page = await context.newPage();
  await slowDown(page);
  await page.addInitScript(`(${watchFor})(${JSON.stringify(text)})`);
  await page.goto(url, { waitUntil: 'commit' });
  const ms = await page
    .waitForFunction(() => (globalThis as { drawnAt?: number }).drawnAt, undefined, { timeout: 60_000 })
    .then((handle) => handle.jsonValue());
  const scriptBytes = await page.evaluate((end) => {
    const entries = performance.getEntriesByType('resource') as PerformanceResourceTiming[];
    return entries
      .filter(({ name, responseEnd }) => new URL(name).pathname.endsWith('.js') && responseEnd <= end!)
      .reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0);
  }, ms);
  await page.close();
  return { ms: ms!, scriptBytes };
}
