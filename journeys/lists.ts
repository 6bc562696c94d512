import assert from 'node:assert/strict';

import { demoId } from '@/service/frame/ids';

import { see } from './frame/acts';
import type { Journeys } from './frame/Stage';

const community = demoId('community riverside');
const crew = `/community/${community}/groups/${demoId('group riverside crew')}`;

export const journeys: Journeys = {
  'a next page of the feed that fails can be tried again': async (stage) => {
    const path = '/v1/me/groups/channel-posts';
    stage.rule({ method: 'GET', path: `${path}?*before=*`, status: 400 });
    const page = await stage.openApp({ as: 'member', viewport: { width: 390, height: 9000 } });
    await page.getByRole('tab', { name: 'Feed', exact: true }).click();
    await see(page, 'Couldn’t load more');
    stage.clearRules();
    stage.calm();
    stage.forgetCalls();
    await page.getByRole('button', { name: /try again|retry/i }).click();
    await stage.until(() => stage.calls('GET', /channel-posts.*before=/).length > 0);
    await page.getByText('Couldn’t load more').waitFor({ state: 'detached' });
  },

  'who has read a post cannot be told when the read fails': async (stage) => {
    stage.rule({ method: 'GET', path: '*/seen', status: 400 });
    const page = await stage.openApp({ as: 'creator', path: crew });
    await page.getByRole('button', { name: /read up to here/ }).click();
    await see(page, 'Couldn’t load this');
    assert.equal(await page.getByText(/Nobody has read|0 members/).count(), 0);
    stage.clearRules();
    stage.calm();
    await page
      .getByRole('dialog')
      .getByRole('button', { name: /try again|retry/i })
      .click();
    await see(page, /ha(s|ve) read this far/);
  },
};
