/*
 * Plays the making of a form in the browser: leaving it, drafts, price typing, the rich text
 * editor and the AI texts. The form is opened either by a full page load or from the start page,
 * which matters when the browser's history is tested. The details are written inside an iframe, so
 * they are reached through `editor`, while the other fields and buttons belong to the page itself.
 * The AI journey also sets rules on the platform and counts the calls that reached it.
 */
import assert from 'node:assert/strict';

import type { Page } from 'playwright-core';

import { demoId } from '@/service/frame/ids';

import { field, press, see } from './frame/acts';
import type { Journeys, Stage } from './frame/Stage';

const path = `/gallery-forms?communityId=${demoId('community riverside')}`;
const QUESTION = 'Leave without saving?';

/**
 * A locator looks the frame up anew at each use, so it still works after the iframe has been
 * replaced.
 */
const editor = (page: Page) => page.frameLocator('iframe').getByRole('textbox');
const openForm = (stage: Stage) => stage.openApp({ as: 'creator', path });

/** As a link inside the app does: the page before stays in the browser's history. */
async function openFormFromHome(stage: Stage) {
  const page = await stage.openApp({ as: 'creator' });
  await see(page, 'Riverside Runners');
  await page.evaluate((to) => {
    // `pushState` changes the address without any event, so `popstate` is sent by hand for the app
    // to notice.
    history.pushState(null, '', to);
    dispatchEvent(new PopStateEvent('popstate'));
  }, path);
  return page;
}

export const journeys: Journeys = {
  'a changed form asks before it is left, and comes back as a draft': async (stage) => {
    const page = await openForm(stage);
    await see(page, 'Manage · Riverside Runners');
    await field(page, 'Name').fill('Hill repeats');
    await press(page, 'Back');
    await see(page, QUESTION);
    await press(page, 'Keep editing');
    assert.equal(await field(page, 'Name').inputValue(), 'Hill repeats');
    await press(page, 'Back');
    // The form has a "Save draft" button too, so this one is looked for in the question only.
    await page.getByRole('alertdialog').getByRole('button', { name: 'Save draft' }).click();
    await page.waitForURL((url) => !url.pathname.includes('gallery'));

    // A full load drops what the page held in memory, so the draft has to come from where it was
    // saved.
    await page.goto(new URL(path, page.url()).href);
    await see(page, 'Your draft');
    await press(page, 'Open');
    assert.equal(await field(page, 'Name').inputValue(), 'Hill repeats');
    await field(page, 'Name').fill('Hill repeats, twice');
    await press(page, 'Save draft');
    await see(page, 'Draft saved');
    await field(page, 'Name').fill('Hills');
    await press(page, 'Back');
    await press(page, 'Keep editing');
    await press(page, 'Publish');
    await page.waitForURL((url) => !url.pathname.includes('gallery'));
    await page.goto(new URL(path, page.url()).href);
    // `count` does not wait and would be 0 on a page still loading, so the form must be there
    // first.
    await field(page, 'Name').waitFor();
    assert.equal(await page.getByText('Your draft').count(), 0);
  },

  'a changed form asks when the browser goes back': async (stage) => {
    const page = await openFormFromHome(stage);
    await field(page, 'Name').fill('Hill repeats');
    await page.evaluate(() => history.back());
    await press(page, 'Keep editing');
    // The address has already changed when a page hears of a step back, so staying must end with
    // the form's address in place.
    await page.waitForURL(/gallery-forms/);
    assert.equal(await field(page, 'Name').inputValue(), 'Hill repeats');
    // Having stayed once must not use up the question: the second step back asks again.
    await page.evaluate(() => history.back());
    await press(page, 'Leave');
    await field(page, 'Name').waitFor({ state: 'detached' });
    await page.waitForURL((url) => url.pathname === '/');
  },

  'a form groups a price while it is typed, and the cursor stays': async (stage) => {
    const page = await openForm(stage);
    const price = field(page, 'Price');
    await price.pressSequentially('1x299.999');
    // The letter and the third decimal are dropped, and a comma is set: 1x299.999 becomes
    // 1,299.99.
    assert.equal(await price.inputValue(), '1,299.99');
    await price.press('Home');
    await price.press('ArrowRight');
    await price.pressSequentially('456');
    // Typed after the leading 1, the digits make 1456299.99, grouped by three and then by twos.
    // The cursor must stay behind the 6 although commas move around it: two Backspaces then take
    // the 6 and the 5, which leaves 14,299.99.
    assert.equal(await price.inputValue(), '14,56,299.99');
    await price.press('Backspace');
    await price.press('Backspace');
    assert.equal(await price.inputValue(), '14,299.99');
  },

  'the details of a form take marks and pasted lists, and nothing else': async (stage) => {
    const page = await openForm(stage);
    await editor(page).click();
    await page.keyboard.type('2*3 laps ');
    await press(page, 'Bold');
    // The press on Bold happens outside the iframe. Typing on before the focus is back and the
    // mark is on would lose letters or leave them plain.
    await editor(page).and(page.frameLocator('iframe').locator(':focus')).waitFor();
    await page.waitForFunction(() =>
      document.querySelector('[aria-label=Bold]')?.outerHTML.includes('"true"'),
    );
    await page.keyboard.type('fast');
    // 9 for "2*3 laps " and 4 for "fast"; the other 4 fit a mark of two signs on either side of
    // the bold word.
    await see(page, '17 / 3,000');
    await page.keyboard.press('Enter');
    await editor(page).evaluate((element) => {
      const clipboardData = new DataTransfer();
      clipboardData.setData(
        'text/html',
        `<p onclick="steal()"><a href="https://example.test">Bring</a><img src=x onerror="steal()"><script>steal()</script></p>
        <p class=MsoListParagraphCxSpFirst><span style="mso-list:Ignore">·</span>water</p>
        <p class=MsoListParagraphCxSpLast>o&nbsp;a <em style="color:red">cap</em></p>`,
      );
      // The browser inserts nothing for a paste event made by a script, so whatever appears was
      // put there by the editor's own handler.
      element.dispatchEvent(new ClipboardEvent('paste', { clipboardData, bubbles: true, cancelable: true }));
    });
    // Paragraphs of a word processor's list become list items. Their bullets go, whether marked as
    // ignorable or written as a plain "o" with a space.
    assert.deepEqual(await editor(page).locator('li').allInnerTexts(), ['water', 'a cap']);
    assert.doesNotMatch(await editor(page).innerHTML(), /steal|href|<img|red/);
    // The origin "null" is an opaque one: scripts in the frame cannot reach the app's document or
    // storage.
    assert.equal(await editor(page).evaluate(() => window.origin), 'null');
    // `see` does not look into iframes, so this is the text outside the editor. The typed asterisk
    // has become another character, ∗, which is not taken for a mark.
    await see(page, '2∗3 laps');
    await see(page, 'a cap');
    // The editor goes on showing what is not saved.
    await editor(page).evaluate(
      (_, text) => document.execCommand('insertText', false, text),
      'a'.repeat(3000),
    );
    await see(page, /^Only the first 3,000 letters/);
  },

  'the details of a form keep up with fast typing, and with the dark': async (stage) => {
    const page = await openForm(stage);
    await editor(page).click();
    await (await page.context().newCDPSession(page)).send('Emulation.setCPUThrottlingRate', { rate: 6 });
    const text = 'Twelve easy kilometres along the river, and chai at the end.';
    await page.keyboard.type(text);
    // Without marks the counter equals the length of the text, 60. Once it shows that, the page
    // has caught up with the last key.
    await see(page, `${text.length} / 3,000`);
    assert.equal(await editor(page).innerText(), text);

    // A handle stays with this one element, where a locator would find its successor. So the light
    // frame itself must go before the text is looked for in the dark one.
    const light = await page.locator('iframe').elementHandle();
    await page.emulateMedia({ colorScheme: 'dark' });
    await light?.waitForElementState('hidden');
    await editor(page).getByText(text).waitFor();
  },

  'AI drafts the texts of a form, and says why when it cannot': async (stage) => {
    const page = await openForm(stage);
    const asked = () => stage.calls('POST', /ai\/describe/);
    await press(page, 'Draft with AI');
    await see(page, 'Add a title first');
    await field(page, 'Name').fill('Hill repeats');
    await press(page, 'Draft with AI');
    await editor(page).getByText('Hill repeats').first().waitFor();
    await editor(page).fill('My own words');
    await press(page, 'Draft with AI');
    await press(page, 'Undo');
    await editor(page).getByText('My own words').waitFor();

    await press(page, 'Write with AI');
    await field(page, 'Facts').fill('six climbs');
    await press(page, 'Write it');
    await see(page, 'AI draft');
    stage.rule({
      method: 'POST',
      path: '*/ai/describe',
      status: 503,
      body: { message: 'AI rests' },
      times: 1,
    });
    await page.getByRole('radio', { name: 'Festive' }).click();
    await page.getByRole('dialog').getByRole('alert').filter({ hasText: 'AI rests' }).first().waitFor();
    // Two drafts, one "Write it" and the change to Festive make 4. The press without a title sent
    // nothing, and the 503 was not tried again.
    assert.equal(asked().length, 4);
    await press(page, 'Use this');
    // The failed rewrite leaves the earlier draft in place, so "Use this" still has its text.
    assert.match(await field(page, 'What it’s about').inputValue(), /six climbs/i);

    stage.rule({ method: 'POST', path: '*/ai/describe', status: 403, body: { code: 'plan.pro_required' } });
    await press(page, 'Write with AI');
    await press(page, 'Rewrite');
    await see(page, 'Writing with AI needs the Pro plan.');
  },
};
