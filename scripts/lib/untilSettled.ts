import { setTimeout as wait } from 'node:timers/promises';

import type { Page } from 'playwright-core';

const QUIET_MS = 250;

/** Counts the calls of a page that have no answer yet. */
export function watchCalls(page: Page) {
  const open = new Set<unknown>();
  page.on('request', (request) => /fetch|xhr|script/.test(request.resourceType()) && open.add(request));
  page.on('requestfinished', (request) => open.delete(request));
  page.on('requestfailed', (request) => open.delete(request));
  return () => open.size;
}

/** Runs in the page: drawn, and neither a spinner nor a placeholder nor an unfinished picture in sight. */
const looksDone = () => {
  const inSight = (element: Element) => {
    const { width, height, top, bottom } = element.getBoundingClientRect();
    return width > 0 && height > 0 && bottom > 0 && top < innerHeight;
  };
  const waiting = document.querySelectorAll('[role=progressbar]:not([aria-valuenow]), [aria-busy=true]');
  return (
    document.body.innerText.trim() !== '' &&
    document.fonts.status === 'loaded' &&
    ![...waiting].some(inSight) &&
    [...document.images].every((image) => image.complete || !inSight(image))
  );
};

/** Waits until the page has been quiet for a moment; false when it still waits after `limitMs`. */
export async function untilSettled(page: Page, openCalls: () => number, limitMs = 5000): Promise<boolean> {
  const latest = Date.now() + 6 * limitMs;
  let end = Date.now() + limitMs;
  let open = openCalls();
  let quietSince = Date.now();
  while (Date.now() < end) {
    // On a busy machine a page may be slow without being stuck: time counts from the last call that came or went.
    if (open !== openCalls()) [open, end] = [openCalls(), Math.min(latest, Date.now() + limitMs)];
    if (openCalls() || !(await page.evaluate(looksDone).catch(() => false))) quietSince = Date.now();
    else if (Date.now() - quietSince >= QUIET_MS) return true;
    await wait(50);
  }
  return false;
}
