import assert from 'node:assert/strict';

import type { Page } from 'playwright-core';

import { demoId } from '@/service/frame/ids';

import { see } from './frame/acts';
import type { Journeys, Stage } from './frame/Stage';

/** Shows some of the kit's pieces. Their page brings all of them, which takes a busy machine a while. */
async function openPieces(stage: Stage, section: string, more: Parameters<Stage['openApp']>[0] = {}) {
  const page = await stage.openApp({ path: `/gallery?section=${section}`, ...more });
  await page.getByTestId('gallery').waitFor({ timeout: 30_000 });
  return page;
}

const wide = { viewport: { width: 1280, height: 800 } };
const isFocused = (page: Page) => page.evaluate(() => document.activeElement?.tagName);

export const journeys: Journeys = {
  'a link is checked and tidied when its field is left': async (stage) => {
    const page = await openPieces(stage, 'Panes');
    const link = page.getByRole('textbox', { name: 'Shop link' });
    const wrong = page.getByText("This doesn't look like a link.");
    await link.fill('shop');
    assert.equal(await wrong.count(), 0);
    await link.blur();
    await wrong.waitFor();
    await link.fill('shopp');
    assert.equal(await wrong.count(), 0);
    await link.fill('shop.example.com/x y');
    await link.blur();
    assert.equal(await link.inputValue(), 'https://shop.example.com/xy');
  },

  'who says why, on a small phone with its keyboard up, sees what they write': async (stage) => {
    const request = demoId('work request riverside neha');
    const path = `/community/${demoId('community riverside')}/work/${request}`;
    const page = await stage.openApp({ as: 'creator', path, language: 'hi' });
    await page.getByRole('button', { name: 'यह मुझसे नहीं बनेगा' }).click();
    await page.setViewportSize({ width: 320, height: 320 });
    const field = page.getByRole('dialog').getByRole('textbox');
    await field.focus();
    await field.evaluate((it) => it.scrollIntoView({ block: 'nearest' }));
    const seen = await field.evaluate(
      (it) =>
        new Promise<number>((answer) =>
          new IntersectionObserver(([shown]) => answer(shown!.intersectionRect.height)).observe(it),
        ),
    );
    assert(seen > 80, `${seen} px of the field are in sight`);
  },

  'a day and a time are picked one after the other, or not at all': async (stage) => {
    const page = await openPieces(stage, 'Bars');
    const dialog = page.getByRole('dialog');
    const field = page.getByRole('button', { name: /^Deal ends/ });
    await field.click();
    await dialog.getByRole('button', { name: 'Done' }).click();
    await see(page, 'Pick a time');
    await dialog.getByRole('button', { name: 'Cancel' }).click();
    await dialog.waitFor({ state: 'detached' });
    assert.match((await field.getAttribute('aria-label')) ?? '', /Pick a date$/);

    await field.click();
    await dialog.getByRole('button', { name: 'Done' }).click();
    await see(page, 'Pick a time');
    await dialog.getByRole('textbox').first().fill('7');
    await dialog.getByRole('textbox').last().fill('04');
    await dialog.getByRole('radio', { name: 'pm' }).click();
    await dialog.getByRole('button', { name: 'Done' }).click();
    await page.getByRole('button', { name: /^Deal ends, \w{3} \d{1,2} \w{3}( \d{4})?, 7:04 pm$/ }).waitFor();
  },

  'a day is picked in a browser that shows all things larger': async (stage) => {
    // What a laptop of 1366 × 768 has left at 150%.
    const page = await openPieces(stage, 'Bars', { viewport: { width: 910, height: 407 } });
    await page.getByRole('button', { name: /^Deal ends/ }).click();
    const dialog = page.getByRole('dialog');
    await dialog.getByRole('radio').last().click();
    await dialog.getByRole('button', { name: 'Done' }).click();
    await see(page, 'Pick a time');
  },

  'a menu stands beside its button, and Escape closes it alone': async (stage) => {
    const page = await openPieces(stage, 'Bars', wide);
    const more = page.getByRole('button', { name: 'More' });
    const menu = page.getByRole('menu');
    await more.click();
    assert.equal((await menu.boundingBox())?.width, 320);
    await page.keyboard.press('Escape');
    await menu.waitFor({ state: 'detached' });
    assert.match(page.url(), /section=Bars/);
    await more.click();
    await menu.getByRole('button', { name: 'Follow' }).click();
    await menu.waitFor({ state: 'detached' });
  },

  'a sheet takes the focus from the field below and gives it to its own': async (stage) => {
    const page = await openPieces(stage, 'Sheet');
    await page.getByRole('textbox', { name: 'Under the sheet' }).press('Enter');
    await page.getByRole('dialog').getByRole('textbox').waitFor();
    await page.waitForFunction(() => document.activeElement?.closest('[role=dialog]'));
    await page.keyboard.type('Asha');
    assert.equal(await page.getByRole('dialog').getByRole('textbox').inputValue(), 'Asha');
    await page.keyboard.press('Escape');
    await page.getByRole('dialog').waitFor({ state: 'detached' });
    await page.waitForTimeout(300);
    assert.notEqual(await isFocused(page), 'INPUT');
  },

  'a list that was never loaded says when the phone is offline': async (stage) => {
    const page = await openPieces(stage, 'States');
    const loading = page.getByRole('progressbar', { name: 'Loading' });
    await loading.first().waitFor();
    const before = await loading.count();
    await page.context().setOffline(true);
    await see(page, "It loads when you're back online.");
    await page.context().setOffline(false);
    await page.waitForFunction(
      (count) => document.querySelectorAll('[role=progressbar]').length === count,
      before,
    );
  },

  'groups that come with a product keep the length that was picked': async (stage) => {
    const page = await openPieces(stage, 'Included groups', { as: 'creator' });
    const card = page.getByText('Groups that come with it').first();
    await card.waitFor();
    const group = page.getByRole('checkbox').first();
    await group.click();
    await see(page, /^How long buyers keep/);
    await page.getByRole('radio', { name: 'Days' }).first().click();
    const days = page.getByRole('textbox', { name: 'Days' }).first();
    assert.equal(await days.inputValue(), '30');
    await days.fill('');
    await see(page, 'Pick 1 to 3,650 days.');
    await days.fill('36k5');
    assert.equal(await days.inputValue(), '365');
    await see(page, 'Counted from the day they buy.');
    assert.equal(stage.calls('PUT', /included-groups/).length, 0);
  },
};
