/*
 * Walks through the ways into an account: sign-up with an SMS code, password, Google, a
 * fingerprint and a code shown on a computer. The journeys work the pages as a person would and
 * then look at two sides, the page where that person ends up and the calls that the stage has
 * kept. What somebody came for, such as an invite or an event, has to survive detours through
 * reloads, refusals and other pages. What they typed or opened must not pass to whoever signs in
 * next.
 */
import assert from 'node:assert/strict';

import type { Page } from 'playwright-core';

import { callApi } from '@/scripts/lib/callApi';
import { signInOf } from '@/scripts/lib/people';
import { demoId } from '@/service/frame/ids';

import { button, field, pickFiles, press, pressText, see, signIn, signOut } from './frame/acts';
import { readStored } from './frame/browserStore';
import type { Journeys, Stage } from './frame/Stage';

const CODE = '123456';

/**
 * Fills in a sign-up form that is already open and stops at the empty code field, with the code
 * still to be typed. Journeys use that gap to set a rule, hold an answer or reload the page. The
 * password is the same throughout, so a journey that is asked for it again can repeat it.
 */
async function signUp(page: Page, { phone, name }: { phone: string; name: string }) {
  await field(page, 'Your name').fill(name);
  await field(page, 'Phone number').fill(phone);
  await field(page, 'Password').fill('marigold 22');
  await press(page, 'Create account');
  await field(page, 'Code from the SMS').waitFor();
}

/** Writes to the new account go out before its session is kept, so they must bring its token themselves. */
function assertSaved(stage: Stage) {
  // Joins the two lists with the change of name first, so their order says nothing about which was
  // sent first. The comparison wants exactly one of either, so a repeated write fails as well.
  const writes = [...stage.calls('PATCH', '/v1/me'), ...stage.calls('PUT', '/v1/me/password')];
  assert.deepEqual(
    writes.map(({ authorised, status }) => ({ authorised, status })),
    [
      { authorised: true, status: 200 },
      { authorised: true, status: 200 },
    ],
  );
}

export const journeys: Journeys = {
  'a creator signs up with a code from an SMS': async (stage) => {
    const page = await stage.openApp();
    await page.getByRole('button', { name: /^Start a community/ }).click();
    await field(page, 'Your name').fill('Tara Menon');
    await field(page, 'Phone number').fill('98100 44001');
    // Whoever posts her a parcel knows this number.
    await field(page, 'Password').fill('9810044001');
    // A password equal to the phone number keeps the button off even though the form is filled in.
    // The button says so through aria-disabled, which is what is read here.
    assert.equal(await button(page, 'Create account').getAttribute('aria-disabled'), 'true');
    await signUp(page, { phone: '98100 44001', name: 'Tara Menon' });
    // Holds the answer to the code, so that the field can be looked at while the code is being
    // checked. Without this the page could move on before the two checks below.
    const goOn = stage.hold({ path: '/v1/auth/otp/verify' });
    await field(page, 'Code from the SMS').fill('12 34-56 78');
    // The spaces and the dash are dropped, and what is left, 12345678, is cut to six digits.
    assert.equal(await field(page, 'Code from the SMS').inputValue(), CODE);
    assert.equal(await page.getByTestId('active-cell').count(), 0);
    goOn();
    await page.waitForURL('**/create-community');
    assertSaved(stage);
  },

  'after a wrong code the right one is simply typed': async (stage) => {
    const page = await stage.openApp();
    await page.getByRole('button', { name: /^Start a community/ }).click();
    await signUp(page, { phone: '98100 44009', name: 'Tara Menon' });
    await field(page, 'Code from the SMS').fill('000000');
    await see(page, 'That code is wrong');
    // Typed without touching the field first, so the refused code must have been cleared and the
    // focus must still be there.
    await page.keyboard.type(CODE);
    await page.waitForURL('**/create-community');
    stage.troubles.splice(0);
  },

  'a code that is no longer good makes room for a new one': async (stage) => {
    const page = await stage.openApp();
    await page.getByRole('button', { name: /^Join communities/ }).click();
    // As if the right code had been used, and only the answer had got lost.
    const used = { challengeId: 'used', resendSeconds: 0 };
    stage.rule({ path: '/v1/auth/otp/send', status: 200, body: used, times: 1 });
    await signUp(page, { phone: '98100 44010', name: 'Tara Menon' });
    await field(page, 'Code from the SMS').fill(CODE);
    await see(page, 'This code has expired');
    await pressText(page, 'Send a new code');
    await see(page, 'New code sent');
    assert.equal(await page.getByText('This code has expired').count(), 0);
    await field(page, 'Code from the SMS').fill(CODE);
    await page.waitForURL('**/topics?*');
    stage.troubles.splice(0);
  },

  'a fan signs up and picks what they like': async (stage) => {
    const page = await stage.openApp();
    await page.getByRole('button', { name: /^Join communities/ }).click();
    await signUp(page, { phone: '98100 44002', name: 'Joy Das' });
    await field(page, 'Code from the SMS').fill(CODE);
    await page.waitForURL('**/topics?*');
    assert.equal(new URL(page.url()).searchParams.get('then'), '/(app)/(tabs)');
    assertSaved(stage);
    const next = page.getByRole('button', { name: 'Next' });
    assert.ok(await next.isDisabled());
    // Playwright would wait for the disabled button to become enabled; force skips that, as a
    // finger would. The press has to be answered with a reason.
    await next.click({ force: true });
    await see(page, 'Pick at least one.');
    for (const topic of ['Travel', 'Fitness']) await page.getByRole('checkbox', { name: topic }).click();
    await press(page, 'Next');
    await page.waitForURL((url) => url.pathname === '/');
    assert.equal(await readStored(page, 'zelmora.interests'), '["travel","fitness"]');
  },

  'whoever signs up again has their account, with the new name and password': async (stage) => {
    const page = await stage.openApp();
    await page.getByRole('button', { name: /^Join communities/ }).click();
    // This number already has an account in the demo world, so the right code signs into it, and
    // the name typed here replaces the old one.
    await signUp(page, { phone: '98100 00002', name: 'A. Patel' });
    await field(page, 'Code from the SMS').fill(CODE);
    await page.waitForURL((url) => url.pathname === '/');
    await see(page, 'You already had an account with this number.');
    await see(page, 'It was called Arjun Patel and is now called A. Patel.');
    await press(page, 'Got it');
    assertSaved(stage);
  },

  'a password that could not be saved is asked for once more': async (stage) => {
    const page = await stage.openApp();
    await page.getByRole('button', { name: /^Join communities/ }).click();
    await signUp(page, { phone: '98100 44003', name: 'Mira Sen' });
    // Set after the form is sent and before the code is typed, because the password is saved once
    // the code is accepted. It fails one time, so the press on the next page goes through.
    stage.rule({ method: 'PUT', path: '/v1/me/password', status: 500, body: {}, times: 1 });
    await field(page, 'Code from the SMS').fill(CODE);
    await page.waitForURL((url) => url.searchParams.get('next') === '/(app)/welcome');
    await press(page, 'Save password');
    await see(page, 'Hello, Mira.');
    await press(page, 'Look around first');
    await page.waitForURL((url) => url.pathname === '/');
  },

  'a refused name can be changed, and the password is kept': async (stage) => {
    const page = await stage.openApp();
    await page.getByRole('button', { name: /^Join communities/ }).click();
    // The name holds a phone number and is refused, but the code itself is good. The person
    // therefore lands on the page for the password, where the first press brings up the reason.
    await signUp(page, { phone: '98100 44013', name: 'Refund? 98100 00009' });
    await field(page, 'Code from the SMS').fill(CODE);
    await page.waitForURL('**/set-password?*');
    await press(page, 'Save password');
    await see(page, 'A name can’t contain a phone number or a link');
    await field(page, 'Your name').last().fill('Tara Menon');
    // No password is typed on this page: the one from the sign-up form is still filled in.
    await press(page, 'Save password');
    await see(page, 'Hello, Tara.');
  },

  'a phone that was signed out from another one shows nobody’s number': async (stage) => {
    const page = await stage.openApp({ as: 'member' });
    await stage.control('sessions/revoke', { person: 'member' });
    await page.goto(stage.web);
    await see(page, 'You were signed out');
    // Whoever picks up the phone next must not learn from the form whose it was.
    assert.equal(await field(page, 'Phone number').inputValue(), '');
    stage.troubles.length = 0;
  },

  'whose session ended elsewhere goes on with the link that they had opened, and nobody else does': async (
    stage,
  ) => {
    const event = `/community/${demoId('community riverside')}/events/${demoId('event riverside form-clinic')}`;
    const page = await stage.openApp({ as: 'member' });
    // Ends the session behind the app's back and then follows the link, so that either call starts
    // the same case afresh. After the first the same person signs in and gets to the event; after
    // the second it is another one, who lands on the start page.
    const open = async () => {
      await stage.control('sessions/revoke', { person: 'member' });
      await page.goto(stage.web + event);
      await see(page, 'You were signed out');
    };
    await open();
    await signIn(page, 'member');
    await page.waitForURL(`**${event}`);
    await open();
    await signIn(page, 'creator');
    await page.waitForURL((url) => url.pathname === '/');
    stage.troubles.splice(0);
  },

  'refused sign-ins say what is wrong and what is left to do': async (stage) => {
    const page = await stage.openApp({ path: '/sign-in' });
    await field(page, 'Phone number').fill('98100 00002');
    await field(page, 'Password').fill('wrong');
    await press(page, 'Sign in');
    await see(page, 'password is wrong');
    await see(page, '4 tries left');

    // A refusal that brings its own words and no count of tries. The words are shown, and the "4
    // tries left" of the answer before must be gone.
    stage.rule({
      path: '/v1/auth/login',
      status: 401,
      body: { code: 'auth.x', message: 'Not now' },
      times: 1,
    });
    await press(page, 'Sign in');
    await see(page, 'Not now');
    assert.equal(await page.getByText('tries left').count(), 0);

    stage.rule({ path: '/v1/auth/login', status: 429, body: {}, times: 1 });
    stage.forgetCalls();
    await press(page, 'Sign in');
    await see(page, 'Too many tries');
    // Gives a retry time to show up. The one call counted below means that the app leaves it to
    // the person to try again after a 429.
    await page.waitForTimeout(1500);
    assert.equal(stage.calls('POST', '/v1/auth/login').length, 1);

    await field(page, 'Phone number').fill('98100 00008');
    await field(page, 'Password').fill('demo-closed');
    await press(page, 'Sign in');
    await see(page, 'Your account is set to be deleted');
    // Searches the whole markup and not just the visible text, so a value kept in an attribute
    // would be found as well.
    assert.ok(!(await page.content()).includes('contest-'));
    await press(page, 'Ask for another look');
    await see(page, 'We’re looking into it');
    await press(page, 'Done');
  },

  'the language is chosen before anybody signs in': async (stage) => {
    const page = await stage.openApp();
    await see(page, 'What brings you here?');
    await page.getByRole('radio', { name: 'हिंदी' }).click();
    await see(page, 'आप यहाँ क्या करना चाहेंगे?');
    // Gives the choice time to be stored, as the reload could cut off a write still under way.
    await page.waitForTimeout(1000);
    await page.reload();
    await see(page, 'आप यहाँ क्या करना चाहेंगे?');
  },

  'a phone signs in a computer that shows a code': async (stage) => {
    const computer = await stage.openApp({ path: '/sign-in', viewport: { width: 1280, height: 800 } });
    const code = computer.getByRole('img', { name: /^zelmora:sign-in:/ });
    await code.waitFor();
    // A screenshot of the drawn code becomes the photo that the phone picks, so both the drawing
    // and the reading are put to the test without a camera.
    const picture = await code.screenshot();

    const phone = await stage.openApp({ as: 'member', path: '/qr-login/scan' });
    await pickFiles(button(phone, 'Pick a photo').last(), {
      name: 'code.png',
      mimeType: 'image/png',
      buffer: picture,
    });
    await see(phone, 'Sign in there as Arjun Patel?');
    await press(phone, 'Sign in there');

    await computer.waitForURL((url) => url.pathname === '/');
    const polls = stage.calls('GET', /^\/v1\/auth\/qr\//);
    // every is true for an empty list, so the length is checked as well. No poll may have a query
    // string.
    assert.ok(polls.length > 0 && polls.every(({ path }) => !path.includes('?')));
  },

  'a computer signed in by a phone shows home, whatever was asked for before': async (stage) => {
    const page = await stage.openApp({ path: '/join/RUN6AM', viewport: { width: 1280, height: 800 } });
    await page.getByRole('checkbox').click();
    await press(page, 'Join');
    await page.waitForURL('**/sign-up');
    await page.getByRole('link', { name: 'Sign in' }).last().click();
    // Reads the text of the code from the label of the picture. With the prefix cut off, it is the
    // id that the approval takes in its path.
    const code = await page.getByRole('img', { name: /^zelmora:sign-in:/ }).getAttribute('aria-label');
    const { url } = stage.platform;
    // The phone is played by direct calls here: it signs in on its own and approves the id with
    // its own token, and the page has to notice by itself.
    const { accessToken: token } = await callApi(url, 'post', '/v1/auth/login', {
      body: signInOf('newcomer'),
    });
    const id = code!.replace('zelmora:sign-in:', '');
    await callApi(url, 'post', '/v1/auth/qr/{id}/approve', { token, at: { id } });
    await see(page, /^Good /);
    await stage.quiet();
    assert.equal(new URL(page.url()).pathname, '/');
    // The invite was opened at the computer before anybody had signed in there, so it must not
    // make the phone's person join.
    assert.deepEqual(stage.calls('POST', /join/), []);
  },

  'a phone that knows its person signs them in again': async (stage) => {
    const page = await stage.openApp({ path: '/sign-in' });
    await page.evaluate(() => localStorage.setItem('zelmora.pretend-biometrics', '1'));
    let passes = true;
    // The pretended check asks through a browser dialog. passes is read when the dialog comes up,
    // so changing it before a press decides the next answer.
    page.on('dialog', (asked) => (passes ? asked.accept() : asked.dismiss()));
    await signIn(page, 'member');
    passes = false;
    // The wait starts before the press, since the handler above answers the dialog right away and
    // a later wait could miss it.
    const asked = page.waitForEvent('dialog');
    await press(page, 'Use fingerprint');
    await asked;
    passes = true;
    await press(page, 'Use fingerprint');
    await see(page, 'Done. Next time, sign in with your fingerprint.');
    await signOut(page);

    await see(page, 'Welcome back, Arjun Patel');
    passes = false;
    const declined = page.waitForEvent('dialog');
    await press(page, 'Sign in with fingerprint');
    await declined;
    // Lets the calls settle, so that zero means that none was sent and not that one was still on
    // its way.
    await stage.quiet();
    assert.equal(stage.calls('POST', '/v1/auth/device-keys/sign-in').length, 0);
    passes = true;
    await press(page, 'Sign in with fingerprint');
    await page.waitForURL((url) => url.pathname === '/');
    assert.equal(stage.calls('POST', '/v1/auth/device-keys/sign-in')[0]?.status, 200);
    await stage.quiet();

    await page.goto(`${stage.web}/privacy/quick-sign-in`);
    await press(page, 'Remove');
    await press(page.getByRole('dialog'), 'Remove');
    await see(page, 'No phone signs in with fingerprint yet.');

    // The phone's own check is no fresh proof for a new key.
    await page.getByRole('switch', { name: 'On this phone' }).click();
    await field(page, 'Password').fill('guess');
    await press(page, 'Turn on');
    await see(page, 'That password is wrong.');
    await field(page, 'Password').fill(signInOf('member').password);
    await press(page, 'Turn on');
    await page.getByRole('switch', { name: 'On this phone', checked: true }).waitFor();
    await page.getByRole('button', { name: 'Remove' }).waitFor();
  },

  'what somebody typed to sign up does not wait for whoever signs in on that phone next': async (stage) => {
    const page = await stage.openApp();
    await page.getByRole('button', { name: /^Join communities/ }).click();
    await signUp(page, { phone: '98100 44020', name: 'Joy Das' });
    await press(page, 'Change number');
    await page.waitForURL('**/sign-up');
    await page.getByRole('link', { name: 'Sign in' }).last().click();
    await page.waitForURL('**/sign-in');
    // signIn must not start before the sign-in page has been drawn, as the sign-up page has fields
    // for a phone number and a password, too.
    await see(page, 'Forgot password?');
    await signIn(page, 'member');
    await page.getByRole('tab', { name: 'Me', exact: true }).click();
    await press(page, /^Privacy/);
    await press(page, /^Password/);
    await field(page, 'New password').waitFor();
    // The password page of the next person starts empty and without a field for the name. Either
    // would show that the abandoned sign-up was still being kept.
    assert.equal(await field(page, 'New password').inputValue(), '');
    assert.equal(await field(page, 'Your name').count(), 0);
  },

  'a forgotten password is replaced with a code': async (stage) => {
    const page = await stage.openApp({ path: '/sign-in' });
    await press(page, 'Forgot password?');
    await page.waitForURL('**/forgot-password');
    await field(page, 'Phone number').last().fill('98100 00002');
    await press(page, 'Send code');
    await field(page, 'Code from the SMS').fill(CODE);
    await field(page, 'New password').fill('a brand new 1');
    await press(page, 'Save password');
    await page.waitForURL((url) => url.pathname === '/');
    // A second page signs in from scratch, because the first would stay signed in even if the new
    // password had not been kept.
    const again = await stage.openApp({ path: '/sign-in' });
    await field(again, 'Phone number').fill(signInOf('member').phone!);
    await field(again, 'Password').fill('a brand new 1');
    await press(again, 'Sign in');
    await again.waitForURL((url) => url.pathname === '/');
  },

  'a password is changed where people look for it': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: '/privacy' });
    await press(page, /^Password/);
    await field(page, 'Current password').fill(signInOf('member').password);
    await field(page, 'New password').fill('a brand new 1');
    await press(page, 'Save password');
    await see(page, 'Password saved');
    await page.waitForURL('**/privacy');
    await see(page, 'Phone number');
  },

  'a code to an old number leads back to the sign-in, and the invite is kept': async (stage) => {
    const page = await stage.openApp({ path: '/join/RUN6AM' });
    await page.getByRole('checkbox').click();
    await press(page, 'Join');
    await page.waitForURL('**/sign-up');
    await page.getByRole('link', { name: 'Sign in' }).last().click();
    await page.getByRole('button', { name: 'Sign in', exact: true }).waitFor();
    // Nobody has this number, so the code opens a new account instead of signing in. The person
    // then backs out of it with another number, and the invite from the first step has to lead
    // them into the community all the same.
    await field(page, 'Phone number').last().fill('98100 44012');
    await pressText(page, 'Get a code by SMS instead');
    // Their SIM card may be gone.
    await see(page, 'No longer have this number?');
    await field(page, 'Code from the SMS').fill(CODE);
    await see(page, 'No account had +91 98100 44012, so this is a new one.');
    await press(page, 'Use another number');
    await page.waitForURL('**/sign-in');
    await field(page, 'Phone number').last().fill(signInOf('newcomer').phone!);
    await field(page, 'Password').last().fill(signInOf('newcomer').password);
    await press(page, 'Sign in');
    await page.waitForURL('**/community/**');
  },

  'a Google account signs in, and adds a phone number when one is needed': async (stage) => {
    const page = await stage.openApp({ path: '/sign-in' });
    await press(page, 'Continue with Google');
    await page.getByRole('link', { name: /Asha Verma/ }).click();
    await page.waitForURL('**/topics?*');
    assert.ok(!page.url().includes('googleTicket'));

    // A next that starts with two slashes points to another host. The check of the origin at the
    // end makes sure that the app does not follow it.
    await page.goto(`${stage.web}/add-phone?why=checkout&next=//elsewhere.example`);
    await field(page, 'Phone number').fill('98100 00002');
    await press(page, 'Send code');
    await see(page, 'belongs to another account');
    await field(page, 'Phone number').fill('98100 44005');
    await press(page, 'Send code');
    await field(page, 'Code from the SMS').waitFor();
    // The phone ends the app behind the SMS.
    await page.reload();
    // The step with the code is still there after the reload, and a wrong code can be followed by
    // the right one on it.
    await field(page, 'Code from the SMS').fill('000000');
    await see(page, 'That code is wrong');
    await page.keyboard.type(CODE);
    await see(page, 'Phone added');
    assert.equal(new URL(page.url()).origin, stage.web);
  },

  'whoever had an account by their number, and came with Google, gets from the payment into that one': async (
    stage,
  ) => {
    const event = demoId('event riverside form-clinic');
    const page = await stage.openApp({ path: `/riverside/event/${event}` });
    await press(page, 'Join Riverside Runners');
    await press(page, 'Continue with Google');
    await page.getByRole('link', { name: /Asha Verma/ }).click();
    await press(page, /^Pay ₹/);
    // This number has an account already, so it cannot be added to the one made with Google.
    // Signing in switches accounts in the middle of the payment, and the person must still arrive
    // at the event.
    await field(page, 'Phone number').fill(signInOf('member').phone!);
    await press(page, 'Send code');
    await page.getByRole('link', { name: 'Sign in' }).last().click();
    await signIn(page, 'member');
    await page.waitForURL(`**/events/${event}`);
    stage.troubles.splice(0);
  },

  'whoever signed up by phone, and comes with Google on a new one, finds the way to what is theirs': async (
    stage,
  ) => {
    const page = await stage.openApp({ path: '/sign-in' });
    await press(page, 'Continue with Google');
    await page.getByRole('link', { name: /Asha Verma/ }).click();
    await page.getByText('Fitness', { exact: true }).click();
    await press(page, 'Next');
    await see(page, 'Signed up by phone before?');
    await page.getByRole('link', { name: 'Sign in' }).click();
    await signIn(page, 'member');
    await see(page, 'Riverside Runners');
    assert.equal(await page.getByText('Signed up by phone before?').count(), 0);
  },

  'an invite outlives Google’s page, and gives way to a community of one’s own': async (stage) => {
    const reader = await stage.openApp({ path: '/riverside' });
    await press(reader, /^Join Riverside Runners/);
    await press(reader, 'Continue with Google');
    await reader.getByRole('link', { name: 'Cancel' }).click();
    await see(reader, 'Riverside Runners');
    assert.equal(new URL(reader.url()).search, '');
    await press(reader, 'Continue with Google');
    await reader.getByRole('link', { name: 'Cancel' }).waitFor();
    // Leaves Google's page by the browser's own Back and not by Cancel, so the app gets no answer
    // from the sign-in at all.
    await reader.goBack();
    await see(reader, 'Riverside Runners');

    const page = await stage.openApp({ path: '/join/RUN6AM' });
    await page.getByRole('checkbox').click();
    await press(page, 'Join');
    await press(page, 'Continue with Google');
    await page.getByRole('link', { name: 'Cancel' }).click();
    await page.waitForURL(/sign-up$/);
    await see(page, 'Riverside Runners');
    await press(page, 'Back');
    await button(page, /^Join Riverside Runners/).waitFor();
    await press(page, /^Start a community/);
    await press(page, 'Back');
    await button(page, /^Join Riverside Runners/).waitFor();
    // Starting a community is chosen last, so it outweighs the invite that was kept until now. The
    // sign-up ends at create-community and not in the community of the invite.
    await press(page, /^Start a community/);
    await signUp(page, { phone: '98100 44011', name: 'Tara Menon' });
    await field(page, 'Code from the SMS').fill(CODE);
    await page.waitForURL('**/create-community');
  },

  'whoever pressed "Join" is in after Google’s page, and after the phone has ended the app behind the SMS':
    async (stage) => {
      const isIn = (page: Page) => page.waitForURL(`**/community/${demoId('community riverside')}`);
      const page = await stage.openApp({ path: '/riverside' });
      await press(page, /^Join Riverside Runners/);
      await press(page, 'Continue with Google');
      await page.getByRole('link', { name: /Asha Verma/ }).click();
      await isIn(page);

      const other = await stage.openApp({ path: '/riverside' });
      await press(other, /^Join Riverside Runners/);
      await signUp(other, { phone: '98100 44019', name: 'Joy Das' });
      // The typed password is gone with the reload, so it is asked for again after the code, while
      // the wish to join is kept.
      await other.reload();
      await field(other, 'Code from the SMS').fill(CODE);
      await field(other, 'New password').fill('marigold 22');
      await press(other, 'Save password');
      await isIn(other);
    },

  'out of another app’s browser, where Google lets nobody in, the way leads on to what one came for': async (
    stage,
  ) => {
    // The user agent is that of a browser inside another app. There the page offers a link to
    // copy, to be opened elsewhere.
    const page = await stage.openApp({
      path: '/j/RUN6AM',
      userAgent: 'Mozilla/5.0 (Linux; Android 14) Chrome/126.0 Mobile Safari/537.36 Instagram 340.0 Android',
      permissions: ['clipboard-read', 'clipboard-write'],
    });
    const copied = async () => {
      await press(page, 'Copy link');
      await see(page, 'Copied');
      return page.evaluate(() => navigator.clipboard.readText());
    };
    await page.getByRole('checkbox').click();
    await press(page, 'Join');
    // The copied link is not the address that was opened: /j/ becomes /join/ here, and /riverside
    // becomes /discover/riverside below. The last page opens that second link with the usual user
    // agent and finds the button to join.
    assert.equal(await copied(), `${stage.web}/join/RUN6AM`);
    await page.goto(`${stage.web}/riverside`);
    await press(page, /^Join Riverside Runners/);
    assert.equal(await copied(), `${stage.web}/discover/riverside`);
    const browser = await stage.openApp({ path: '/discover/riverside' });
    await button(browser, /^Join Riverside Runners/).waitFor();
  },

  'a new phone number waits for its code, or gives way to the old one': async (stage) => {
    // Starts both changes through the API before a page is opened, so the app finds them waiting
    // as if they had been begun earlier. A start needs the person's token and their password.
    for (const [person, number] of [
      ['member', '+919810044006'],
      ['creator', '+919810044007'],
    ] as const) {
      const { accessToken: token } = await callApi(stage.platform.url, 'post', '/v1/auth/login', {
        body: signInOf(person),
      });
      const body = { phone: number, password: signInOf(person).password };
      await callApi(stage.platform.url, 'post', '/v1/me/phone-change/start', { token, body });
    }
    const member = await stage.openApp({ as: 'member' });
    await press(member, 'Enter the code');
    await see(member, '+91 98100 44006');
    // The number is changed, whether the answer arrives or not.
    stage.rule({ path: '/v1/me/phone-change/confirm', lose: true, times: 1 });
    await field(member, 'Code from the SMS').fill(CODE);
    // The answer to the code is lost, so the app has to find out in another way that the change
    // went through.
    await see(member, 'Your number was changed');

    const creator = await stage.openApp({ as: 'creator', path: '/confirm-phone' });
    await press(creator, 'Keep my old number');
    await see(creator, 'You go on signing in with +91 98100 00001');
    await press(creator.getByRole('dialog'), 'Keep my old number');
    await creator.waitForURL('**/me');
    assert.equal(stage.calls('POST', '/v1/me/phone-change/decline').length, 1);
  },
};
