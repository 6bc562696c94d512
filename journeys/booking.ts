import assert from 'node:assert/strict';

import { eventsOf } from '@/service/events/storedEvents';
import { demoId } from '@/service/frame/ids';
import { DAY_MS, later } from '@/service/frame/indiaDays';
import { formsOf } from '@/service/intake/storedForms';
import { productsOf } from '@/service/market/storedProducts';
import { personId } from '@/service/world/people';
import type { World } from '@/service/world/World';

import { button, field, see } from './frame/acts';
import { leave, openPayment } from './frame/payActs';
import type { Journeys } from './frame/Stage';

const eventId = (key: string) => demoId(`event riverside ${key}`);
const event = (key: string) => `/community/${demoId('community riverside')}/events/${eventId(key)}`;

const myTickets = (world: World, key: string) =>
  world.communities
    .flatMap((community) => eventsOf(community))
    .filter(({ id }) => id === eventId(key))
    .flatMap(({ tickets }) => tickets.filter((ticket) => ticket.personId === personId('arjun')));

export const journeys: Journeys = {
  'event booking: a trip’s deposit is paid after a call that failed': async (stage) => {
    // The trip's questions come after paying here, so that the button leads straight to the call.
    for (const form of stage.platform.service.world.communities.flatMap((each) => formsOf(each)))
      if (form.ownerId === eventId('monsoon-trek')) form.when = 'after_pay';
    const page = await stage.openApp({ as: 'member', path: event('monsoon-trek') });
    await see(page, 'CBS bus stand, 5:30 am');
    const message = 'Bookings rest for a moment';
    stage.rule({ method: 'POST', path: '*/tickets', status: 409, body: { message }, times: 1 });
    await button(page, 'Pay ₹1,500 now').click();
    await page.getByText(message).first().waitFor();
    stage.troubles.splice(0);

    await leave(await openPayment(page, 'Pay ₹1,500 now'), 'Pay');
    await see(page, 'For the trail weekend');
    const paid = myTickets(stage.platform.service.world, 'monsoon-trek').map(({ status, instalments }) => [
      status,
      instalments.map(({ paidAt }) => !!paidAt),
    ]);
    assert.deepEqual(paid, [['confirmed', [true, false, false]]]);
  },

  'event booking: a kit, a coupon and a lost answer make one ticket': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: `${event('foot-care')}?coupon=FEET10` });
    await page.getByRole('radio', { name: /^Class and kit/ }).click();
    await button(page, 'Pay ₹1,349.10').click();
    await see(page, '₹149.90 off');
    const fields = page.getByRole('textbox');
    const address = ['Arjun Rao', '12 College Road', '', 'Nashik', 'Maharashtra', '422001', '9810000'];
    for (const [at, text] of address.entries()) await fields.nth(at + 1).fill(text);
    await button(page, 'Next: pay').click();
    await see(page, 'Finish the address for your kit first.');
    assert.equal(myTickets(stage.platform.service.world, 'foot-care').length, 0);

    await field(page, /phone/i).fill('9810000002');
    stage.rule({ method: 'POST', path: '*/tickets', lose: true, times: 1 });
    await button(page, 'Next: pay').click();
    await see(page, 'Finish your booking');
    stage.troubles.splice(0);
    await leave(await openPayment(page, 'Pay ₹1,349.10'), 'Pay');
    await page.waitForURL(/events\/tickets\//);
    const tickets = myTickets(stage.platform.service.world, 'foot-care').map(({ status, pricePaise }) => [
      status,
      pricePaise,
    ]);
    assert.deepEqual(tickets, [['confirmed', 134_910]]);
  },

  'event booking: whoever meant to pay for the last kit reads first that it has gone': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: event('foot-care') });
    await page.getByRole('radio', { name: /^Class and kit/ }).click();
    await button(page, 'Pay ₹1,499').click();
    const fields = page.getByRole('textbox');
    const address = ['Arjun Rao', '12 College Road', '', 'Nashik', 'Maharashtra', '422001', '9810000002'];
    for (const [at, text] of address.entries()) await fields.nth(at + 1).fill(text);
    const communities = stage.platform.service.world.communities;
    const [kit] = communities.flatMap((each) => productsOf(each)).filter(({ name }) => name === 'Head torch');
    const sold = communities.flatMap((each) => eventsOf(each)).find(({ id }) => id === eventId('foot-care'))!;
    sold.kit = { ...kit!, stock: 0 };
    sold.tiers.find((tier) => tier.kit)!.classOnlyPricePaise = 99_900;
    await button(page, 'Next: pay').click();
    await see(page, 'The kit is no longer offered');
    await see(page, 'Class and kit · Kit not included');
    await button(page, 'Pay ₹999').waitFor();
    assert.equal(myTickets(stage.platform.service.world, 'foot-care')[0]?.status, 'pending');
  },

  'event booking: whoever presses on an older page reads the new day before they pay': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: event('form-clinic') });
    await button(page, 'Pay ₹349').waitFor();
    const { world } = stage.platform.service;
    const moved = world.communities.flatMap(eventsOf).find(({ id }) => id === eventId('form-clinic'))!;
    Object.assign(moved, {
      startsAt: later(moved.startsAt, 2 * DAY_MS),
      endsAt: later(moved.endsAt, 2 * DAY_MS),
    });
    await button(page, 'Pay ₹349').click();
    await see(page, /The time or place has changed/);
    assert.equal(myTickets(world, 'form-clinic').length, 0);
    await leave(await openPayment(page, 'Pay ₹349'), 'Pay');
    await see(page, 'Paid and booked');
  },

  'event booking: who gives no address waits for the ticket without a kit': async (stage) => {
    const { world } = stage.platform.service;
    const full = world.communities
      .flatMap((community) => eventsOf(community))
      .find(({ id }) => id === eventId('foot-care'))!;
    Object.assign(full, { seats: full.tickets.length, waitlistEnabled: true });
    const page = await stage.openApp({ as: 'member', path: event('foot-care') });
    await button(page, 'Join waitlist').click();
    await see(page, /Add an address only if you want the ticket with the kit/);
    await button(page, 'Join the waitlist').click();
    await see(page, 'You are on the waitlist');
    const [mine] = myTickets(world, 'foot-care');
    assert.deepEqual([mine?.status, mine?.pricePaise], ['waitlisted', 49_900]);
  },

  'event booking: while a community is paused, neither a trip nor a full event offers a seat': async (
    stage,
  ) => {
    const riverside = stage.platform.service.world.communities.find(({ handle }) => handle === 'riverside')!;
    riverside.niche = 'wellness';
    const page = await stage.openApp({ as: 'member', path: event('monsoon-trek') });
    await button(page, 'Book my seat').waitFor();
    riverside.communityStatus = 'suspended';
    await page.reload();
    await see(page, 'This community is paused');
    assert.equal(await button(page, 'Book my seat').count(), 0);
    await page.goto(stage.web + event('night-run'));
    await see(page, 'This community is paused');
    assert.equal(await button(page, /waitlist/).count(), 0);
  },

  'event booking: a free seat, and a place on a waitlist': async (stage) => {
    const free = await stage.openApp({ as: 'member', path: event('long-run') });
    await button(free, 'Book for free').click();
    await button(free, 'Show ticket').waitFor();
    const full = await stage.openApp({ as: 'member', path: event('night-run') });
    await button(full, /waitlist/).click();
    await see(full, 'You are on the waitlist');
  },
};
