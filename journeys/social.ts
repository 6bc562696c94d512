/*
 * Runs two journeys through a community's growth pages as its creator, with stage rules that make
 * a chosen request go wrong once. The first links an account, saves a rule whose answer is lost,
 * and sends a queued post; the second has a switch refused and then accepted. Both compare what
 * the page shows with the requests the stage recorded, and the second also reads the service's own
 * data.
 */
import assert from 'node:assert/strict';

import { demoId } from '@/service/frame/ids';
import { communityBy } from '@/service/world/access';

import { press, see } from './frame/acts';
import type { Journeys } from './frame/Stage';

const riverside = demoId('community riverside');
const GROWTH = `/community/${riverside}/growth`;

export const journeys: Journeys = {
  'social: an account is linked, a rule whose answer was lost is made once, and a post goes out': async (
    stage,
  ) => {
    const page = await stage.openApp({ as: 'creator', path: `${GROWTH}/social` });
    // The wait for the popup starts before the press, since a popup that opened earlier would be
    // missed.
    const [network] = await Promise.all([page.waitForEvent('popup'), press(page, 'Finish: YouTube')]);
    await network.getByRole('button', { name: 'Allow' }).click();
    await see(page, '@meera');

    await press(page, 'New rule');
    await page.getByRole('radio', { name: /^YouTube/ }).click();
    await page.getByRole('checkbox', { name: 'First 5K' }).click();
    // Must be set before Save is pressed. The rule still has to appear on the page, with exactly
    // one matching POST recorded.
    stage.rule({ method: 'POST', path: '/v1/communities/*/social/rules', lose: true, times: 1 });
    await press(page, 'Save');
    await see(page, /^First 5K$/);
    assert.equal(stage.calls('POST', /\/social\/rules$/).length, 1);

    await page.getByText('Posting queue').filter({ visible: true }).first().click();
    await press(page, /^Post now: 86 of us/);
    await page.getByRole('radio', { name: /^Posted/ }).click();
    await see(page, /^86 of us/);
    await see(page, /^Posted \d/);
  },

  'social: copying is switched off in all groups, and on again when the platform refuses': async (stage) => {
    const page = await stage.openApp({ as: 'creator', path: `${GROWTH}/protection` });
    const copying = page.getByRole('switch', { name: 'Copy and forward' }).filter({ visible: true });
    stage.rule({ method: 'PUT', path: '/v1/communities/*/protection', status: 500, times: 1 });
    await copying.click();
    // The page may still say "copying on" from before the click, so the next check counts only
    // once the request has been made.
    await stage.until(() => stage.calls('PUT', /\/protection$/).length === 1);
    await see(page, /copying on$/);
    // The refusal was good for one request, so this second press gets through.
    await copying.click();
    await see(page, /copying off$/);
    const { groups } = communityBy(stage.platform.service.world, riverside);
    // Polls the groups fetched above, so it relies on their settings being changed in place.
    await stage.until(() => groups.every(({ settings }) => !settings.copyForwardEnabled));
  },
};
