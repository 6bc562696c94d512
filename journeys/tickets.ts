/*
 * Follows event tickets through booking, payment in parts, cancelling, waitlists and asking for
 * help, and checks that they can be shown without a network. The ids are derived from fixed keys,
 * so the journeys can find an event in the service's world, change it before the page opens and go
 * straight to its address. What somebody else does meanwhile, such as a creator's refund or a
 * change of place, is sent to the service directly through `callerAs`. The journeys without a
 * network first wait for the service worker and for the data to arrive, and only then cut the
 * connection.
 */
import assert from 'node:assert/strict';

import type { Page } from 'playwright-core';

import { callerAs } from '@/scripts/lib/callerAs';
import { eventsOf } from '@/service/events/storedEvents';
import { demoId } from '@/service/frame/ids';
import { settleOrder } from '@/service/money/settleOrder';
import { personId } from '@/service/world/people';

import { button, field, look, press, see } from './frame/acts';
import { leaveSaved } from './frame/browserStore';
import { leave, openPayment } from './frame/payActs';
import type { Journeys } from './frame/Stage';

const events = `/community/${demoId('community riverside')}/events`;
const idOf = (key: string) => demoId(`event riverside ${key}`);
/**
 * The ticket's id is made from the event's id and the holder's key, so its address is known
 * without looking it up. It fits only pages opened as the member, who is `arjun`.
 */
const ticket = (key: string) => `${events}/tickets/${demoId(`ticket ${idOf(key)} arjun`)}`;
/**
 * Whether this image is there is how the journeys tell a ticket that admits somebody from one that
 * does not.
 */
const code = (page: Page) => page.getByRole('img', { name: 'Show this at the door' });

export const journeys: Journeys = {
  'tickets: the next part is paid on the ticket, and cancelling gives both back': async (stage) => {
    const trip = stage.platform.service.world.communities
      .flatMap(eventsOf)
      .find(({ id }) => id === idOf('coast'))!;
    trip.details = 'Pickup: Bus stand, 5 am';
    const page = await stage.openApp({ as: 'member', path: events });
    await button(page, /Konkan beach runs.*Booked/).click();
    await code(page).waitFor();
    await see(page, 'Bus stand, 5 am');
    await leave(await openPayment(page, 'Pay ₹2,500'), 'Pay');
    // `nth(1)` counts from zero, so this waits for a second "Paid": both parts of the price.
    await page.getByText('Paid', { exact: true }).nth(1).waitFor();
    const creator = await callerAs(stage.platform.url, 'creator');
    const orders = `/v1/communities/${demoId('community riverside')}/orders`;
    const [last] = (await creator(`GET ${orders}?limit=1`)).orders;
    // 50,000 paise are ₹500. Two parts of ₹2,500 make ₹5,000, less these ₹500, which leaves the
    // ₹4,500 that cancelling offers below.
    await creator(`POST ${orders}/${last.id}/refund`, { reason: 'One of us is ill', amountPaise: 50_000 });
    await page.reload();

    const message = 'The desk is closed';
    stage.rule({
      method: 'POST',
      path: '*/cancel',
      status: 409,
      body: { code: 'ticket.closed', message },
      times: 1,
    });
    const cancel = async () => {
      await button(page, 'Cancel ticket').click();
      await see(page, 'You get ₹4,500 back, and your seat goes to somebody else.');
      // With the question open, two buttons bear this name; the last one is the answer to it.
      await button(page, 'Cancel ticket').last().click();
      await button(page, 'Keep it').waitFor({ state: 'hidden' });
    };
    // The rule refuses one cancellation only. After this first try the code must still be there,
    // and after the second it must be gone.
    await cancel();
    await see(page, message);
    assert.equal(await code(page).count(), 1);
    stage.troubles.length = 0;
    await cancel();
    await see(page, 'Refunded');
    assert.equal(await code(page).count(), 0);
  },

  'tickets: whoever comes after the planned end finds theirs in the list, and its code': async (stage) => {
    const party = stage.platform.service.world.communities
      .flatMap(eventsOf)
      .find(({ id }) => id === idOf('river-10k'))!;
    const ago = (hours: number) => new Date(Date.now() - hours * 3_600_000).toISOString();
    // With four hours since the start and two since the end, the event is over by its plan, and
    // the ticket has to be found all the same.
    Object.assign(party, { startsAt: ago(4), endsAt: ago(2) });
    const page = await stage.openApp({ as: 'member', path: events });
    await button(page, /Godavari 10K.*Booked/).click();
    await code(page).waitFor();
  },

  'tickets: a part whose day has passed reads as late, in the plan and on the event’s page': async (
    stage,
  ) => {
    const { tickets } = stage.platform.service.world.communities
      .flatMap(eventsOf)
      .find(({ id }) => id === idOf('coast'))!;
    const mine = tickets.find(({ personId: who }) => who === personId('arjun'))!;
    // The second part was due 86,400,000 ms ago, which is one day. Set before the page opens, so
    // the plan already reads it as late.
    mine.instalments[1]!.dueAt = new Date(Date.now() - 86_400_000).toISOString();
    const page = await stage.openApp({ as: 'member', path: '/whats-on/plan' });
    await see(page, /^Payment was due on /);
    await button(page, /Konkan beach runs/).click();
    await see(page, 'A payment is late');
    await see(page, /^₹2,500 was due on /);
  },

  'tickets: an unpaid one gets its code with the payment, and shows it without a network': async (stage) => {
    // Service workers are allowed here because the page is reloaded without a network later on,
    // and something in the browser has to answer for it.
    const page = await stage.openApp({ as: 'member', path: ticket('vineyard'), serviceWorkers: 'allow' });
    await see(page, 'To pay');
    await see(page, /for a full refund/);
    assert.equal(await code(page).count(), 0);
    await leave(await openPayment(page, 'Pay ₹399'), 'Pay');
    await code(page).waitFor();
    // Until a worker controls the page, a reload without a network would find nothing to load.
    await page.waitForFunction(() => navigator.serviceWorker.controller !== null);
    await look(page, 'away');
    await page.context().setOffline(true);
    await page.reload();
    await code(page).waitFor();
    stage.troubles.length = 0;
  },

  'tickets: a new one opens at the door without a network, and says where the event has moved': async (
    stage,
  ) => {
    const path = `${events}/${idOf('long-run')}`;
    const page = await stage.openApp({ as: 'member', path, serviceWorkers: 'allow' });
    await page.waitForFunction(() => navigator.serviceWorker.controller !== null);
    await button(page, 'Book for free').click();
    await button(page, 'Show ticket').waitFor();
    // From then on the phone keeps the ticket, and follows its event.
    await stage.until(() => stage.calls('GET', '/v1/me/passes').length > 0);
    await stage.quiet();
    const creator = await callerAs(stage.platform.url, 'creator');
    // The page's path turns into the service's by its first word: `/community/…` becomes
    // `/v1/communities/…`, and the rest is the same for both.
    await creator(`PATCH /v1${path.replace('community', 'communities')}`, { location: 'Cafe Kadha, Nashik' });
    const read = () => stage.calls('GET', /\/me\/event-tickets$/).length;
    await stage.until(() => read() > 0);
    await page.waitForTimeout(500);
    await leaveSaved(page, 'Cafe Kadha');
    // From here on the phone has only what it kept, and that has to include the new place, not
    // just the ticket as it was booked.
    await page.context().setOffline(true);
    await page.reload();
    await button(page, 'Show ticket').click();
    await code(page).waitFor();
    await see(page, /Cafe Kadha/);
    stage.troubles.length = 0;
  },

  'tickets: what was booked opens from the plan without a network': async (stage) => {
    // The app is opened at another event on purpose: the 10K, which is looked up without a network
    // later, must not be read by visiting its page.
    const path = `${events}/${idOf('long-run')}`;
    const page = await stage.openApp({ as: 'member', path, serviceWorkers: 'allow' });
    await button(page, 'Book for free').waitFor();
    await page.waitForFunction(() => navigator.serviceWorker.controller !== null);
    await page.goto(stage.web + events);
    await stage.until(() => stage.calls('GET', /\/me\/event-tickets$/).length > 0);
    await button(page, /Godavari 10K.*Booked/).waitFor();
    // Its price is for others.
    assert.equal(await button(page, /Godavari 10K/).count(), 1);
    await look(page, 'away');
    await page.waitForTimeout(500);
    await page.goto(`${stage.web}/whats-on/plan`);
    await button(page, /Godavari 10K/).waitFor();
    await page.context().setOffline(true);
    // The list of tickets has it: the event itself was never read.
    assert.equal(stage.calls('GET', new RegExp(idOf('river-10k'))).length, 0);
    await button(page, /Godavari 10K/).click();
    await button(page, 'Show ticket').waitFor();
    stage.troubles.length = 0;
  },

  'tickets: whoever has paid for one asks the host from it, with the payment named': async (stage) => {
    const { url, service } = stage.platform;
    const member = await callerAs(url, 'member');
    const { checkout } = await member(
      `POST /v1/communities/${demoId('community riverside')}/events/${idOf('coast')}/tickets`,
    );
    // Settles the order in the service's world, without going through the payment page: the
    // journey is about what follows the payment.
    settleOrder(service.world, checkout.orderId);
    const page = await stage.openApp({ as: 'member', path: ticket('coast') });
    await button(page, 'Get help').waitFor();
    await stage.quiet();
    await press(page, 'Get help');
    await field(page, 'What happened').fill('Nobody was there.');
    await press(page, 'Send');
    // The form itself stands at `/help/new`, which the pattern leaves out, so the wait ends only
    // at the page of the request that was made.
    await page.waitForURL(/\/help\/(?!new)/);
    const [asked] = stage.calls('POST', /\/support\/tickets$/);
    // Only the text was typed: the order's id has to come along from the ticket.
    assert.equal((asked!.body as { orderId?: string }).orderId, checkout.orderId);
  },

  'tickets: the list leaves closed sales out, and leads to a reminder and a waitlist': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: events });
    await button(page, /^Riverside relay/).click();
    await button(page, 'Remind me').click();
    await button(page, 'Reminder set').waitFor();
    await page.goBack();
    // Waits for the entry to leave the document, so one that is merely hidden would not do.
    await page.getByText('Dinner with the marathoners').waitFor({ state: 'detached' });
    await button(page, /Lamp-lit night run/).click();
    await see(page, 'You would be number 3 in line');
    await button(page, 'Join waitlist').click();
    // Goes back only when the button has gone, so that the list is looked at after joining, not
    // during it.
    await button(page, 'Join waitlist').waitFor({ state: 'hidden' });
    await page.goBack();
    await button(page, /Lamp-lit night run.*On the waitlist/).click();
    // The place promised before joining, number 3, has to be the one that was given.
    await see(page, 'You are number 3 in line. We tell you when a seat is free.');
  },
};
