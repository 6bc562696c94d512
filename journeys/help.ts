/*
 * These journeys follow requests for help from the member's form to the seller's desk or the
 * platform's own support, and the refunds, paid work and deleted files that hang on them. Many
 * begin by changing records in the running service's world directly, to reach states such as a
 * late reply, a ban or a suspended community; this has to happen before the page that should show
 * it is opened or loaded again. The outcome is then checked twice, on the page and in the same
 * stored records. Where an answer is lost or refused, what counts is that nothing is stored twice
 * and no typed word is gone.
 */
import assert from 'node:assert/strict';

import type { Page } from 'playwright-core';

import { callerAs } from '@/scripts/lib/callerAs';
import { reportOrdersOf } from '@/service/consults/storedConsults';
import { dmSettingsOf } from '@/service/direct/dmThreads';
import { ticketsOf } from '@/service/help/storedTickets';
import { settleOrder } from '@/service/money/settleOrder';
import { orderBy, ordersOf } from '@/service/money/storedOrders';
import { assetBy, mayOpen, uploadsOf } from '@/service/uploads/storedAssets';
import { requestsOf } from '@/service/work/storedRequests';
import { communityBy, personBy } from '@/service/world/access';
import { personId } from '@/service/world/people';
import { demoId } from '@/service/frame/ids';

import { button, field, press, pressText, see } from './frame/acts';
import { leave, openPayment } from './frame/payActs';
import type { Journeys } from './frame/Stage';
import { tapTwice } from './frame/tapTwice';

const riverside = demoId('community riverside');
/**
 * Serves both as the path of the failure rules and as the source of a pattern that counts calls.
 */
const support = `/v1/communities/${riverside}/support/tickets`;
/**
 * Anchored at both ends, it takes “Send” and “Send message” but no longer name that merely
 * contains them.
 */
const send = /^Send( message)?$/;
/**
 * A locator is looked up anew at each use, so one kept in a variable still finds the box after the
 * page has drawn itself again. Hidden text boxes are left out.
 */
const words = (page: Page) => page.getByRole('textbox').filter({ visible: true });

export const journeys: Journeys = {
  'help: the late answer of a creator leads to zelmora, and a complaint names its officer': async (stage) => {
    const asked = ticketsOf(stage.platform.service.world).find(
      ({ subject }) => subject === 'Can I swap M for L?',
    )!;
    // The deadline is set to this very moment, so it has passed by the time the page is open, and
    // the ticket is given to the member who looks at it.
    Object.assign(asked, { accountId: personId('arjun'), respondBy: new Date().toISOString() });
    const page = await stage.openApp({ as: 'member', path: `/help/${asked.id}` });
    await see(page, 'The reply is late');
    await press(page, 'Ask zelmora');
    // Asking for the radio as checked tests that the topic was chosen for the member, not just
    // that it is on offer.
    await page.getByRole('radio', { name: 'A payment', checked: true }).waitFor();
    assert.equal(await field(page, 'Subject').inputValue(), 'Can I swap M for L?');

    // So does what a seller calls settled.
    await page.goto(`${stage.web}/help/${demoId('ticket belt')}`);
    await press(page, 'Ask zelmora');
    assert.equal(await field(page, 'Subject').inputValue(), 'Is the belt on its way?');

    const complaint = await stage.openApp({ as: 'member', path: '/help/grievance' });
    await press(complaint, 'File a complaint');
    assert.equal(await field(complaint, 'Subject').inputValue(), 'For the grievance officer: ');
  },

  'help: whoever was banned, or is muted, asks the seller about an order, from its page': async (stage) => {
    const { world } = stage.platform.service;
    const { members } = communityBy(world, riverside);
    const member = members.find((one) => one.personId === personId('arjun'))!;
    // 86,400,000 milliseconds are one day, so the mute lasts well beyond the journey.
    member.silencedUntil = new Date(Date.now() + 86_400_000).toISOString();
    const path = `/community/${riverside}/market/orders/${demoId('order riverside delivered')}`;
    const page = await stage.openApp({ as: 'member', path });
    await button(page, /^Ask /).waitFor();
    await stage.quiet();
    await press(page, /^Ask /);
    await page.getByRole('radio', { name: 'An order', checked: true }).waitFor();

    // The mute is lifted along with the ban, so that the second round shows what the ban does by
    // itself.
    Object.assign(member, { status: 'banned', silencedUntil: null });
    await page.goto(stage.web + path);
    await press(page, /^Ask /);
    await page.getByRole('radio', { name: 'An order', checked: true }).waitFor();
    await field(page, 'What happened').fill('One sock is missing.');
    await press(page, 'Send');
    // The lookahead refuses /help/new, where the form stands, and accepts /help/ followed by a
    // ticket's id. The address therefore changes to a match only once the request has been made.
    await page.waitForURL(/\/help\/(?!new)/);
    const asked = ticketsOf(world).find(({ messages }) => messages[0]?.body === 'One sock is missing.');
    // The ticket carries the seller's community although its writer is banned there, so it has
    // reached the seller and not the platform's support.
    assert.equal(asked?.communityId, riverside);
  },

  'help: where only paid questions come through, a buyer asks about an order for nothing': async (stage) => {
    const { world } = stage.platform.service;
    const community = communityBy(world, riverside);
    // With free messages off, a question in the chat would cost money, which is the case that must
    // not catch a buyer with an order.
    Object.assign(dmSettingsOf(community), { freeEnabled: false, whoCanMessage: 'everyone' });
    const newcomer = await callerAs(stage.platform.url, 'newcomer');
    await newcomer(`POST /v1/communities/${riverside}/join`, { acceptRules: true });
    const orderId = demoId('order riverside delivered');
    // The order changes hands in the store, which spares the journey a purchase. The newcomer has
    // joined the community just before.
    orderBy(world, orderId).buyerId = personId('pooja');
    const path = `/community/${riverside}/market/orders/${orderId}`;
    const page = await stage.openApp({ as: 'newcomer', path });
    await button(page, /^Ask /).waitFor();
    await stage.quiet();
    await press(page, /^Ask /);
    await page.getByRole('radio', { name: 'An order', checked: true }).waitFor();

    // Other pages, and the alerts about what was paid for, lead to the chat.
    await page.goto(`${stage.web}/community/${riverside}/dm`);
    // Whoever sells answers there has no sign above them that says “free”.
    await press(page, /^Trouble with a purchase\?$/);
    await button(page, /Riverside Runners/).waitFor();
    await page.getByRole('radio', { name: 'An order', checked: true }).waitFor();

    // Beside a finished report, too, where its writer can be had by the minute.
    const reportId = demoId('report riverside race-plan arjun');
    // The report and the order that paid for it each name their person, and both are changed: with
    // one left as it was, the two records would disagree about whose report it is.
    const report = reportOrdersOf(community).find(({ id }) => id === reportId)!;
    report.personId = personId('pooja');
    ordersOf(world).find(({ items }) => items.some(({ ref }) => ref === reportId))!.buyerId =
      personId('pooja');
    await page.goto(`${stage.web}/community/${riverside}/consult/reports/${reportId}`);
    await see(page, 'Your report is ready');
    await press(page, 'Get help');
    await button(page, /^Which order.*A plan for your race/).waitFor();
    // Nor do they lose it with a change that never comes.
    report.status = 'in_progress';
    await page.goto(`${stage.web}/community/${riverside}/consult/reports/${reportId}`);
    await button(page, 'Get help').waitFor();

    // While a community is paused, no chat takes a word.
    dmSettingsOf(community).freeEnabled = true;
    community.communityStatus = 'suspended';
    await page.goto(stage.web + path);
    await press(page, /^Ask /);
    await page.getByRole('radio', { name: 'An order', checked: true }).waitFor();
  },

  'help: who reads that somebody wants their money back gives it there': async (stage) => {
    const { world } = stage.platform.service;
    const ticketId = demoId('ticket belt');
    const ticket = ticketsOf(world).find(({ id }) => id === ticketId)!;
    // The ticket's own order is kept aside, as the first half of the journey points the ticket at
    // an unpaid one.
    const { orderId } = ticket;
    // Nobody is told that money goes back, or has gone back, which has not come: not on the next day either.
    ticket.orderId = demoId('order riverside unpaid');
    // Two days back, so that the order is also past the day after it was made.
    orderBy(world, ticket.orderId).createdAt = new Date(Date.now() - 2 * 86_400_000).toISOString();
    const page = await stage.openApp({
      as: 'creator',
      path: `/community/${riverside}/support?ticketId=${ticketId}`,
    });
    await press(page, 'Refund');
    await see(page, 'Not paid yet');

    // The open page still holds the ticket with the unpaid order, so the change in the store shows
    // only after the reload.
    ticket.orderId = orderId;
    await page.reload();
    await press(page, 'Refund');
    // The search is narrowed to the dialog because the button that opened it is called Refund too.
    await page.getByRole('dialog').getByRole('button', { name: 'Refund' }).click();
    await see(page, 'The money is on its way back');
    // The stored order is checked as well: the words on the page alone would not prove that the
    // refund was booked.
    assert.equal(orderBy(world, demoId('order riverside packed')).status, 'refunded');
  },

  'help: a question about an order goes to its seller, whichever community is open': async (stage) => {
    const { url, service } = stage.platform;
    const member = await callerAs(url, 'member');
    // A second purchase, in another community, gives the member orders with two sellers. It is
    // settled at once, without going through a payment page.
    const { orderId } = await member('POST /v1/orders', { productId: demoId('course chalk algebra') });
    settleOrder(service.world, orderId);
    const page = await stage.openApp({ as: 'member', path: '/help' });
    await stage.quiet();
    await button(page, /^An order/).click();
    // Before anything is chosen, the form points to the seller of the order just bought. Choosing
    // the race belt below has to move the request to the other seller.
    await button(page, /Chalk & Talk Maths/).waitFor();
    // The one that they mean decides who hears of it.
    await button(page, /^Which order/).click();
    await page
      .getByRole('radio', { name: /^Race belt.*Riverside Runners/ })
      .first()
      .click();
    await button(page, /^Who should help.*Riverside Runners/).waitFor();
    await field(page, 'Subject').fill('My belt');
    await field(page, 'What happened').fill('When does it come?');
    await press(page, 'Send');
    await page.waitForURL(/\/help\/(?!new)/);
    // The pattern holds the running community's id, so the count shows who was asked, and not just
    // that something was sent.
    assert.equal(stage.calls('POST', new RegExp(`${support}$`)).length, 1);

    // With that seller suspended, the same choice of “An order” must lead to the platform's
    // support instead.
    communityBy(service.world, demoId('community chalk')).communityStatus = 'suspended';
    await page.goto(new URL('/help', page.url()).href);
    await stage.quiet();
    await button(page, /^An order/).click();
    await button(page, /zelmora support/).waitFor();
  },

  'help: a request whose answer was lost is sent once, and a refused reply keeps its words': async (
    stage,
  ) => {
    const page = await stage.openApp({ as: 'member', path: `/help/new?target=${riverside}` });
    // Sending the empty form first shows that it asks for what is missing before any request goes
    // out.
    await press(page, 'Send');
    await see(page, 'Add a subject and what happened.');
    await page.getByRole('radio', { name: 'Getting in' }).click();
    await field(page, 'Subject').fill('The link does not open');
    await field(page, 'What happened').fill('It says that I am too late.');

    // Reads the store afresh at each call, so the same helper can be used before and after every
    // attempt.
    const asked = () =>
      ticketsOf(stage.platform.service.world).filter(({ subject }) => subject === 'The link does not open');
    stage.rule({ method: 'POST', path: support, lose: true, times: 1 });
    await press(page, 'Send');
    await page.getByRole('alert').filter({ visible: true }).first().waitFor();
    // The ticket exists although the page shows a failure, which is exactly when a second press
    // could make another.
    assert.equal(asked().length, 1);
    // What was added since the first try follows it.
    await field(page, 'What happened').fill('It says that I am too late. I am not.');
    await press(page, 'Send');
    // The form's own field holds the same words until then.
    await page.waitForURL(/\/help\/(?!new)/);
    await see(page, 'It says that I am too late. I am not.');
    // The retry finds the first ticket and adds the longer text to it as a second message: one
    // ticket with two messages, not two tickets with one each.
    assert.equal(asked().length, 1);
    assert.equal(asked()[0]!.messages.length, 2);
    await press(page, 'Back');
    await see(page, 'The link does not open');

    const creator = await stage.openApp({ as: 'creator', path: `/community/${riverside}/support` });
    await pressText(creator, 'The link does not open');
    const reply = words(creator);
    stage.rule({ method: 'POST', path: `${support}/*/messages`, status: 500, times: 1 });
    await reply.fill('Try the link again');
    await press(creator, send);
    await creator.getByRole('alert').filter({ visible: true }).first().waitFor();
    // The refused words must stay in the box, and leave it only once the next attempt has gone
    // through.
    assert.equal(await reply.inputValue(), 'Try the link again');
    await press(creator, send);
    await see(creator, 'Answered');
    assert.equal(await reply.inputValue(), '');
    // The member's page went back to its list earlier and is not reloaded here, so the new state
    // has to reach it by itself.
    await see(page, 'Waiting for you');
    await pressText(page, 'The link does not open');
    await see(page, 'Try the link again');

    // It has arrived, and is sent again as the one that sorts it.
    stage.rule({ method: 'POST', path: `${support}/*/messages`, lose: true, times: 1 });
    // This rule has no limit on its number, so reading a ticket fails until the rules are cleared.
    // The creator's page cannot find out by reading that its lost reply did arrive.
    stage.rule({ method: 'GET', path: `${support}/*`, status: 500, body: {} });
    await reply.fill('A new one is on its way');
    await press(creator, send);
    await creator.getByRole('alert').filter({ visible: true }).first().waitFor();
    await creator.getByRole('checkbox', { name: 'Sorted with this reply' }).click();
    await press(creator, send);
    // The wait looks at the store, because the page's own reads of the ticket still fail.
    await stage.until(() => asked()[0]!.status === 'resolved');
    // Two messages from the member, the first reply and this one make 4. Had the lost reply been
    // stored again on the second press, there would be 5.
    assert.equal(asked()[0]!.messages.length, 4);
    stage.clearRules();

    await reply.fill('Sorry for the wait');
    await press(creator, send);
    await stage.until(() => asked()[0]!.messages.length === 5);
    // A further reply is added to the sorted ticket without opening it again.
    assert.equal(asked()[0]!.status, 'resolved');
    stage.calm();
  },

  'help: offered work is paid once, and what was written meanwhile is there': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: `/help/${demoId('ticket plan-video')}` });
    await words(page).fill('Sixty photos are on their way');
    // Two quick taps must send the words once; the number of messages at the end would be higher
    // if both had counted.
    await tapTwice(button(page, send));
    await see(page, 'Sixty photos are on their way');
    const payment = await openPayment(page, 'Accept and pay ₹1,499');
    await leave(payment, 'Pay');
    await see(page, '₹1,499 paid');
    await see(page, 'Sixty photos are on their way');
    // Since count() answers at once, the page has to settle first, or the button could be counted
    // before it is taken away.
    await stage.quiet();
    assert.equal(await button(page, 'Accept and pay ₹1,499').count(), 0);
    const { messages, status } = ticketsOf(stage.platform.service.world).find(
      ({ id }) => id === demoId('ticket plan-video'),
    )!;
    assert.equal(status, 'in_progress');
    // An exact number, so that neither the double tap nor the payment can have added a message too
    // many.
    assert.equal(messages.length, 3);
  },

  'help: whoever sent a screenshot deletes it, and so goes a photo that was sent with a wish for work':
    async (stage) => {
      const { world } = stage.platform.service;
      // A copy of the record behind an existing picture, so the new entries describe a real image
      // while the avatar's own record stays unchanged.
      const photo = {
        ...assetBy(world, personBy(world, personId('arjun')).avatarKey!)!,
        ownerId: personId('arjun'),
      };
      // Two separate uploads are stored from the one copy: “screenshot” for the ticket and “face”
      // for the request for work. Deleting the first must leave the second for the next half of
      // the journey.
      for (const id of ['screenshot', 'face']) uploadsOf(world).set(id, { ...photo, id, purpose: 'support' });
      const ticket = ticketsOf(world).find(({ subject }) => subject === 'The app forgot my text size')!;
      ticket.messages[0]!.attachments = ['screenshot'];
      const page = await stage.openApp({ as: 'member', path: `/help/${ticket.id}` });
      await press(page, 'Delete the files you sent');
      await press(page.getByRole('dialog'), 'Delete files');
      await see(page, 'Files deleted by the sender');
      // The ticket is the stored object itself, so its list shows the deletion without being
      // fetched again.
      assert.deepEqual(ticket.messages[0]!.attachments, []);

      const wish = requestsOf(communityBy(world, riverside)).find(
        ({ requesterId, status }) => requesterId === personId('arjun') && status === 'quoted',
      )!;
      // The event's file entry calls its name by another key than the upload does, hence the
      // renaming here.
      const { filename: name, mimeType, sizeBytes } = photo;
      wish.events[0]!.files = [{ id: 'face', name, mimeType, sizeBytes, locked: false, note: null }];
      await page.goto(`${stage.web}/community/${riverside}/work/${wish.id}`);
      await press(page, 'More');
      await press(page, 'Delete the files you sent');
      await press(page.getByRole('dialog'), 'Delete files');
      await see(page, 'Files deleted by the sender');
      // Taking the file off the page is not enough: somebody else must no longer be allowed to
      // open the upload itself.
      assert.equal(mayOpen(world, personId('meera'), assetBy(world, 'face')!), false);
    },
};
