import assert from 'node:assert/strict';

import type { Page } from 'playwright-core';

import { demoId } from '@/service/frame/ids';

import { see } from './frame/acts';
import type { Journeys } from './frame/Stage';

const community = demoId('community riverside');
const groupId = demoId('group riverside crew');
const group = `/community/${community}/groups/${groupId}`;
const messages = `/v1/communities/${community}/groups/${groupId}/messages`;

const field = (page: Page) => page.getByRole('textbox', { name: 'Message' });
/** Among the messages, not in the field. */
const said = (page: Page, words: string) =>
  page.getByText(words, { exact: true }).and(page.locator(':not(textarea)'));
const press = (page: Page) => page.getByRole('button', { name: 'Send', exact: true }).click();

export const journeys: Journeys = {
  'a draft outlives a reload, and what is sent arrives once': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: group });
    const other = await stage.openApp({ as: 'creator', path: group });
    await see(page, 'Same steps');
    await see(other, 'Same steps');
    await field(page).fill('  hello from the bridge  ');
    await page.waitForTimeout(300);
    await page.reload();
    await see(page, 'Same steps');
    await page.waitForFunction(() =>
      [...document.querySelectorAll('input, textarea')].some(
        (each) => (each as HTMLInputElement).value === '  hello from the bridge  ',
      ),
    );

    stage.rule({ method: 'POST', path: `${messages}*`, delayMs: 1000 });
    stage.forgetCalls();
    await press(page);
    const sent = said(page, 'hello from the bridge');
    await sent.waitFor({ timeout: 900 });
    await see(other, 'hello from the bridge');
    assert.deepEqual(
      stage.calls('POST', /\/messages/).map(({ path, body }) => [path, (body as { body: string }).body]),
      [
        [`${messages}/check`, 'hello from the bridge'],
        [messages, 'hello from the bridge'],
      ],
    );
    await stage.quiet();
    assert.equal(await sent.count(), 1);
    assert.equal(await field(page).inputValue(), '');
  },

  'a refused message goes back to its writer': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: group });
    await see(page, 'Same steps');
    stage.rule({ method: 'POST', path: messages, status: 500, times: 1 });
    await field(page).fill('Once more');
    await press(page);
    await stage.until(() => stage.calls('POST', messages).length === 1);
    await stage.quiet();
    assert.equal(await said(page, 'Once more').count(), 0);
    assert.equal(await field(page).inputValue(), 'Once more');
    await press(page);
    await said(page, 'Once more').waitFor();
    assert.equal(stage.calls('POST', messages).length, 2);
    stage.troubles.splice(0);
  },

  'new messages stand under a line that stays while they are read': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: group });
    const line = page.getByRole('heading', { name: 'New messages' });
    await line.waitFor();
    const read = `/v1/communities/${community}/groups/${groupId}/read`;
    await stage.until(() => stage.calls('POST', read).length > 0);
    await stage.quiet();
    assert.equal(await line.count(), 1);

    await page.reload();
    await see(page, 'Same steps');
    await stage.quiet();
    assert.equal(await line.count(), 0);
  },
};
