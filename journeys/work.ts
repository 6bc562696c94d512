/*
 * Plays ordered work from both sides, with the member and the creator open at the same time in the
 * first journey. It goes from the request through price, deposit, delivery and final payment to
 * the rating. The second journey reports a problem while uploads and requests fail, then follows
 * it to the creator and back to the payment. Both pay through payAfterReading, which expects the
 * sheet to be opened by the caller.
 */
import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';

import type { Page } from 'playwright-core';

import { demoId } from '@/service/frame/ids';
import { ticketsOf } from '@/service/help/storedTickets';
import { requestsOf } from '@/service/work/storedRequests';
import { communityBy } from '@/service/world/access';
import { personId } from '@/service/world/people';

import { button, field, pickFiles, press, see } from './frame/acts';
import { leave, openPayment } from './frame/payActs';
import type { Journeys } from './frame/Stage';

const riverside = demoId('community riverside');
const work = `/community/${riverside}/work`;

/** The sheet's button comes up under the same thumb, and counts only once it can have been read. */
async function payAfterReading(page: Page) {
  // The same amount fits every use here: half of ₹1,500 is ₹750 as the deposit, which leaves ₹750
  // for the rest.
  await see(page, 'You pay now');
  await page.waitForTimeout(800);
  await leave(await openPayment(page, 'Pay ₹750'), 'Pay');
}

export const journeys: Journeys = {
  'work: from a brief to the file, with a deposit and the rest': async (stage) => {
    const member = await stage.openApp({ as: 'member', path: `${work}/new` });
    await field(member, 'What is it?').fill('A plan for the hills');
    await field(member, 'What should it be like?').fill('Six weeks, three runs each. I live on a slope.');
    await field(member, 'Your budget: From').fill('1000');
    await field(member, 'Up to').fill('5000');
    // Relative to the working directory, since readFileSync resolves it that way further down. The
    // run has to start in the folder that holds service/.
    const picture = 'service/assets/scenes/jalebi.webp';
    await pickFiles(button(member, 'Add a photo'), picture);
    await button(member, 'Remove jalebi.webp').waitFor();
    // The reload must not come while the photo is still uploading, so the progress bar has to be
    // gone first.
    await member.getByRole('progressbar').waitFor({ state: 'detached' });
    // The phone ends the app, which knows all of it again.
    await member.reload();
    await member.getByRole('img', { name: 'jalebi.webp' }).locator('img').waitFor();
    await press(member, 'Send request');
    await see(member, 'Waiting for a price');

    const creator = await stage.openApp({ as: 'creator', path: work });
    // The budget of 1000 to 5000 appears here in its short form.
    await see(creator, /₹1–5k/);
    await press(creator, /^A plan for the hills/);
    await press(creator, 'Send your price');
    await field(creator, 'Price').fill('1500');
    await see(creator, 'Half: ₹750');
    await press(creator, 'Send ₹1,500');
    await see(creator, 'Your price is sent');

    // The member's page hears of it by itself.
    await see(member, 'There is a price for you');
    await press(member, 'Approve and pay ₹750');
    await payAfterReading(member);
    await see(member, /Your money is kept safe\. Meera gets it/);

    await press(creator, 'Start the work');
    await press(creator, 'Deliver the files');
    await pickFiles(button(creator, 'Add a file').last(), {
      name: 'Hills.pdf',
      mimeType: 'application/pdf',
      buffer: Buffer.from('%PDF-1.4 hills'),
    });
    await pickFiles(button(creator, 'Add a photo').last(), picture);
    await press(creator, 'Deliver 2 files');
    await see(creator, 'The files are delivered');

    await see(member, 'Your files are here');
    // The files are announced but cannot be downloaded until the rest is paid. The line before
    // makes sure the page has got that far.
    assert.equal(await button(member, 'Download: Hills.pdf').count(), 0);
    await press(member, 'Accept');
    await payAfterReading(member);
    await see(member, 'All done');
    // The wait for the download starts together with the press, as an event that fires before
    // anyone listens would be missed.
    const [file] = await Promise.all([member.waitForEvent('download'), press(member, 'Download: Hills.pdf')]);
    assert.equal(file.suggestedFilename(), 'Hills.pdf');
    const saved = member.waitForEvent('download');
    await press(member, 'Download: jalebi.webp');
    // path() resolves when the download has finished. Comparing the bytes shows that the member
    // gets the creator's picture unchanged.
    assert.ok(readFileSync(await (await saved).path()).equals(readFileSync(picture)));

    // Stars tapped on the page are those that the sheet begins with.
    await press(member, '4 ★');
    await see(member, 'Good');
    await press(member, 'Post');
    await see(member, 'You gave 4 of 5');
    await see(creator, 'Arjun rated your work');
  },

  'work: a problem is reported once, on a bad line': async (stage) => {
    const { world } = stage.platform.service;
    const community = communityBy(world, riverside);
    const id = demoId('work request riverside arjun delivered');
    const mine = () => ticketsOf(world).filter(({ accountId }) => accountId === personId('arjun'));
    // The demo world may already hold tickets of this person, so the check further down is for one
    // more than before.
    const before = mine().length;
    const member = await stage.openApp({ as: 'member', path: `${work}/${id}` });
    await press(member, /Something is not right\?/);
    await member.getByRole('radio', { name: 'Something is missing' }).click();
    await field(member, 'What happened?').fill('Week seven is not there.');

    // It does not go without the photo that proves it.
    const refusal = { status: 400, body: { code: 'uploads.odd', message: 'Not now' } };
    stage.rule({ method: 'POST', path: '/v1/uploads/files', ...refusal, times: 1 });
    // The bytes are no real picture, which does not matter because the rule above refuses this
    // upload.
    const photo = { name: 'plan.webp', mimeType: 'image/webp', buffer: Buffer.from('a photo') };
    await pickFiles(button(member, 'Add: Photos'), photo);
    await see(member, 'plan.webp: Not now');
    await press(member, 'Send report');
    await see(member, /^A file did not upload/);
    await press(member, /Remove.*plan\.webp/);

    stage.rule({ method: 'POST', path: '*/dispute', status: 500, times: 1 });
    await press(member, 'Send report');
    // The button on the page opens a dialog whose button has the same label, so the second press
    // is limited to the dialog.
    await press(member.getByRole('dialog'), 'Send report');
    await member.getByRole('alert').filter({ visible: true }).first().waitFor();
    // What was written must outlast the failed sending, so that the report can go out again
    // without retyping.
    assert.equal(await field(member, 'What happened?').inputValue(), 'Week seven is not there.');
    stage.troubles.length = 0;

    await press(member, 'Send report');
    await press(member.getByRole('dialog'), 'Send report');
    await see(member, 'You reported a problem');
    // Two sendings were confirmed and the first was refused, so exactly one ticket may have been
    // added.
    assert.equal(mine().length, before + 1);
    assert.equal(requestsOf(community).find((each) => each.id === id)?.status, 'disputed');
    await press(member, 'See your report');
    await see(member, /^Something is missing: Week seven/);

    const creator = await stage.openApp({ as: 'creator', path: work });
    await see(creator, 'Problems');
    await press(creator, /Arjun.*₹750 on hold/);
    // Not all or nothing: they may agree on less.
    await press(creator, 'More');
    await press(creator, 'Call it off');
    await see(creator, /Then Arjun has a week to disagree/);
    await press(creator, 'Pay back a part');
    await see(creator, 'Orders and refunds');

    // What was reported can still be paid, and is opened by it. The money waits until it is settled, or accepted.
    await member.goto(`${stage.web}${work}/${id}`);
    await press(member, 'Pay ₹750 and open the files');
    await payAfterReading(member);
    // Deposit and rest together, 750 + 750, are what accepting now releases.
    await button(member, 'Accept and release ₹1,500').waitFor();
    await button(member, /^Download: /)
      .first()
      .waitFor();
    await see(member, 'You reported a problem');
  },
};
