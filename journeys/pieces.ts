import assert from 'node:assert/strict';

import { see } from './frame/acts';
import type { Journeys, Stage } from './frame/Stage';

async function openPieces(stage: Stage, section: string) {
  const page = await stage.openApp({ as: 'member', path: `/gallery?section=${section}` });
  await page.getByTestId('gallery').waitFor({ timeout: 30_000 });
  return page;
}

export const journeys: Journeys = {
  'a reminder shows at once, goes back when it is refused, and is kept when it is not': async (stage) => {
    const page = await openPieces(stage, 'Events');
    const button = (name: string) => page.getByRole('button', { name });
    const refusal = { status: 404, body: { code: 'item.not_found', message: 'Gone' } };
    stage.platform.service.rules.push({ method: 'PUT', path: '/v1/me/reminders/*', times: 1, ...refusal });
    await page.route('**/v1/me/reminders/*/*', async (route) => {
      await button('Reminder is on').waitFor();
      await route.fallback();
    });
    for (const status of [404, 200]) {
      const answered = page.waitForResponse((answer) => answer.request().method() === 'PUT');
      await button('Remind me').click();
      assert.equal((await answered).status(), status);
    }
    const otherPhone = await openPieces(stage, 'Events');
    await otherPhone.getByRole('button', { name: 'Reminder is on' }).waitFor();
  },

  'a kit needs a whole address and a number, and a tier that is gone cannot be picked': async (stage) => {
    const page = await openPieces(stage, 'Events');
    const field = (name: string) => page.getByRole('textbox', { name });
    assert.equal(await page.getByRole('radio', { name: /Early bird/ }).isEnabled(), false);
    const address = {
      'Full name': 'Arjun',
      'House and street': '12 College Road',
      City: 'Nashik',
      State: 'MH',
    };
    for (const [name, text] of Object.entries(address)) await field(name).fill(text);
    await field('PIN code').pressSequentially('42a20057');
    assert.equal(await field('PIN code').inputValue(), '422005');
    await see(page, /Add the full address/);
    await field('Phone for the courier').fill('98100 00002');
    await page.getByText(/Add the full address/).waitFor({ state: 'hidden' });
  },

  'a cancelled call offers the next open times, also after they failed to come': async (stage) => {
    const rules = stage.platform.service.rules;
    rules.push({ path: '*/bookings/slots', status: 422, body: { code: 'x', message: 'Not today' } });
    const page = await openPieces(stage, 'CallsAndWork');
    const failure = page.getByRole('alert').filter({ hasText: 'Not today' });
    await failure.waitFor();
    rules.splice(0);
    await failure.getByRole('button').click();
    await page.getByRole('radio', { name: /pm/ }).nth(2).click();
    await see(page, 'Share your number?');
  },
};
