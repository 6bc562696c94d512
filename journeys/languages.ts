import assert from 'node:assert/strict';

import type { Page } from 'playwright-core';

import { see, signOut } from './frame/acts';
import type { Journeys } from './frame/Stage';

/** The files with a table of Hindi texts; a language picker may hold a few words of it. */
const hindiFiles = (page: Page) =>
  page.evaluate(async () => {
    const urls = performance.getEntriesByType('resource').map(({ name }) => name);
    const scripts = urls.filter((url) => url.endsWith('.js'));
    const texts = await Promise.all(scripts.map(async (url) => (await fetch(url)).text()));
    return scripts.filter((_, at) => (texts[at]!.match(/[\u0900-\u097f]|\\u09[0-7]/g)?.length ?? 0) > 1000);
  });

export const journeys: Journeys = {
  'the account decides the language, then the phone': async (stage) => {
    const [english, hindi] = await Promise.all([
      stage.openApp({ as: 'member' }),
      stage.openApp({ as: 'member', locale: 'hi-IN' }),
    ]);
    await Promise.all([english, hindi].map(signOut));
    await see(hindi, 'साइन इन');
    await see(english, 'Sign in');
    assert.deepEqual(await hindiFiles(english), []);
    assert.notDeepEqual(await hindiFiles(hindi), []);
  },

  'a Hindi reader sees no English first': async (stage) => {
    stage.rule({ path: '*', delayMs: 300 });
    const opened = await stage.openApp({ locale: 'hi-IN' });
    const page = await opened.context().newPage();
    await page.addInitScript(() => {
      const seen = new Set<string>();
      Object.assign(globalThis, { seen });
      new MutationObserver(() => seen.add(document.body?.innerText ?? '')).observe(document, {
        subtree: true,
        childList: true,
        characterData: true,
      });
    });
    await page.goto(stage.web);
    await see(page, 'साइन इन');
    const seen = await page.evaluate(() => [...(globalThis as unknown as { seen: Set<string> }).seen]);
    assert.deepEqual(
      seen.filter((text) => text.includes('Sign in')),
      [],
    );
  },
};
