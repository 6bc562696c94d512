import { setTimeout as wait } from 'node:timers/promises';

import type { Locator, Page } from 'playwright-core';

/** A little longer than the app waits with what has come up under a thumb. */
const LOOK_MS = 800;
const REACH = 32;
/** Nobody presses a thing, answers what it asks and presses it again sooner. */
const AGAIN_MS = 2000;

interface Pressed {
  x: number;
  y: number;
  at: number;
}

let isInstalled = false;

/**
 * People look at what has come up where they have just pressed before they press there again, and the app takes
 * anything faster for a double tap, also when a question was answered in between. Scripts press as soon as they can,
 * so their clicks learn to look.
 */
export function lookFirst(page: Page) {
  if (isInstalled) return;
  isInstalled = true;
  const locators = Object.getPrototypeOf(page.locator('body')) as Locator;
  const { click } = locators;
  const pressed = new WeakMap<Page, Pressed[]>();
  locators.click = async function (this: Locator, options) {
    await this.waitFor({ timeout: options?.timeout });
    // What is drawn anew meanwhile is found again by the click itself.
    await this.scrollIntoViewIfNeeded({ timeout: options?.timeout }).catch(() => undefined);
    const box = await this.boundingBox();
    if (box) {
      const now = { x: box.x + box.width / 2, y: box.y + box.height / 2, at: Date.now() };
      const before = (pressed.get(this.page()) ?? []).filter(
        ({ at }, index) => index === 0 || now.at - at < AGAIN_MS,
      );
      pressed.set(this.page(), [now, ...before]);
      if (before.some(({ x, y }) => Math.hypot(now.x - x, now.y - y) <= REACH)) await wait(LOOK_MS);
    }
    return click.call(this, options);
  };
}
