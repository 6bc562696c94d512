/*
 * Plays paid chats and written reports from both sides, the adviser's and the client's, often with
 * two pages open at once. What people do goes through the pages; what would take too long or needs
 * another person is set directly in the service's records, such as a start 70 seconds ago or a
 * deadline already past. The same records are read afterwards, to see that there is one order, one
 * payment or one session and who may still open a file. Lost answers and failed calls are arranged
 * by stage rules, mostly for a single call. Since records are shared between pages and service,
 * their order of change matters: some are set before a page reads them, others after it.
 */
import assert from 'node:assert/strict';
import { join } from 'node:path';

import type { Page } from 'playwright-core';

import { callerAs } from '@/scripts/lib/callerAs';
import { bookingsOf } from '@/service/calls/storedCalls';
import { dmSettingsOf } from '@/service/direct/dmThreads';
import { demoId } from '@/service/frame/ids';
import {
  consultOfferOf,
  consultSessionsOf,
  reportOrdersOf,
  reportTypesOf,
} from '@/service/consults/storedConsults';
import { formsOf } from '@/service/intake/storedForms';
import { settleOrder } from '@/service/money/settleOrder';
import { ordersOf } from '@/service/money/storedOrders';
import { moveCredits, walletOf } from '@/service/people/wallet';
import { assetBy, mayOpen, uploadsOf } from '@/service/uploads/storedAssets';
import { communityBy, personBy } from '@/service/world/access';
import { personId } from '@/service/world/people';

import { button, field, pickFiles, press, see } from './frame/acts';
import { leave, openPayment } from './frame/payActs';
import type { Journeys, Stage } from './frame/Stage';

const idOf = (handle: string) => demoId(`community ${handle}`);
/**
 * The second part begins with a slash, as in /history; left out, the address is that of the offer
 * itself.
 */
const consult = (handle: string, page = '') => `/community/${idOf(handle)}/consult${page}`;

/**
 * Arjun's last session in the ledger community, looked up anew at each call. After he has asked
 * for a new chat this is a different one. It is the service's own record, so changing its fields
 * moves the chat itself. The exclamation mark holds because he has one there from the start.
 */
const mine = (stage: Stage) =>
  consultSessionsOf(communityBy(stage.platform.service.world, idOf('ledger'))).findLast(
    (session) => session.personId === personId('arjun'),
  )!;

/** From the offer to the page where a chat's length is chosen. */
async function answerQuestion(member: Page) {
  await press(member, 'Start chat');
  // The last visible field takes the question. The same words are met again later, by the adviser
  // and in the next chat's form.
  await member.getByRole('textbox').filter({ visible: true }).last().fill('Gold or a fund?');
  await press(member, 'Continue');
  await see(member, 'How long should your credits last?');
}

/**
 * Just the visible field is filled; a page that is still in the document behind this one may have
 * the same placeholder.
 */
async function write(page: Page, to: string, words: string) {
  await page.getByPlaceholder(`Write to ${to}`).filter({ visible: true }).fill(words);
  await press(page, 'Send message');
}

/**
 * The bytes are no more than a PDF's opening mark and the sign of one page, not a document that
 * could be drawn.
 */
const pdf = (name: string) => ({
  name,
  mimeType: 'application/pdf',
  buffer: Buffer.from('%PDF-1.4 /Type /Page'),
});

/**
 * Found from this file's own folder, so it does not matter where the run was started.
 */
const PHOTO = join(__dirname, '../service/assets/scenes/report.webp');

export const journeys: Journeys = {
  'consults: from a question to five stars': async (stage) => {
    const ledger = communityBy(stage.platform.service.world, idOf('ledger'));
    // Set before the pages are opened, so they read it from the beginning.
    ledger.niche = 'spiritual_astrology';
    // Speaks to the service directly as the same adviser, to compare the earnings before and after
    // without leaving the chat.
    const asCreator = await callerAs(stage.platform.url, 'creator2');
    const creator = await stage.openApp({ as: 'creator2', permissions: ['clipboard-write'] });
    const member = await stage.openApp({ as: 'member', path: consult('ledger') });
    await see(member, 'Chat · ₹25 a minute');
    await answerQuestion(member);
    await member.getByRole('radio', { name: /^5 minutes/ }).click();
    await press(member, 'Start');
    await see(member, 'Waiting for Vikram');

    // Divya came first, and still waits on a slow machine.
    const divya = consultSessionsOf(ledger).find((session) => session.personId === personId('divya'))!;
    // A request one minute old puts Divya before Arjun, who has only just asked. Nobody plays her
    // part, so her chat can be picked up but she does not come.
    Object.assign(divya, { status: 'requested', createdAt: new Date(Date.now() - 60_000).toISOString() });
    await see(creator, 'Divya Thomas wants to chat');
    await press(creator, 'Pick up');
    await see(creator, 'Do you have a minute before tonight?');
    // The first press led to what she had asked; this one begins the chat.
    await press(creator, 'Pick up');
    await see(creator, 'Divya is not here yet');
    await creator.goto(stage.web + consult('ledger'));
    // No banner stands here: whoever listens is told all the same.
    await creator.getByRole('log').getByText('Arjun Patel wants to chat').waitFor({ state: 'attached' });
    // Divya's chat is still running, so picking up Arjun is refused until it has been ended. The
    // refusal is expected, and its trace is cleared at the end.
    await press(creator, 'Pick up');
    await see(creator, 'Your other chat is still running. End it first');
    await press(creator, 'Back to it');
    await press(creator, 'End chat');
    await creator.getByRole('alertdialog').getByRole('button', { name: 'End chat' }).click();
    // The client was not there, so ending it leaves a chat that did not take place.
    await see(creator, 'This chat did not take place');
    // The next one waits already, also for an adviser who stays here, and for whom the answer gets lost.
    stage.rule({ method: 'POST', path: '*/accept', lose: true, times: 1 });
    // The service has the acceptance though its answer is lost, so the page has to find its way
    // into the chat all the same.
    await press(creator, 'Pick up');
    await see(creator, 'Gold or a fund?');
    await write(member, 'Vikram', 'Hello from Nashik');
    await see(creator, 'Hello from Nashik');
    await write(creator, 'Arjun', 'Both, a little');
    await see(member, 'Both, a little');
    // Each message must stand once on both pages. For its writer, the copy shown while sending and
    // the one that comes back have to be the same line.
    for (const page of [creator, member])
      for (const words of ['Hello from Nashik', 'Both, a little'])
        assert.equal(await page.getByText(words, { exact: true }).filter({ visible: true }).count(), 1);
    // The next client may need the same words.
    await creator
      .getByText('Both, a little', { exact: true })
      .filter({ visible: true })
      .click({ delay: 600 });
    await press(creator, 'Copy');
    await see(creator, 'Copied');

    // Of the report that a member photographs, no column and no line is missing, also on a small phone.
    await pickFiles(button(member, 'Add photos'), PHOTO);
    // Kept so that the window can be given its old size after the look on a small phone.
    const size = creator.viewportSize()!;
    await creator.setViewportSize({ width: 360, height: 560 });
    await press(creator, 'Photo');
    const photo = creator.getByRole('dialog').locator('img').last();
    // With contain the whole picture is fitted into its box; cover would cut off its edges.
    assert.equal(await photo.evaluate((image) => getComputedStyle(image).objectFit), 'contain');
    // Takes the point in the middle of the picture, 4 pixels above its lower edge, and asks what
    // lies on top there. With x 0, width 360 and bottom 500 that is the point 180, 496. If a bar
    // covers it, another element is found; if it lies below the window, none is, and the check
    // fails in both cases.
    const endsInSight = (image: Element) => {
      const { x, width, bottom } = image.getBoundingClientRect();
      return document.elementFromPoint(x + width / 2, bottom - 4) === image;
    };
    assert.ok(await photo.evaluate(endsInSight));
    await press(creator, 'Close');
    await creator.setViewportSize(size);

    // Read before the chat has been billed, as the comparison at the end needs the earnings
    // without it.
    const before = (await asCreator('GET /v1/me/earnings')) as Record<string, unknown>;
    // A start 70 seconds ago puts the chat into its second minute. A minute that has begun counts
    // as whole, so the service bills two without anybody waiting for them.
    mine(stage).startedAt = new Date(Date.now() - 70_000).toISOString();
    await stage.until(() => mine(stage).billedMinutes === 2);
    await press(member, 'End chat');
    await member.getByRole('alertdialog').getByRole('button', { name: 'End chat' }).click();
    await press(member, '5 ★');
    await press(member, 'Send rating');
    await see(member, 'You talked to Vikram');
    // Two minutes at ₹25 each.
    await see(member, '₹50');

    await see(creator, 'You earned');
    await creator.goto(stage.web + consult('ledger', '/ratings'));
    await see(creator, /Arjun/);
    assert.equal(mine(stage).rating?.stars, 5);
    // Compares the whole answer and asks only that something in it has changed.
    assert.notDeepEqual(await asCreator('GET /v1/me/earnings'), before);
    // The next chat is asked about anew, beginning with this one's answers.
    await press(member, 'Talk again');
    // The form comes again for the new chat, and the earlier answer is in it, ready to be changed.
    await press(member, 'Start chat');
    await see(member, 'Before we chat');
    assert.equal(await field(member, 'What would you like to know?').inputValue(), 'Gold or a fund?');
    // Picking up a second member was refused at first.
    stage.troubles.length = 0;
  },

  'consults: missing credits are paid for, and a start without an answer leads into the chat': async (
    stage,
  ) => {
    const member = await stage.openApp({ as: 'member', path: consult('ledger') });
    await answerQuestion(member);
    await member.getByRole('radio', { name: /^20 minutes/ }).click();
    // The payment is closed without paying. No chat may have been asked for by then, which the
    // count below shows.
    await leave(await openPayment(member, 'Add ₹335 and start'), 'Close');
    assert.equal(stage.calls('POST', /\/consult\/sessions$/).length, 0);
    // The request reaches the service and its answer is lost, once. The page must find the waiting
    // chat and not ask for a second one.
    stage.rule({ method: 'POST', path: '*/consult/sessions', lose: true, times: 1 });
    await leave(await openPayment(member, 'Add ₹335 and start'), 'Pay');
    await see(member, 'Waiting for Vikram');
    // One request in all: the closed payment made none, and the lost answer did not lead to a
    // repeat.
    assert.equal(stage.calls('POST', /\/consult\/sessions$/).length, 1);
    // Taking the request back shows that the page knows the chat whose answer it did not get.
    await press(member, 'Take it back');
    await see(member, 'You took your request back');
    stage.troubles.length = 0;
  },

  'consults: who pays for a chat while the phone ends the app hears that it has not begun': async (stage) => {
    const member = await stage.openApp({ as: 'member', path: consult('ledger') });
    await answerQuestion(member);
    await member.getByRole('radio', { name: /^20 minutes/ }).click();
    // The payment is open before the app's page is taken away below, so paying can go on without
    // it.
    const payment = await openPayment(member, 'Add ₹335 and start');
    await member.goto(stage.web);
    // The page that opened the payment is already elsewhere, so the click does not wait for what
    // it sets off.
    await button(payment, 'Pay').click({ noWaitAfter: true });
    await see(member, 'This wasn’t sent');
    await press(member, 'Open it');
    await see(member, 'How long should your credits last?');
    // Paid, but not begun: the chat is left for the member to start, from the page where its
    // length is chosen.
    assert.equal(stage.calls('POST', /\/consult\/sessions$/).length, 0);
  },

  'consults: credits run low in the middle of a chat, and are added without leaving it': async (stage) => {
    // The id is kept for the end, to see that it is still the same chat.
    const { id, messages } = mine(stage);
    // Turns his last chat into one that is running. Its start lies two minutes ahead, so no minute
    // is due yet, and what was billed before is set back to nothing.
    Object.assign(mine(stage), {
      status: 'active',
      // Time enough for a slow machine.
      startedAt: new Date(Date.now() + 120_000).toISOString(),
      endedAt: null,
      billedMinutes: 0,
      billedCredits: 0,
      messages: messages.slice(0, 1),
    });
    const arjun = personBy(stage.platform.service.world, personId('arjun'));
    // Moves the difference, so that 10 credits are left whatever there was before: from 300 the
    // move is minus 290.
    moveCredits(arjun, 10 - walletOf(arjun).credits, { kind: 'credit_spend' });
    // Opened after the records are arranged, so the page finds the chat running and the credits
    // low.
    const member = await stage.openApp({ as: 'member', path: consult('ledger') });
    await press(member, 'Back to your chat');
    await press(member, 'Add credits');
    await see(member, 'Add credits and keep talking');
    await press(member, 'Add ₹100');
    await leave(await openPayment(member, 'Pay ₹100'), 'Pay');
    await press(member, 'Continue');
    await button(member, 'End chat').waitFor();
    await see(member, /^Free for/);
    // With enough credits the page no longer asks for more.
    assert.equal(await button(member, 'Add credits').count(), 0);
    await press(member, 'Back');
    await button(member, 'Back to your chat').waitFor();
    // A chat begun anew would now be the last one and have another id, so the same id shows that
    // adding credits went on with this one.
    assert.equal(mine(stage).id, id);
  },

  'consults: nobody pays for a chat that cannot start, and the request that is left is answered': async (
    stage,
  ) => {
    const { world } = stage.platform.service;
    const member = await stage.openApp({ as: 'member', path: consult('ledger') });
    await answerQuestion(member);
    await member.getByRole('radio', { name: /^20 minutes/ }).click();
    await field(member, 'Your first words').fill('Is gold too dear now?');
    // The adviser goes away after the page has read that he is there, so the button still offers a
    // start that cannot happen.
    consultOfferOf(communityBy(world, idOf('ledger'))).onlineNow = false;
    await press(member, 'Add ₹335 and start');
    await see(member, /^Vikram is not there right now/);
    // The service is not even asked for a payment, since there would be nothing to pay for.
    assert.equal(stage.calls('POST', /\/consult\/checkout$/).length, 0);
    await press(member, 'Leave a request');
    await member.waitForURL(/\/dm/);
    // Found by the name at the end, so the words before it do not matter.
    const written = member.getByPlaceholder(/ Vikram/).filter({ visible: true });
    // The first words written for the chat have come along into the message.
    assert.equal(await written.inputValue(), 'Is gold too dear now?');

    // With messages off, too, they say there what it is about.
    const riverside = communityBy(world, idOf('riverside'));
    // Both ways to write a direct message are switched off, and a request has to be possible
    // nevertheless.
    Object.assign(dmSettingsOf(riverside), { freeEnabled: false, priorityEnabled: false });
    await member.goto(stage.web + consult('riverside'));
    await press(member, 'Leave a request');
    await member.waitForURL(/\/dm/);
    await member.getByRole('textbox').filter({ visible: true }).last().fill('My knee hurts');
    await press(member, 'Send message');
    await see(member, 'My knee hurts');
    // The other side of the same request: the adviser finds it on her own page and gets from there
    // to the conversation.
    const creator = await stage.openApp({ as: 'creator', path: consult('riverside') });
    await see(creator, 'Left a request');
    await see(creator, 'Reports to write');
    await press(creator, 'Reply');
    await creator.waitForURL(/\/inbox\//);
  },

  'consults: whoever reads past chats, or switches them on, sees who asks for one': async (stage) => {
    const ledger = communityBy(stage.platform.service.world, idOf('ledger'));
    const creator = await stage.openApp({ as: 'creator2', path: consult('ledger', '/setup') });
    await see(creator, 'Rates and questions');
    const divya = consultSessionsOf(ledger).find((session) => session.personId === personId('divya'))!;
    // Puts Divya's request straight into the service, as of now.
    Object.assign(divya, { status: 'requested', createdAt: new Date().toISOString() });
    await creator.goto(stage.web + consult('ledger', '/history'));
    // It is awaited here but not pressed, so the same request is still open for the setup page
    // afterwards.
    await button(creator, 'Pick up').waitFor();
    await creator.goto(stage.web + consult('ledger', '/setup'));
    await press(creator, 'Pick up');
    await see(creator, 'Do you have a minute before tonight?');
  },

  'consults: a moderator without the right to chats sees what members see': async (stage) => {
    const page = await stage.openApp({ as: 'moderator', path: consult('riverside') });
    await button(page, 'Leave a request').waitFor();
    // A count does not wait, so it comes after the button that shows the page is drawn. Otherwise
    // no switch would be found simply because nothing is there yet.
    assert.equal(await page.getByRole('switch').count(), 0);
    const call = await callerAs(stage.platform.url, 'moderator');
    const path = `/v1/communities/${idOf('riverside')}/consult/settings`;
    // The same is tried without the page, to see that the service refuses it too and does not rely
    // on a missing switch.
    const refused = (await call(`PUT ${path}`, { onlineNow: true })) as { code: string };
    assert.equal(refused.code, 'staff.not_allowed');
  },

  'consults: a report is ordered once, paid back when it is late, and comes after all': async (stage) => {
    const { world } = stage.platform.service;
    const question = 'What would you like to know?';
    const member = await stage.openApp({ as: 'member', path: consult('riverside', '/reports') });
    await press(member, 'A plan for your race, ₹599');
    await press(member, 'Pay ₹599');
    // Filled in from the last time.
    await see(member, question);
    // The form brings back the earlier answer, which is then replaced, so the words further down
    // can come from this order alone.
    assert.equal(await field(member, question).inputValue(), 'How do I pace my first 10K?');
    await field(member, question).fill('And the hill at the end?');
    // The order is made but its answer is lost. The next presses must lead on with that order,
    // which is why one is counted below after three tries.
    stage.rule({ method: 'POST', path: '*/orders', lose: true, times: 1 });
    await press(member, 'Pay ₹599');
    await see(member, /Couldn’t reach/);
    // The first payment is closed and the second completed, still for the same report.
    await leave(await openPayment(member, 'Pay ₹599'), 'Close');
    await leave(await openPayment(member, 'Pay ₹599'), 'Pay');
    await see(member, 'Meera is writing');
    await see(member, 'And the hill at the end?');

    // Leaves out orders from the demo data, which were made before the service's world started.
    const made = reportOrdersOf(communityBy(world, idOf('riverside'))).filter(
      (order) => order.personId === personId('arjun') && Date.parse(order.createdAt) > world.startedAt,
    );
    assert.equal(made.length, 1);
    // The deadline is moved to six minutes ago. The service notices by itself, and the member's
    // page is told without a reload.
    made[0]!.dueAt = new Date(Date.now() - 360_000).toISOString();
    await see(member, 'Sorry, this came too late');
    // A payment is found by its items, one of which has to point to the report order.
    const paid = ordersOf(world).filter(({ items }) => items.some(({ ref }) => ref === made[0]!.id));
    // One payment, with 59,900 paise given back, which is the ₹599 in full.
    assert.deepEqual(
      paid.map(({ refundedPaise }) => refundedPaise),
      [59_900],
    );

    const creator = await stage.openApp({
      as: 'creator',
      path: consult('riverside', `/reports/${made[0]!.id}`),
    });
    // The order can still be delivered after the money went back.
    await press(creator, 'Send it late');
    // Words come late as well as files.
    await press(creator, 'Write the answer here instead');
    // The answers are there beside the field, so whoever writes the report has them in view.
    await see(creator, 'And the hill at the end?');
    await field(creator, 'Your answer').waitFor();
    await press(creator, 'Back');
    await pickFiles(button(creator, 'Choose a PDF').last(), pdf('Hills.pdf'));
    await see(creator, 'Hills.pdf');
    await press(creator, 'Send report');
    await see(member, 'Your report is ready');
    // That was another buyer's.
    const wrong = assetBy(world, made[0]!.uploadId!)!;
    // The record of the wrong file was taken before this one takes its place on the order;
    // afterwards the order would lead to the new file.
    await pickFiles(button(creator, 'Choose another PDF').last(), pdf('Hills for Arjun.pdf'));
    await see(creator, 'Hills for Arjun.pdf');
    await press(creator, 'Send report');
    await see(member, 'Hills for Arjun.pdf');
    // Replacing the file takes the buyer's right to open the first one, and not just the button
    // for it.
    assert.equal(mayOpen(world, personId('arjun'), wrong), false);
    // The wait for the download starts together with the press, so a quick one is not missed.
    const [file] = await Promise.all([member.waitForEvent('download'), press(member, 'Download')]);
    assert.equal(file.suggestedFilename(), 'Hills for Arjun.pdf');

    // The next one has answers of its own, filled in from this one.
    await member.goto(stage.web + consult('riverside', '/reports'));
    await press(member, 'A plan for your race, ₹599');
    await press(member, 'Pay ₹599');
    await see(member, question);
    // Filled in from the order just made, and not from the older answer met at the beginning.
    assert.equal(await field(member, question).inputValue(), 'And the hill at the end?');
    stage.troubles.length = 0;
  },

  'consults: whoever paid for a report and lost the line is not asked its questions anew': async (stage) => {
    const { world } = stage.platform.service;
    const member = await stage.openApp({ as: 'member', path: consult('riverside', '/reports') });
    await press(member, 'A plan for your race, ₹599');
    await press(member, 'Pay ₹599');
    await see(member, 'What would you like to know?');
    // The payment is opened before the rule is set, so it starts as usual. What fails is asking
    // whether the order has been paid.
    const payment = await openPayment(member, 'Pay ₹599');
    stage.rule({ method: 'GET', path: '/v1/orders/*', status: 503 });
    await leave(payment, 'Pay');
    // The reload takes away what the page remembered while running, so it must learn of the
    // payment in another way.
    await member.reload();
    await press(member, 'Checking your payment…');
    // While it is unclear whether the money arrived, pressing again leads to a warning and not to
    // a new payment.
    await see(member, 'Pay a second time?');
    stage.clearRules();
    await press(member, 'Cancel');
    await see(member, 'Meera is writing');
    const made = reportOrdersOf(communityBy(world, idOf('riverside'))).filter(
      (order) => order.personId === personId('arjun') && Date.parse(order.createdAt) > world.startedAt,
    );
    // Despite the lost line and the second press, there is one new order.
    assert.equal(made.length, 1);
    stage.troubles.length = 0;
  },

  'consults: whoever has paid for a report is sold no second one while it opens': async (stage) => {
    const forms = formsOf(communityBy(stage.platform.service.world, idOf('riverside')));
    const form = forms.find(({ ownerType }) => ownerType === 'report_type')!;
    // The field is added to the service's own form before the page is opened, so the member is
    // asked for the file as well.
    form.fields.push({ key: 'old_plan', type: 'upload', label: 'Your last plan', required: false });
    const member = await stage.openApp({ as: 'member', path: consult('riverside', '/reports') });
    await press(member, 'A plan for your race, ₹599');
    await press(member, 'Pay ₹599');
    await see(member, 'What would you like to know?');
    await pickFiles(button(member, /^Your last plan/).last(), pdf('Last year.pdf'));
    await see(member, /^Last year\.pdf/);
    const payment = await openPayment(member, 'Pay ₹599');
    // Keeps the page in the moment between paid and opened, which would otherwise pass too quickly
    // to be looked at.
    const goOn = stage.hold({ method: 'GET', path: '*/report-orders' });
    await leave(payment, 'Pay');
    await see(member, 'Payment received');
    // The button must be disabled as long as the report has not come, since another press could
    // buy it again.
    assert.equal(await button(member, 'Payment received').isDisabled(), true);
    goOn();
    await see(member, 'Meera is writing');

    // Until it is written, its buyer puts right what it is written by.
    await press(member, 'Change your answers');
    await see(member, /^Last year\.pdf/);
    // Just the words are changed; the file is neither chosen again nor taken away.
    await field(member, 'What would you like to know?').fill('How fast on hills?');
    await press(member, 'Send answers');
    await see(member, 'Meera is writing');
    await see(member, 'How fast on hills?');
    // The corrected answer still has the file, so sending the words anew did not drop it.
    assert.ok(form.answers.at(-1)!.values.old_plan);
  },

  'consults: a photo stays with the words that are put right, and goes once its buyer has the report': async (
    stage,
  ) => {
    const { world } = stage.platform.service;
    const riverside = communityBy(world, idOf('riverside'));
    const asks = formsOf(riverside).find(({ ownerId }) => ownerId === demoId('report riverside race-plan'))!;
    // Not required, so the report could also be ordered without a photo.
    asks.fields.push({ key: 'shoes', type: 'upload', label: 'Your shoes', required: false });
    const member = await stage.openApp({ as: 'member', path: consult('riverside', '/reports') });
    await press(member, 'A plan for your race, ₹599');
    await press(member, 'Pay ₹599');
    await see(member, 'What would you like to know?');
    await pickFiles(button(member, /^Your shoes/).last(), PHOTO);
    await see(member, /^report\./);
    await leave(await openPayment(member, 'Pay ₹599'), 'Pay');
    await see(member, 'Meera is writing');

    // The last answer belongs to the order just paid. It is kept, as it leads both to the photo
    // and, by its id, to the report order.
    const given = asks.answers.at(-1)!;
    const photo = assetBy(world, String(given.values.shoes))!;
    await press(member, 'Change your answers');
    await field(member, 'What would you like to know?').fill('Why do my toes hurt?');
    await press(member, 'Send answers');
    // The new words have to be on the page before the record is compared; until then the
    // correction may still be on its way.
    await see(member, 'Why do my toes hurt?');
    assert.equal(given.values.shoes, photo.id);

    const asCreator = await callerAs(stage.platform.url, 'creator');
    const order = reportOrdersOf(riverside).find(({ intakeAnswerId }) => intakeAnswerId === given.id)!;
    // Delivers words without a file, and is called twice: once at first, and again after a change
    // was asked for.
    const deliver = () =>
      asCreator(`POST /v1/communities/${riverside.id}/report-orders/${order.id}/deliver`, {
        feedback: 'One size up.',
      });
    await deliver();
    await see(member, 'One size up.');
    await button(member, /^Ask for a change/).click();
    await field(member, 'What should be different?').fill('Those were my brother’s shoes');
    await press(member, 'Send');
    // What it is written by can be put right at once.
    await button(member, 'Change your answers').waitFor();
    // While the report is being written anew, the photo is still needed, so deleting it is not
    // offered.
    assert.equal(await button(member, 'Delete files').count(), 0);
    await deliver();
    await press(member, 'Delete files');
    // The first press just opens the question. Until it is confirmed in the dialog, the adviser
    // can still open the photo.
    assert.equal(mayOpen(world, personId('meera'), photo), true);
    await press(member.getByRole('dialog'), 'Delete files');
    await button(member, 'Delete files').waitFor({ state: 'detached' });
    // The words stay when the photo goes.
    await see(member, 'Why do my toes hurt?');
    assert.equal(mayOpen(world, personId('meera'), photo), false);
  },

  'consults: a photo that was told for a call, or to get into a group, goes on the page of that': async (
    stage,
  ) => {
    const { world } = stage.platform.service;
    const riverside = communityBy(world, idOf('riverside'));
    // The field is renamed to who because personId is also the name of the function called here;
    // taken out under its own name, it would hide that function.
    const call = bookingsOf(riverside).find(({ personId: who }) => who === personId('arjun'))!;
    const group = riverside.groups.find(({ members }) =>
      members.some(({ personId: who }) => who === personId('arjun')),
    )!;
    const fields = [{ key: 'knee', type: 'photos' as const, label: 'Your knee', required: true }];
    const home = `/community/${riverside.id}`;
    const member = await stage.openApp({ as: 'member', path: home });
    // Each round names the kind of owner, its id, and the page on which the answer is shown.
    for (const [ownerType, ownerId, page] of [
      ['booking_type', call.typeId, `events/bookings/${call.id}`],
      ['group', group.id, `groups/${group.id}/about`],
    ] as const) {
      // A copy of the record of Arjun's picture with a new id and a private purpose. The original
      // stays as it is.
      const photo = {
        ...assetBy(world, personBy(world, personId('arjun')).avatarKey!)!,
        id: ownerType,
        ownerId: personId('arjun'),
        purpose: 'private_photo',
      };
      uploadsOf(world).set(photo.id, photo);
      const answer = {
        id: `told for ${ownerType}`,
        personId: personId('arjun'),
        opened: true,
        updatedAt: new Date().toISOString(),
        forItem: null,
        fields,
        values: { knee: [photo.id] },
      };
      const form = {
        id: `asks ${ownerType}`,
        ownerType,
        ownerId,
        title: 'Before',
        when: 'before_pay' as const,
      };
      const others = formsOf(riverside).filter((each) => each.ownerId !== ownerId);
      // The list is emptied and filled again in place, because the service reads this very array.
      // The forms of other owners are kept, and an earlier form of this owner gives way to the one
      // made here.
      formsOf(riverside).splice(0, Infinity, ...others, { ...form, fields, answers: [answer] });
      if (ownerType === 'booking_type') {
        // The call is set to an hour ago, so it is over, and the answer is tied to it by its id.
        const anHourAgo = new Date(Date.now() - 3_600_000).toISOString();
        Object.assign(call, { intakeAnswerId: answer.id, startsAt: anHourAgo, endsAt: anHourAgo });
      }
      // Checked before the deletion as well; a photo that could not be opened at all would make
      // the check at the end worthless.
      assert.equal(mayOpen(world, personId('meera'), photo), true);
      // Takes the host from the page that is open and replaces the path.
      await member.goto(new URL(`${home}/${page}`, member.url()).href);
      await press(member, 'Delete files');
      await press(member.getByRole('dialog'), 'Delete files');
      await member.getByText('What you sent').waitFor({ state: 'detached' });
      assert.equal(mayOpen(world, personId('meera'), photo), false);
    }
  },

  'consults: a new report whose questions failed at first is made once; hidden, members miss it': async (
    stage,
  ) => {
    const riverside = communityBy(stage.platform.service.world, idOf('riverside'));
    const title = 'A plan for the year';
    const creator = await stage.openApp({ as: 'creator', path: consult('riverside', '/report-type') });
    await field(creator, 'Name').fill(title);
    await field(creator, 'Price').fill('1999');
    // Saving takes two steps, the report and its questions, and the second one fails once. The
    // next Save must go on with the report already made.
    stage.rule({ method: 'POST', path: '*/intake-forms', status: 500, times: 1 });
    await press(creator, 'Save');
    await stage.until(() => stage.calls('POST', /\/intake-forms$/).length > 0);
    // Lets the failed saving come to its end before the button is pressed again.
    await stage.quiet();
    await press(creator, 'Save');
    // Looked up at each call: undefined until the form is stored, and later the form as it then
    // is.
    const form = () => formsOf(riverside).find((each) => each.title === title);
    await stage.until(() => form() !== undefined);
    const made = reportTypesOf(riverside).filter((type) => type.title === title);
    // One report of that name, owned by the form just found, at 199,900 paise for the ₹1,999 typed
    // in. A second report from the repeated Save would make two rows.
    assert.deepEqual(
      made.map(({ id, pricePaise }) => [id, pricePaise]),
      [[form()!.ownerId, 199_900]],
    );

    const asMember = await callerAs(stage.platform.url, 'member');
    const path = `/v1/communities/${riverside.id}/intake-forms/${form()!.id}/answers`;
    // The answer comes first, because the order has to name it.
    const { id: intakeAnswerId } = await asMember(`POST ${path}`, {
      answers: { question: 'Two races or one?' },
    });
    const orders = `/v1/communities/${riverside.id}/report-types/${form()!.ownerId}/orders`;
    const { checkout } = await asMember(`POST ${orders}`, { intakeAnswerId });
    // Marks the order as paid without going through a payment page.
    settleOrder(stage.platform.service.world, checkout.orderId);
    const answers = `/community/${riverside.id}/intake/answers?formId=${form()!.id}`;
    await stage.quiet();
    await creator.goto(stage.web + answers);
    await see(creator, 'Two races or one?');
    await see(creator, 'New');
    // The mark has to be stored before the reload, or the answer could rightly be shown as new
    // again.
    await stage.until(() => form()!.answers[0]!.opened);
    await creator.reload();
    await see(creator, 'Two races or one?');
    assert.equal(await creator.getByText('New', { exact: true }).filter({ visible: true }).count(), 0);

    const member = await stage.openApp({ as: 'member', path: consult('riverside', '/reports') });
    // The member sees the report while it is on sale, so its absence further down means something.
    await button(member, `${title}, ₹1,999`).waitFor();
    await creator.goto(stage.web + consult('riverside', `/report-type?typeId=${made[0]!.id}`));
    await creator.getByRole('switch', { name: 'On sale' }).click();
    await press(creator, 'Save');
    // Off sale, the report is kept and gets a date in archivedAt; it is not removed from the list.
    await stage.until(() => reportTypesOf(riverside).some((type) => type.title === title && type.archivedAt));
    await member.reload();
    // The other report shows that the list is drawn, and only then does a count of zero say that
    // this one is missing.
    await button(member, 'A plan for your race, ₹599').waitFor();
    assert.equal(await button(member, `${title}, ₹1,999`).count(), 0);
    stage.troubles.length = 0;
  },

  'consults: of a thousand past chats, their ratings and sent reports, those in sight are drawn': async (
    stage,
  ) => {
    const riverside = communityBy(stage.platform.service.world, idOf('riverside'));
    const sessions = consultSessionsOf(riverside);
    const past = sessions.find(({ rating }) => rating)!;
    // Copies of one rated chat, alike but for their ids, from past 0 to past 999.
    for (let at = 0; at < 1000; at += 1) sessions.push({ ...past, id: `past ${at}` });
    const page = await stage.openApp({ as: 'creator', path: consult('riverside', '/history') });
    // The thousand copies and two that were there already.
    await see(page, '1002');
    const drawn = () => page.getByText('Rohit Shinde').count();
    // More than two rows must be in the document, so the list is drawn, and fewer than 60, so most
    // of the thousand are left out.
    assert.ok((await drawn()) > 2 && (await drawn()) < 60);
    await page.goto(stage.web + consult('riverside', '/ratings'));
    await see(page, '1002 ratings');
    assert.ok((await drawn()) > 2 && (await drawn()) < 60);

    const orders = reportOrdersOf(riverside);
    const sent = orders.find(({ status }) => status === 'delivered')!;
    // The same with a delivered report, of which there was one before, so the page counts 1001.
    for (let at = 0; at < 1000; at += 1) orders.push({ ...sent, id: `sent ${at}` });
    await page.goto(stage.web + consult('riverside', '/reviews'));
    await see(page, '1001');
    const rows = await page.getByText('Arjun Patel').count();
    // The client's name stands for a row here: some have to be there, but far fewer than the count
    // above.
    assert.ok(rows > 0 && rows < 60);
  },
};
