import assert from 'node:assert/strict';

import { demoId } from '@/service/frame/ids';

import { button, see } from './frame/acts';
import type { Journeys } from './frame/Stage';

const community = `/community/${demoId('community riverside')}`;

export const journeys: Journeys = {
  'a creator sets the terms and the auto replies of the inbox, and a member meets them': async (stage) => {
    const page = await stage.openApp({ as: 'creator', path: `${community}/inbox?tab=priority` });
    await page.waitForURL(/messages\?filter=priority/);
    await page.goto(new URL(`${community}/inbox/settings`, page.url()).href);
    const field = (name: string) => page.getByRole('textbox', { name });
    await page.getByRole('button', { name: /^Limit per member/ }).click();
    await field('Limit per member').fill('250');
    await page.getByRole('button', { name: /^Credits per priority/ }).click();
    await field('Credits per priority message').fill('35');
    await see(page, '100 free messages a day');

    await page.getByRole('button', { name: /^Automatic replies/ }).click();
    await button(page, 'Add').first().click();
    await field('When').fill('bib, ,kit');
    await field('Your reply').fill('Bibs are handed out on Saturday.');
    const fails = { method: 'PUT', path: '*/auto-replies', status: 409, times: 1 };
    stage.rule({ ...fails, body: { code: 'busy', message: 'Not just now' } });
    const save = page.getByRole('dialog').getByRole('button', { name: 'Save' });
    await save.click();
    await see(page, 'Not just now');
    await save.click();
    await save.waitFor({ state: 'detached' });
    await see(page, 'Mentions “bib”, “kit”');
    stage.rule({ ...fails, body: { code: 'busy', message: 'Not switched' } });
    const first = page.getByRole('switch', { name: 'First message from anyone' });
    await first.click();
    await see(page, 'Not switched');
    assert.equal(await first.isChecked(), false);

    await page.goBack();
    await button(page, 'Save').click();
    await see(page, 'Message settings saved');

    const member = await stage.openApp({ as: 'member', path: `${community}/dm` });
    await see(member, /35/);
    await member.getByRole('textbox').fill('Where do I get my bib?');
    await button(member, 'Send message').click();
    await see(member, 'Bibs are handed out on Saturday.');
    await see(member, 'Automatic reply');
    stage.calm();
  },
};
