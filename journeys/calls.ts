import assert from 'node:assert/strict';

import type { Page } from 'playwright-core';

import { bookingsOf, callSetupOf } from '@/service/calls/storedCalls';
import { dmSettingsOf } from '@/service/direct/dmThreads';
import { demoId } from '@/service/frame/ids';
import { inDays, weekdayOf } from '@/service/frame/indiaDays';
import { walletOf } from '@/service/people/wallet';
import { communityBy, membershipOf, personBy } from '@/service/world/access';
import { personId } from '@/service/world/people';

import { button, see } from './frame/acts';
import { leave, openPayment } from './frame/payActs';
import type { Journeys, Stage } from './frame/Stage';

const idOf = (handle: string) => demoId(`community ${handle}`);
const events = (handle: string) => `/community/${idOf(handle)}/events`;
const time = (page: Page, name: string) => page.getByRole('radio', { name, exact: true });

/** Calls from five to seven, first on the day after tomorrow, whenever this is played. */
function openHours(stage: Stage, handle: string) {
  const community = communityBy(stage.platform.service.world, idOf(handle));
  const hours = { weekdays: [weekdayOf(inDays(2))], startTime: '17:00', endTime: '19:00' };
  Object.assign(callSetupOf(community).settings, hours);
  return community;
}

async function answerQuestions(page: Page) {
  await see(page, 'Help Meera prepare');
  await page.getByRole('textbox').fill('Is my stride too long?');
  await page.getByText('None of these').click();
  for (const consent of await page.getByRole('checkbox', { name: /agree|share|allow/i }).all())
    await consent.click();
  await button(page, 'Next: pay ₹399').click();
}

export const journeys: Journeys = {
  'calls: two want one time': async (stage) => {
    const community = openHours(stage, 'riverside');
    const before = bookingsOf(community).length;
    const path = `${events('riverside')}/book?type=${demoId('session riverside form')}`;
    const creator = await stage.openApp({ as: 'creator', path: `${events('riverside')}/manage/bookings` });
    const moderator = await stage.openApp({ as: 'moderator', path });
    const member = await stage.openApp({ as: 'member', path });
    await button(creator, /Neha/).waitFor();
    await see(member, 'Pick a time');
    for (const page of [member, moderator]) await time(page, '5:00 pm').click();

    await button(moderator, 'Continue').click();
    await answerQuestions(moderator);
    await leave(await openPayment(moderator, 'Pay ₹399'), 'Pay');
    await see(moderator, 'Call booked');

    // Told before any question is answered.
    await button(member, 'Continue').click();
    await see(member, 'Somebody has just taken 5:00 pm. Pick another time.');
    assert.equal(await time(member, '5:00 pm').count(), 0);
    stage.troubles.length = 0;

    await time(member, '5:30 pm').click();
    await button(member, 'Continue').click();
    await answerQuestions(member);
    stage.forgetCalls();
    await leave(await openPayment(member, 'Pay ₹399'), 'Close');
    await leave(await openPayment(member, 'Pay ₹399'), 'Pay');
    await see(member, 'Call booked');
    await member.getByText('Meera adds the link').waitFor({ state: 'detached' });
    // Somebody else is in the same room before.
    assert(await button(member, 'Join from 5:30 pm').isDisabled());
    assert.equal(stage.calls('POST', /\/bookings$/).length, 1);
    assert.equal(bookingsOf(community).length, before + 2);
    await button(member, 'Back').click();
    await member.waitForURL((url) => !url.pathname.includes('/events/book'));

    // The address of the offer still names the time that is hers now.
    const mine = bookingsOf(community).at(-1)!;
    await member.goto(`${stage.web}${path}&at=${encodeURIComponent(mine.startsAt)}`);
    await see(member, 'You have booked this call');
    await see(member, 'Pick a time');
    assert.equal(await member.getByText(/just taken/).count(), 0);

    await button(creator, /Sunita.*5:00 pm/).waitFor();
    await button(creator, /Arjun.*5:30 pm/).waitFor();
  },

  'calls: one is paid once, though the page was loaded anew behind the payment': async (stage) => {
    const community = openHours(stage, 'riverside');
    const path = `${events('riverside')}/book?type=${demoId('session riverside form')}`;
    const page = await stage.openApp({ as: 'member', path });
    await time(page, '5:00 pm').click();
    await button(page, 'Continue').click();
    await answerQuestions(page);
    const payment = await openPayment(page, 'Pay ₹399');
    await page.reload();
    await see(page, 'We are checking your payment');
    await leave(payment, 'Pay');
    await see(page, 'You have booked this call');
    await page.getByText('We are checking your payment').waitFor({ state: 'hidden' });
    assert.equal(bookingsOf(community).at(-1)?.status, 'confirmed');
  },

  'calls: a phone call is paid once with credits, though the answer is lost, and cancelled': async (
    stage,
  ) => {
    const community = openHours(stage, 'ledger');
    const type = callSetupOf(community).types.find(({ mode }) => mode === 'audio')!;
    type.pricePaise = 9900;
    const wallet = walletOf(personBy(stage.platform.service.world, personId('arjun')));
    const page = await stage.openApp({ as: 'member', path: `${events('ledger')}/book?type=${type.id}` });
    await time(page, '5:00 pm').click();
    await button(page, 'Continue').click();
    await button(page, 'Share number').click();
    // The price rises while the page is open: nothing is spent before it is named.
    await button(page, 'Pay 99 credits').waitFor();
    type.pricePaise = 10900;
    await button(page, 'Pay 99 credits').click();
    await see(page, 'The total has just changed to ₹109. You have not been charged.');
    assert.equal(wallet.credits, 140);
    await button(page, 'Pay 109 credits').waitFor();
    type.pricePaise = 9900;
    await page.reload();
    await time(page, '5:00 pm').click();
    await button(page, 'Continue').click();
    await button(page, 'Share number').click();
    stage.rule({ method: 'POST', path: '*/bookings', lose: true, times: 1 });
    await button(page, 'Pay 99 credits').click();
    await see(page, 'Call booked');
    stage.troubles.length = 0;
    assert.equal(wallet.credits, 41);
    await button(page, 'Stop sharing').click();
    await see(page, 'Share your number?');

    // Who has left the community keeps the call, and can cancel it.
    const membership = membershipOf(community, personId('arjun'))!;
    membership.status = 'left';
    await page.reload();
    await button(page, 'Cancel call').click();
    await see(page, 'Cancel this call?');
    stage.rule({ method: 'POST', path: '*/cancel', lose: true, times: 1 });
    await button(page, 'Cancel call').last().click();
    await see(page, 'This call was cancelled');
    assert.equal(await page.getByText(/Couldn’t reach/).count(), 0);
    assert.equal(wallet.credits, 140);
    membership.status = 'active';
    stage.troubles.length = 0;

    // Again, now at short notice and without credits; the payment is given up and made on the booking's page.
    wallet.credits = 0;
    callSetupOf(community).settings.minNoticeHours = 96;
    await page.reload();
    await page.getByRole('radio').first().click();
    await button(page, 'Continue').click();
    await button(page, 'Keep this time').click();
    await button(page, 'Not now').click();
    await see(page, 'To pay');
    await leave(await openPayment(page, 'Pay ₹99'), 'Close');
    await page.goto(`${stage.web}${events('ledger')}/bookings/${bookingsOf(community).at(-1)?.id}`);
    await see(page, 'Your time is on hold');
    // The page went before it heard how that payment ended.
    await see(page, 'We are checking your payment');
    await button(page, 'Pay ₹99').click();
    await leave(await openPayment(page, 'I did not pay, go on'), 'Pay');
    await see(page, 'Call booked');
  },

  'calls: whoever is late writes to the creator, and a helper who takes the call answers': async (stage) => {
    const community = communityBy(stage.platform.service.world, idOf('riverside'));
    const call = bookingsOf(community).find(({ personId: who }) => who === personId('neha'))!;
    const from = (minutes: number) => new Date(Date.now() + minutes * 60_000).toISOString();
    Object.assign(call, { personId: personId('arjun'), startsAt: from(-5), endsAt: from(15) });
    Object.assign(dmSettingsOf(community), { freeEnabled: false, whoCanMessage: 'premium' });
    const page = await stage.openApp({ as: 'member', path: `${events('riverside')}/bookings/${call.id}` });
    await button(page, 'Get help').waitFor();
    await button(page, /^Ask Meera/).click();
    await page.getByRole('textbox').fill('Two minutes, please');
    await button(page, 'Send message').click();
    await see(page, 'Two minutes, please');

    community.team.find(({ role }) => role === 'moderator')!.permissions = ['consult.manage', 'inbox.manage'];
    const helper = await stage.openApp({ as: 'moderator', path: `${events('riverside')}/manage/bookings` });
    await button(helper, /^Arjun/).click();
    await button(helper, 'Write to Arjun').waitFor();
    for (const name of ['Cancel call', 'Save']) assert.equal(await button(helper, name).count(), 0);
    await button(helper, 'Write to Arjun').click();
    await see(helper, 'Two minutes, please');
  },

  'calls: a note outlasts the app, and replaces none unseen that was written elsewhere': async (stage) => {
    const calls = bookingsOf(communityBy(stage.platform.service.world, idOf('riverside')));
    const neha = calls.find(({ personId: who }) => who === personId('neha'))!;
    const page = await stage.openApp({ as: 'creator', path: `${events('riverside')}/manage/bookings` });
    await button(page, /Neha/).click();
    await page.getByLabel('Your note').fill('Her left shoe is worn.');
    neha.creatorNote = 'Speaks Marathi.';
    await page.reload();
    await button(page, /Neha/).click();
    await see(page, 'Her left shoe is worn.');
    await button(page, 'Save').click();
    await see(page, 'Speaks Marathi.');
    await button(page, 'Save').click();
    await stage.until(() => neha.creatorNote === 'Her left shoe is worn.');
  },

  'calls: the first one on sale leads to its hours': async (stage) => {
    const page = await stage.openApp({ as: 'creator', path: `${events('chalk')}/manage/bookings` });
    await button(page, 'Add a call').click();
    await page.getByLabel('Name', { exact: true }).fill('First talk');
    await page.getByLabel('Price', { exact: true }).fill('499');
    await button(page, 'Save').click();
    await see(page, 'Saved. Members book you in the hours below');
    await see(page, 'Your hours');
  },

  'calls: the creator adds a call, changes the hours and cancels a booking': async (stage) => {
    const community = communityBy(stage.platform.service.world, idOf('riverside'));
    const path = `${events('riverside')}/manage/bookings?view=edit`;
    const page = await stage.openApp({ as: 'creator', path, viewport: { width: 390, height: 2000 } });
    await page.getByText('30 min', { exact: true }).first().click();
    await see(page, 'Make “Look at my running form” 30 min, too');
    await button(page, 'Save hours').click();
    await see(page, 'Your hours are saved');
    assert.equal(callSetupOf(community).types[0]?.durationMinutes, 30);

    await button(page, 'Add a call').click();
    await page.getByLabel('Name', { exact: true }).fill('Race plan');
    await button(page, 'Save').click({ force: true });
    await see(page, 'Set a price, or type 0 for a free call.');
    await page.getByLabel('Price', { exact: true }).fill('19.99');
    await button(page, 'Save').click();
    await see(page, 'Race plan · ₹19.99');

    await button(page, /Neha/).click();
    await page.getByLabel('Reason').fill('I am at a race');
    await button(page, 'Cancel call').click();
    await button(page, /Neha.*Cancelled/).waitFor();
    await see(page, 'The call is cancelled');
  },
};
