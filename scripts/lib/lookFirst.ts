import { setTimeout as wait } from 'node:timers/promises';

import type { Locator, Page } from 'playwright-core';

/** A little longer than the app waits with what has come up under a thumb. */
const LOOK_MS = 800;
const REACH = 32;

let isInstalled = false;

/**
 * People look at what has come up where they have just pressed before they press there again, and the app takes
 * anything faster for a double tap. Scripts press as soon as they can, so their clicks learn to look.
 */
export function lookFirst(page: Page) {
  if (isInstalled) return;
  isInstalled = true;
  const locators = Object.getPrototypeOf(page.locator('body')) as Locator;
  const { click } = locators;
  const pressed = new WeakMap<Page, { x: number; y: number }>();
  locators.click = async function (this: Locator, options) {
    await this.waitFor({ timeout: options?.timeout });
    // What is drawn anew meanwhile is found again by the click itself.
    await this.scrollIntoViewIfNeeded({ timeout: options?.timeout }).catch(() => undefined);
    const box = await this.boundingBox();
    if (box) {
      const place = { x: box.x + box.width / 2, y: box.y + box.height / 2 };
      const before = pressed.get(this.page());
      pressed.set(this.page(), place);
      if (before && Math.hypot(place.x - before.x, place.y - before.y) <= REACH) await wait(LOOK_MS);
    }
    return click.call(this, options);
  };
}
