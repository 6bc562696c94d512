/*
 * Checks that counts and lists on a person's own page keep up with what is done elsewhere. One
 * journey answers a paid question and goes back to see it gone; the other takes away the network,
 * lets a removal fail, and repeats it with the network there.
 */
import assert from 'node:assert/strict';

import { button, press, pressText, see } from './frame/acts';
import { leaveSaved } from './frame/browserStore';
import type { Journeys } from './frame/Stage';

export const journeys: Journeys = {
  'a creator comes to the studio from their own page, and an answered question leaves its list': async (
    stage,
  ) => {
    const page = await stage.openApp({ as: 'creator', path: '/me' });
    await press(page, /^Manage, \d+/);
    await press(page, /1 paid question/);
    await page.waitForURL(/messages/);
    await pressText(page, /Neha/);
    await page.getByRole('textbox').filter({ visible: true }).last().fill('Walk on the days between.');
    await press(page, 'Send message');
    await see(page, /Priority answered/);
    await page.goBack();
    await page.goBack();
    // An absent button counts as hidden too, so the studio must be drawn before its absence means
    // anything.
    await see(page, /posts to check/);
    await button(page, /1 paid question/).waitFor({ state: 'hidden' });
    stage.calm();
  },

  'what was saved shows without a network, comes back when it cannot be taken out, and is counted': async (
    stage,
  ) => {
    const page = await stage.openApp({ as: 'moderator', path: '/me' });
    await see(page, '3 kept for later');
    await press(page, 'Saved');
    await see(page, 'Head torch');
    await leaveSaved(page, 'Head torch');
    // From here each request is dropped, so after the reload the saved item can only come from
    // what the browser kept.
    stage.rule({ path: '*', drop: true });
    await page.reload();
    await see(page, 'Head torch');
    const torch = page.getByRole('button', { name: 'More for Head torch' });
    const remove = async () => {
      await torch.click();
      await press(page, 'Remove from saved');
    };
    await remove();
    await page.getByRole('alert').filter({ visible: true }).first().waitFor();
    // The item has to return to the list once its removal has failed.
    await torch.waitFor();

    stage.clearRules();
    stage.forgetCalls();
    await page.goto(`${stage.web}/me`);
    await press(page, 'Saved');
    await remove();
    await torch.waitFor({ state: 'hidden' });
    await page.goBack();
    await see(page, '2 kept for later');
    // The failed attempt was forgotten above, so one call is the second removal alone.
    assert.equal(stage.calls('DELETE', /^\/v1\/me\/saves\//).length, 1);
    stage.troubles.splice(0);
  },
};
