/*
 * Drives the app in a browser through how a creator gets verified and what hangs on it: money held
 * back, a draft on a shared phone, a selfie taken on another device, notices before selling, and
 * credentials. Where a journey needs a special starting point, it writes that straight into the
 * demo world before opening a page. Answers are refused, delayed or lost on purpose through the
 * stage, and stage.control plays the outcome of a check. Results are read from the screen, the
 * recorded calls or the ledger.
 */
import assert from 'node:assert/strict';
import { join } from 'node:path';

import type { Page } from 'playwright-core';

import { demoId } from '@/service/frame/ids';
import { earnCredits } from '@/service/money/earnCredits';
import { heldPaiseOf, ledgerOf } from '@/service/money/ledger';
import { addCredential } from '@/service/verification/storedCredentials';
import { personBy } from '@/service/world/access';
import { personId } from '@/service/world/people';

import { button, field, pickFiles, press, see, signIn, signOut } from './frame/acts';
import type { Journeys, Stage } from './frame/Stage';

/**
 * Built from this module's own folder, so the working directory does not matter. The credentials
 * journey hands in the same picture as its document.
 */
const SELFIE = join(import.meta.dirname, '../service/assets/people/arjun.webp');

/**
 * Changes the stored person directly, without a request, so it has to run before that person's
 * page is opened. 'vikram' is signed in as 'creator2' and 'meera' as 'creator'.
 */
const unverify = (stage: Stage, who: 'vikram' | 'meera') => {
  personBy(stage.platform.service.world, personId(who)).verified = false;
};

async function pickFile(page: Page, name: string | RegExp, file: string) {
  await pickFiles(button(page, name).last(), file);
}

/**
 * Fills the form but does not go on: callers press Next themselves, or leave halfway. The PAN is
 * typed in small letters on purpose of the input, and the date stays whatever the picker offers
 * when Done is pressed.
 */
async function fillIdentity(page: Page) {
  await field(page, 'Your full name').fill('Vikram Shah');
  await field(page, 'PAN').fill('abcde1234f');
  await button(page, /^Date of birth/).click();
  await press(page.getByRole('dialog'), 'Done');
}

async function fillBank(page: Page) {
  await field(page, 'Account number').fill('1234 5678 9012');
  // Without the spaces of the first entry: 1234 5678 9012 and 123456789012 have to count as the
  // same number.
  await field(page, 'Account number once more').fill('123456789012');
  await field(page, 'IFSC').fill('HDFC0000128');
  await see(page, 'HDFC Bank');
  await field(page, 'Name of the account holder').fill('Vikram Shah');
}

export const journeys: Journeys = {
  'verification: from nobody to verified': async (stage) => {
    unverify(stage, 'vikram');
    const { world } = stage.platform.service;
    const ledgerId = demoId('community ledger');
    // What is earned meanwhile waits.
    earnCredits(world, { communityId: ledgerId, payerId: personId('arjun'), credits: 500, kind: 'tip' });
    // A function, because it is read before verification and again at the very end. Each call
    // filters the ledger afresh.
    const held = () =>
      heldPaiseOf(
        ledgerOf(world).filter(
          ({ communityId, holdReason }) => communityId === ledgerId && holdReason === 'unverified',
        ),
      );
    // Without this the zero at the end would prove nothing, since it would also hold if no money
    // had ever been held back.
    assert.notEqual(held(), 0);

    const page = await stage.openApp({ as: 'creator2', path: '/verification' });
    await see(page, 'waits for you until you’re verified.');
    await press(page, 'Continue with identity');
    await fillIdentity(page);
    await press(page, 'Next');
    await pickFile(page, 'Take selfie', SELFIE);
    await press(page, 'Next');
    await fillBank(page);
    // Differs in its last digit alone, 013 against 012, and must stop the form until it is
    // corrected.
    await field(page, 'Account number once more').fill('123456789013');
    await press(page, 'Next');
    await see(page, 'The two numbers differ');
    await field(page, 'Account number once more').fill('123456789012');
    await press(page, 'Next');

    await press(page, 'Copy');
    await see(page, 'Copied');
    // The phone ends the app while its owner puts the code into their profile.
    await page.reload();
    await field(page, 'Link to your profile').fill('instagram.com/vikram.reads/');
    await see(page, 'We look at instagram.com/vikram.reads');
    stage.rule({ method: 'POST', path: '/v1/me/verification', status: 500, times: 1 });
    await press(page, 'Send for review');
    await page.getByRole('alert').filter({ visible: true }).first().waitFor();
    // The failure before this one came while the person was watching. This one is held until
    // fail() is called, which leaves time to walk away and see the details shown as being checked.
    const fail = stage.hold({ method: 'POST', path: '/v1/me/verification', status: 500, times: 1 });
    await press(page, 'Send for review');
    // Somebody wants to chat with this creator.
    await press(page, 'Not now');
    await press(page, 'Back');
    await see(page, 'We’re checking your details');
    fail();
    // The late failure has to replace that state, or the creator would wait for a check that never
    // began.
    await see(page, 'Couldn’t reach zelmora.');
    stage.troubles.length = 0;
    await press(page, 'Send for review');
    await see(page, 'We’re checking your details');

    // Naming a failed check turns the request down for that reason. The later call without
    // `failed` lets it pass.
    await stage.control('verification', { person: 'creator2', failed: ['bank_penny_drop'] });
    await see(page, 'The bank could not confirm the account');
    // Home leads to the reason, too, not past it.
    await page.goto(stage.web);
    await press(page, 'See where it stands');
    await see(page, 'The bank could not confirm the account');
    await press(page, 'Send again');
    await fillIdentity(page);
    await press(page, 'Next');
    await pickFile(page, 'Take selfie', SELFIE);
    await press(page, 'Next');
    await fillBank(page);
    await press(page, 'Next');
    await field(page, 'Link to your profile').fill('instagram.com/vikram.reads');
    // This time the answer gets lost on its way.
    stage.rule({ method: 'POST', path: '/v1/me/verification', lose: true, times: 1 });
    // Three earlier sendings went to the same path, so the record is emptied to make the count of
    // 1 below stand for this one alone.
    stage.forgetCalls();
    await press(page, 'Send for review');
    await see(page, 'We’re checking your details');
    assert.equal(stage.calls('POST', '/v1/me/verification').length, 1);
    stage.troubles.length = 0;
    await stage.control('verification', { person: 'creator2' });
    await see(page, 'You’re verified');
    assert.equal(held(), 0);
  },

  'verification: one phone, two creators': async (stage) => {
    unverify(stage, 'vikram');
    unverify(stage, 'meera');
    const page = await stage.openApp({ as: 'creator2', path: '/verification/identity' });
    await fillIdentity(page);
    // Somebody wants to chat with this creator.
    await press(page, 'Not now');
    await press(page, 'Back');
    await signOut(page);
    await signIn(page, 'creator');
    await press(page, 'Continue with identity');
    // Both creators use the same browser page, so what was typed and left by the first must not
    // turn up in the form of the second.
    assert.equal(await field(page, 'Your full name').inputValue(), '');
    assert.equal(await field(page, 'PAN').inputValue(), '');
  },

  'verification: a selfie comes from the phone to the computer': async (stage) => {
    unverify(stage, 'vikram');
    const computer = await stage.openApp({ as: 'creator2', path: '/verification/selfie' });
    await press(computer, 'Show code');
    // The label of the picture carries the address meant for the phone. Path and query are kept
    // and the host is dropped, as openApp is given a path.
    const address = await computer.getByRole('img', { name: /handoff=/ }).getAttribute('aria-label');
    const phone = await stage.openApp({
      as: 'creator2',
      path: new URL(address!).pathname + new URL(address!).search,
    });
    await pickFile(phone, 'Take selfie', SELFIE);
    await see(phone, 'Your selfie is on your computer');
    // Nothing is pressed on the computer in between: its Next has to appear because of what the
    // phone sent.
    await button(computer, 'Next').waitFor();
  },

  'verification: a program, a call and a report say beforehand that it comes first': async (stage) => {
    unverify(stage, 'meera');
    const riverside = `/community/${demoId('community riverside')}`;
    const page = await stage.openApp({ as: 'creator', path: `${riverside}/programs/new` });
    await page.getByRole('switch', { name: 'Sell it' }).click();
    await see(page, /^You can sell once you are verified/);

    await page.goto(`${stage.web}${riverside}/events/manage/bookings?view=edit`);
    await press(page, 'Add a call');
    // A free call needs no verification, so the notice must be missing at 0 and come up at 499.
    await field(page, 'Price').fill('0');
    assert.equal(await page.getByText('Verify first to sell').count(), 0);
    await field(page, 'Price').fill('499');
    await see(page, 'Verify first to sell');

    await page.goto(`${stage.web}${riverside}/consult/report-type`);
    await see(page, 'Verify first to sell');
  },

  'credentials: one paper, though its answer is lost': async (stage) => {
    const about = `/community/${demoId('community riverside')}/about`;
    const page = await stage.openApp({ as: 'creator', path: '/credentials/new?type=dietitian' });
    await field(page, 'Registration number').fill('IDA 4821');
    await field(page, 'Name on the document').fill('Meera Joshi');
    stage.rule({ method: 'POST', path: '/v1/uploads/files', status: 400, times: 1 });
    await pickFile(page, /^Document/, SELFIE);
    await page.getByRole('alert').filter({ visible: true }).first().waitFor();
    await pickFile(page, /^Document/, SELFIE);
    await button(page, 'Document: arjun.webp').waitFor();
    stage.rule({ method: 'POST', path: '/v1/me/credentials', lose: true, times: 1 });
    await press(page, 'Send');
    await page.getByRole('alert').filter({ visible: true }).first().waitFor();
    stage.troubles.length = 0;
    await press(page, 'Send');
    await see(page, 'Sent. We tell you when it is checked');
    // Send was pressed twice, yet one request is on record: the lost answer must not lead to a
    // second paper.
    assert.equal(stage.calls('POST', '/v1/me/credentials').length, 1);
    await stage.control('verification', { person: 'creator' });
    const member = await stage.openApp({ as: 'member', path: about });
    await see(member, 'Dietitian');
  },

  'credentials: a wrong document is taken back while it is being checked': async (stage) => {
    const meera = personBy(stage.platform.service.world, personId('meera'));
    const paper = {
      number: 'IDA 4821',
      holderName: 'Meera',
      givenBy: null,
      issuedYear: null,
      validUntil: null,
    };
    addCredential(meera, { ...paper, id: 'wrong', type: 'dietitian', status: 'pending' });
    const page = await stage.openApp({ as: 'creator', path: '/credentials' });
    await press(page, 'Withdraw');
    // The button in this question has the same label as the one before it, so the question must be
    // up before the second press can confirm it.
    await see(page, 'Withdraw Dietitian?');
    await press(page, 'Withdraw');
    await see(page, 'Nothing here yet');
  },
};
