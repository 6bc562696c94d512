/*
 * Checks what tabs of one browser share, namely the tokens and the person signed in, and how a
 * place within the app is hidden when another is chosen. The second tab is opened from the first
 * one's context, which gives both the same storage; a page opened separately would not show this.
 */
import assert from 'node:assert/strict';

import { see, signIn, signOut } from './frame/acts';
import type { Journeys } from './frame/Stage';

export const journeys: Journeys = {
  'two tabs of one person renew their tokens once': async (stage) => {
    const first = await stage.openApp({ as: 'member' });
    await see(first, 'Riverside Runners');
    const second = await first.context().newPage();
    await second.goto(stage.web);
    await see(second, 'Riverside Runners');

    await stage.control('tokens/expire', { person: 'member' });
    // Earlier calls are dropped, so that only renewals after the expiry are counted.
    stage.forgetCalls();
    await Promise.all([first.reload(), second.reload()]);
    await Promise.all([see(first, 'Morning crew'), see(second, 'Morning crew')]);
    // Both tabs must have subscribed before the renewals are counted, or a late second one could
    // be missed. The result `[200]` then means one renewal and no refused attempt.
    await stage.until(() => stage.calls('POST', '/v1/realtime/subscribe').length >= 2);
    const renewals = stage.calls('POST', '/v1/auth/refresh').map(({ status }) => status);
    assert.deepEqual(renewals, [200]);
  },

  'all tabs of a browser belong to whoever signed in last': async (stage) => {
    const first = await stage.openApp();
    await signIn(first, 'creator');
    await see(first, 'Riverside Runners');
    const second = await first.context().newPage();
    await second.goto(stage.web);
    await see(second, 'Meera');
    await signOut(first);
    // Nothing is pressed in the second tab: it has to follow the first one out, and in again as
    // the member.
    await second.waitForURL(/\/(start|sign-in)$/);
    await signIn(first, 'member');
    await see(second, 'Arjun');
    await second.reload();
    await see(second, 'Arjun');
  },

  'a place that was drawn ahead fades away as it was': async (stage) => {
    const page = await stage.openApp({ as: 'member' });
    const setting = page.getByText('Appearance', { exact: true });
    await setting.waitFor({ state: 'attached' });
    await page.getByRole('tab', { name: 'Me', exact: true }).click();
    await setting.waitFor();
    await page.getByRole('tab', { name: 'Home', exact: true }).click();
    await setting.waitFor({ state: 'hidden' });
    // Hidden, but still laid out: with `display: none` the element would have no client rectangles
    // at all.
    assert.equal(await setting.evaluate((element) => element.getClientRects().length), 1);
  },
};
