/*
 * Browser journeys through account deletion, a change of phone number, a password reset by code
 * and a profile edit. They open the app through the stage as a chosen person and move by the
 * labels on screen. What the page shows is checked together with stage.calls, so a journey also
 * proves how often a request went out, or that none did. A rule that spoils an answer has to be
 * set before the press that sends the request.
 */
import assert from 'node:assert/strict';

import { signInOf } from '@/scripts/lib/people';

import { button, field, press, see, signIn } from './frame/acts';
import type { Journeys } from './frame/Stage';

export const journeys: Journeys = {
  'who still pays for plans is led to them before the account can go': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: '/delete-account' });
    await see(page, 'things have to be finished first');
    await press(page, 'See what');
    await page.waitForURL(/\/delete-blockers$/);
    await button(page, 'Cancel').first().click();
    await page.waitForURL(/\/subscriptions\//);
    // What was finished there is gone on the way back.
    const [read] = await Promise.all([page.waitForRequest('**/v1/me/deletion-blockers'), page.goBack()]);
    // The wait for the request stands before goBack in the array, so a request sent at once during
    // the way back is still caught. If the list were shown again without a new read, the wait
    // would time out.
    assert.equal(read.method(), 'GET');
    assert.equal(stage.calls('DELETE', '/v1/me').length, 0);
  },

  'an account whose deletion got no answer names its last day, and comes back at the next sign-in': async (
    stage,
  ) => {
    const page = await stage.openApp({ as: 'newcomer', path: '/delete-account' });
    await press(page, 'Delete my account');
    // One deletion gets no answer, so the page has to name the last day without having heard the
    // outcome.
    stage.rule({ method: 'DELETE', path: '/v1/me', lose: true, times: 1 });
    await page.getByRole('dialog').getByRole('button', { name: 'Delete account' }).click();
    await see(page, 'Your account will be deleted');
    // The day is worked out in Indian time whatever the zone of the machine: 20:00 UTC on 1 March
    // is already 2 March there.
    const day = new Date(Date.now() + 30 * 86_400_000).toLocaleDateString('en-IN', {
      day: 'numeric',
      month: 'short',
      timeZone: 'Asia/Kolkata',
    });
    // At most six characters are looked for: "12 Mar" stays whole, while a longer "12 Sept" would
    // become "12 Sep".
    await see(page, `It goes on ${day.slice(0, 6)}`);
    assert.equal(stage.calls('DELETE', '/v1/me').length, 1);
    await press(page, 'OK');
    assert.equal(await page.getByText('You were signed out').count(), 0);
    await signIn(page, 'newcomer');
    await see(page, 'Good to have you back');
    // splice(0) empties the array in place, so other holders of the same array see it empty too.
    stage.troubles.splice(0);
  },

  'a phone number that was mistyped is taken back, and the right one gets its code': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: '/change-phone' });
    await field(page, 'New phone number').fill('98100 44116');
    await field(page, 'Your password').fill(signInOf('member').password);
    await press(page, 'Send code');
    await see(page, 'We sent a code to +91 98100 44116.');
    await press(page, 'Change number');
    await field(page, 'New phone number').fill('98100 44117');
    // Pressed at once, what has just come up takes it for the thumb's second tap.
    await page.waitForTimeout(800);
    await press(page, 'Send code');
    // No press follows: filling in the six digits is enough here, unlike the password form in the
    // next journey.
    await field(page, 'Code from the SMS').fill('123456');
    await see(page, 'Your number was changed');
    // Taking back the first number sends one decline; the second number, confirmed by its code,
    // adds none.
    assert.equal(stage.calls('POST', '/v1/me/phone-change/decline').length, 1);
  },

  'who has forgotten the password while signed in sets another one by a code, and goes on': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: '/change-phone' });
    await field(page, 'New phone number').fill('98100 44118');
    await press(page, 'Forgot password?');
    // The code goes to the number ending in 00002, not to the 98100 44118 just typed, which is not
    // confirmed yet.
    await see(page, 'We sent a 6-digit code to +91 98100 00002.');
    await field(page, 'New password').fill('a brand new 1');
    await field(page, 'Code from the SMS').fill('000000');
    await press(page, 'Save password');
    await see(page, 'That code is wrong');
    // After the refusal just the code is written again, so the new password must have stayed in
    // its field.
    await field(page, 'Code from the SMS').fill('123456');
    await press(page, 'Save password');
    await page.waitForURL('**/change-phone');
    // What was typed before is still there.
    await field(page, 'Your password').fill('a brand new 1');
    await press(page, 'Send code');
    await field(page, 'Code from the SMS').fill('123456');
    await see(page, 'Your number was changed');
    stage.troubles.splice(0);
  },

  'a profile is changed once, and a refused address keeps what was written': async (stage) => {
    const page = await stage.openApp({ as: 'creator', path: '/profile' });
    await field(page, 'Name').fill('Meera J');
    await field(page, 'Page address').fill('vikram');
    await press(page, 'Save');
    await see(page, 'This address is taken');
    assert.equal(await field(page, 'Name').inputValue(), 'Meera J');
    // The refused address holds back the whole save: the new name is not sent on its own.
    assert.equal(stage.calls('PATCH', '/v1/me').length, 0);

    await field(page, 'Page address').fill('meera');
    await press(page, 'Save');
    await see(page, 'Profile saved');
    // A full load drops the state of the form, so the name has to come back from what was saved.
    await page.goto(`${stage.web}/me`);
    await see(page, 'Meera J');
    assert.equal(stage.calls('PATCH', '/v1/me').length, 1);
    stage.troubles.splice(0);
  },
};
