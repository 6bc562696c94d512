/*
 * Plays the settings of a community with two people at work, and with saves that fail. In the
 * first journey a creator gives a moderator the right to the settings, reads the name that the
 * moderator saved, and takes the right back while the moderator's page is still open. In the
 * second, a refused file and a refused save must leave what was typed in place until a later save
 * succeeds.
 */
import assert from 'node:assert/strict';

import { demoId } from '@/service/frame/ids';

import { button, field, pickFiles, press, see } from './frame/acts';
import type { Journeys } from './frame/Stage';

const RIVERSIDE = demoId('community riverside');
const at = (path: string) => `/community/${RIVERSIDE}/${path}`;

export const journeys: Journeys = {
  'settings: a colleague is let in, saves, and is let out again': async (stage) => {
    const creator = await stage.openApp({ as: 'creator', path: at('settings') });
    await field(creator, 'Name').waitFor();
    // The click turns the checkbox over, so the same steps let the moderator in at the first call
    // and out at the second.
    const switchSettings = async () => {
      await creator.goto(stage.web + at('team'));
      await press(creator, 'Sunita Rao');
      await creator.getByRole('checkbox', { name: 'Settings', exact: true }).click();
      await press(creator, 'Save changes');
      await see(creator, 'Saved');
    };
    await switchSettings();
    // The creator's app is left before the name changes, so that it can't follow the change while
    // open and has to come back with what it knew before.
    await creator.goto('about:blank');

    const sunita = await stage.openApp({ as: 'moderator', path: at('settings') });
    await field(sunita, 'Name').fill('Riverside Striders');
    await press(sunita, 'Save changes');
    await see(sunita, 'Changes saved');

    // The slow answer leaves 1.5 seconds in which an old name could show up in the field. The
    // field may appear only with the new one.
    stage.rule({ method: 'GET', path: `/v1/communities/${RIVERSIDE}`, delayMs: 1500 });
    await creator.goto(stage.web + at('settings'));
    // The name of before is still on this phone: nothing is typed over it.
    await field(creator, 'Name').waitFor();
    assert.equal(await field(creator, 'Name').inputValue(), 'Riverside Striders');
    stage.clearRules();

    await switchSettings();
    await see(sunita, 'Your role can’t change this');
  },

  'settings: a wrong file and a refused save lose nothing': async (stage) => {
    const page = await stage.openApp({ as: 'creator', path: at('settings') });
    // Name and type both say PNG, but the bytes begin like a PDF: only a look at the content can
    // refuse it.
    const pdf = { name: 'logo.png', mimeType: 'image/png', buffer: Buffer.from('%PDF-1.7 not a picture') };
    await pickFiles(button(page, 'Community picture').last(), pdf);
    await see(page, /^That file is not a picture/);

    await field(page, 'Name').fill('Riverside Striders');
    stage.rule({
      method: 'PATCH',
      path: `/v1/communities/${RIVERSIDE}`,
      status: 409,
      body: { code: 'community.busy', message: 'Not now' },
      times: 1,
    });
    await press(page, 'Save changes');
    await see(page, 'Not now');
    // The title still has the old name while the field keeps the new one: a refused save changes
    // neither.
    await see(page, 'Settings · Riverside Runners');
    assert.equal(await field(page, 'Name').inputValue(), 'Riverside Striders');
    stage.troubles.splice(0);
    await button(page, 'Save changes').click();
    await see(page, 'Changes saved');
    await page.goto(stage.web + at('growth/audit'));
    await see(page, 'Today');
    await page
      .getByRole('button', { name: /Riverside Striders/ })
      .first()
      .waitFor();
  },
};
