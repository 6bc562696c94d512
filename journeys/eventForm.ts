/*
 * Fills in the event form as a creator or as one of the team, and follows events from a draft to
 * sale, a new date or cancellation. `stored` finds an event in the service and `writes` lists the
 * kinds of writing calls in their order, which shows what a button really saved and what it left
 * alone. The events are live objects: a journey may change one to set the scene, and reads later
 * changes from the same object. The helpers that fill in prices and dates leave the saving to the
 * journey.
 */
import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';

import type { Page } from 'playwright-core';

import { eventsOf } from '@/service/events/storedEvents';
import { demoId } from '@/service/frame/ids';
import { communityBy, personBy } from '@/service/world/access';
import { pictureFile, pictureKey } from '@/service/world/pictures';

import { button, field, pickFiles, press, see } from './frame/acts';
import type { Journeys, Stage } from './frame/Stage';

const communityId = demoId('community riverside');
const events = `/community/${communityId}/events`;
/**
 * 86,400,000 ms is one day. The Swedish locale writes a date as year-month-day, such as
 * 2030-05-04, which is the form the address needs.
 */
const tomorrow = () => new Date(Date.now() + 86_400_000).toLocaleDateString('sv');
const plannedFor = () => `${events}/manage/new?at=${tomorrow()}%2018:00`;

const riverside = ({ platform }: Stage) => communityBy(platform.service.world, communityId);
/**
 * Looks the event up anew by its exact title. Before the event is saved this gives undefined,
 * whatever the `!` says.
 */
const stored = (stage: Stage, title: string) =>
  eventsOf(riverside(stage)).find((each) => each.title === title)!;
/**
 * The letter P lets POST, PUT and PATCH through and keeps out GET and DELETE. Only calls about
 * events and their included groups are kept.
 */
const writes = ({ platform }: Stage) =>
  platform.service.log
    .filter(({ method, path }) => method.startsWith('P') && /\/events|included-groups/.test(path))
    .map(({ method }) => method);

/**
 * Has to start on the form's first step. It enters 20 seats and a price of ₹300, and presses
 * neither Save nor Publish.
 */
async function priceIt(page: Page) {
  await button(page, 'Next').click();
  await see(page, 'Set the price and seats. Publish when ready.');
  await field(page, 'Total seats').fill('20');
  await page.getByRole('radio', { name: 'Paid' }).click();
  await field(page, 'Price').fill('300');
}

async function startNextMonth(page: Page) {
  await page.getByRole('button', { name: /^Starts,/ }).click();
  await button(page, 'Next month').click();
  // Every month has a 15th, and the one of next month is in the future whatever today's date is.
  await page.getByRole('radio', { name: /\b15\b/ }).click();
  await button(page, 'Done').click();
  await see(page, 'Pick a time');
  await button(page, 'Done').click();
}

export const journeys: Journeys = {
  'event form: an event goes on sale, once, though its groups fail at first': async (stage) => {
    const page = await stage.openApp({ as: 'creator', path: plannedFor() });
    await see(page, 'Say what it is and when.');
    await button(page, 'Save draft').click();
    await see(page, 'Add a name, a start and an end to save it.');
    // A draft without a name is stopped in the form, so not one writing call may have reached the
    // service.
    assert.deepEqual(writes(stage), []);

    await field(page, 'Name').fill('Track night');
    // The start at 18:00 came with the address; the form sets the end two hours later by itself.
    await page.getByRole('button', { name: /^Ends, .*8:00 pm/ }).waitFor();
    const buffer = readFileSync(pictureFile(pictureKey('scenes/park-track')!)!);
    await pickFiles(button(page, 'Add photo'), { name: 'track.webp', mimeType: 'image/webp', buffer });
    await button(page, 'Remove').waitFor();
    await priceIt(page);
    // Something is kept back from the ₹300. The pattern leaves the exact share open.
    await see(page, /^You keep ₹2\d\d of each sale/);
    const squad = page.getByRole('checkbox', { name: /^10K squad/ });
    await squad.waitFor();
    await page.getByRole('radio', { name: 'Free' }).click();
    // Whoever comes for nothing would have a paid group for good.
    await squad.waitFor({ state: 'detached' });
    await page.getByRole('radio', { name: 'Paid' }).click();
    await field(page, 'Price').fill('300');
    await squad.click();
    const body = { code: 'staff.not_allowed', message: 'The groups were not saved' };
    // The event itself can be saved, but the call for its groups is refused once, so publishing
    // stops halfway.
    stage.rule({ method: 'PUT', path: '*/included-groups', status: 403, body, times: 1 });
    await button(page, 'Publish').click();
    await see(page, body.message);
    stage.troubles.splice(0);

    await button(page, 'Publish').click();
    await page.waitForURL(new RegExp(`/manage/${stored(stage, 'Track night').id}`));
    // A single POST: the second Publish carries on with the event that the first one made, instead
    // of creating another.
    assert.deepEqual(writes(stage), ['POST', 'PUT', 'PATCH', 'PUT', 'PATCH']);
    assert.ok(stored(stage, 'Track night').coverAssetId);
    const member = await stage.openApp({ as: 'member', path: events });
    await see(member, 'Track night');
    await see(member, '₹300');
    await see(page, '0 of 20');
  },

  'event form: a planned live session is found without a ticket, and its host goes live from it': async (
    stage,
  ) => {
    const page = await stage.openApp({ as: 'creator', path: `${plannedFor()}&kind=online` });
    await field(page, 'Name').fill('Ask me about shoes');
    await button(page, 'Next').click();
    await see(page, 'Set the price and seats. Publish when ready.');
    await button(page, 'Publish').click();
    // An id of at least 8 characters must follow. "new" has only 3, so the address of the empty
    // form does not match.
    await page.waitForURL(/\/manage\/[^/?]{8,}/);

    const member = await stage.openApp({ as: 'member', path: '/hub/live' });
    await see(member, 'Ask me about shoes');
    // The stored event, planned for tomorrow. Its start is moved to 300,000 ms, or five minutes,
    // from now, so that going live counts as the real session.
    const event = stored(stage, 'Ask me about shoes');
    // Nobody is called while it is only tried out.
    event.startsAt = new Date(Date.now() + 300_000).toISOString();
    await press(page, 'Close');
    await button(page, /^Go live/).click();
    await press(page, 'Start now');
    await press(member, 'Watch now');
    // A `readyState` of 2 means the video has a frame to show; a mere video element on the page
    // would not be enough.
    await member.waitForFunction(() => (document.querySelector('video')?.readyState ?? 0) >= 2);
    // Watching must not have made a ticket on the side.
    assert.deepEqual(event.tickets, []);
  },

  'event form: the price waits until the creator is verified': async (stage) => {
    const meera = personBy(stage.platform.service.world, riverside(stage).creatorId);
    meera.verified = false;
    const page = await stage.openApp({ as: 'creator', path: plannedFor() });
    await field(page, 'Name').fill('Track night');
    await priceIt(page);
    await stage.quiet();
    await button(page, 'Publish').click();
    await see(page, 'Verify to sell');
    await see(page, /We\skeep\syour\sprice/);
    await button(page, 'Later').click();
    const event = stored(stage, 'Track night');
    const state = () => [event.status, ...event.tiers.map(({ pricePaise }) => pricePaise)];
    // The refused Publish still leaves the event behind as a draft, but with price 0: the service
    // does not hold the ₹300 yet.
    assert.deepEqual([writes(stage), state()], [['POST'], ['draft', 0]]);

    await page.goto(`${stage.web}${events}/manage`);
    await button(page, /^Track night/).click();
    await button(page, 'Edit event').click();
    await button(page, 'Edit').click();
    await button(page, 'Add a ticket').click();
    const sheet = page.getByRole('dialog');
    await sheet.getByRole('textbox', { name: 'Ticket name' }).last().fill('With dinner');
    await sheet.getByRole('textbox', { name: 'Price' }).last().fill('500');
    await button(page, 'Done').click();
    // The service still has 0 for this ticket and the page was loaded anew, so the ₹300 comes from
    // what was kept on the creator's side.
    await see(page, 'Entry · ₹300');
    await button(page, 'Save').click();
    await page.waitForURL(new RegExp(`/manage/${event.id}$`));
    // The added ticket is stored as well, also without its price.
    assert.deepEqual(state(), ['draft', 0, 0]);

    meera.verified = true;
    // Another person's page does not have the creator's prices. It can only say that something is
    // missing, and must not publish the event at 0.
    const team = await stage.openApp({ as: 'manager', path: `${events}/manage/${event.id}` });
    await see(team, /^Its price or its seats/);
    await button(team, 'Publish').click();
    await button(team, 'Save').click();
    await see(team, /^Give “Entry” a price/);
    assert.deepEqual(state(), ['draft', 0, 0]);

    await page.reload();
    await button(page, 'Publish').click();
    await see(page, 'With dinner · ₹500');
    await stage.quiet();
    await button(page, 'Save').click();
    await page.waitForURL(new RegExp(`/manage/${event.id}$`));
    // Now that the creator is verified, Save stores both prices in paise: ₹300 is 30,000 and ₹500
    // is 50,000. The event remains a draft until Publish is pressed once more.
    assert.deepEqual(state(), ['draft', 30_000, 50_000]);
    await button(page, 'Publish').click();
    await stage.until(() => event.status === 'published');
  },

  'event form: a kit class shows what is missing only when it is published': async (stage) => {
    const page = await stage.openApp({ as: 'creator', path: `${plannedFor()}&kind=kit_class` });
    await button(page, 'Next').click();
    await field(page, 'Class name').fill('Taping class');
    await field(page, 'Total seats').fill('12');
    await button(page, 'Kit').click();
    await page.getByRole('radio', { name: /^Head torch/ }).click();
    // Picking a kit closes the dialog by itself, without a "Done".
    await page.getByRole('dialog').waitFor({ state: 'detached' });
    await see(page, /^\d+ in stock$/);
    await page.getByRole('radio', { name: /^Class only/ }).click();
    await button(page, 'Next').click();
    await see(page, 'Class only · Class and kit');
    await button(page, 'Publish').click();
    await see(page, /^Give “Class only” a price/);
    await see(page, 'Add the meeting link people will join from.');
    await field(page, 'Price with the kit').fill('1499');
    await field(page, 'Price of the class alone').fill('999');
    // The meeting link is still missing here. That stops publishing but not the saving of a draft.
    await button(page, 'Save draft').click();
    await see(page, 'Draft saved');
    const { kind, status, tiers, kitProductId } = stored(stage, 'Taping class');
    // There is no stored kind for a kit class: it is an online event with a kit product and two
    // tickets, first the class alone, then the one with the kit.
    assert.deepEqual([kind, status], ['online', 'draft']);
    assert.deepEqual(
      tiers.map(({ kit }) => kit),
      [false, true],
    );
    assert.ok(kitProductId);
  },

  'event form: an event that is over asks before it takes its guests along to another day': async (stage) => {
    const over = stored(stage, 'Knees and shins: ask the physio');
    const page = await stage.openApp({ as: 'creator', path: `${events}/manage/${over.id}/edit` });
    await startNextMonth(page);
    await button(page, 'Save').click();
    await see(page, /^Its \d+ guests keep their tickets for 15 /);
    await button(page, 'Keep editing').click();
    // The question comes before any call, so "Keep editing" leaves the event and its guests
    // untouched.
    assert.deepEqual(writes(stage), []);
    await button(page, 'Save').click();
    await button(page, 'Yes, move it').click();
    // The press returns before the service has written, so the new start is polled for. `over` is
    // the stored event and shows it once it is there.
    await stage.until(() => Date.parse(over.startsAt) > Date.now());
  },

  'event form: the team takes questions for a class, then cancels it': async (stage) => {
    const clinic = stored(stage, 'Running form clinic');
    clinic.tickets[0]!.personId = stored(stage, 'Godavari 10K').tickets[0]!.personId;
    const edit = `${events}/manage/${clinic.id}/edit`;
    const page = await stage.openApp({ as: 'manager', path: edit });
    await page.getByRole('switch', { name: 'Take questions' }).click();
    await field(page, 'Total seats').fill('');
    // Moves on to another field, so the seats are left empty and out of focus when Save is
    // pressed.
    await field(page, 'Name').click();
    await button(page, 'Save').click();
    // The refused Save must bring the empty field into view: its top has to lie within the upper
    // 250 pixels of the window.
    await page.waitForFunction(() => {
      const { top } = document.querySelector('[aria-label="Total seats"]')!.getBoundingClientRect();
      return top > 0 && top < 250;
    });
    await see(page, 'Say how many seats there are.');
    // Fewer seats than the 16 booked: the form explains that bookings stay. This number is not
    // saved; 24 is.
    await field(page, 'Total seats').fill('3');
    await see(page, /^16 are booked, and stay so/);
    await field(page, 'Total seats').fill('24');
    await button(page, 'Save').click();
    await stage.until(() => clinic.seats === 24);
    // Saving the seats must leave the price alone: 34,900 paise is ₹349.
    assert.equal(clinic.tiers[0]?.pricePaise, 34_900);

    const member = await stage.openApp({ as: 'member', path: `${events}/${clinic.id}` });
    await field(member, 'Ask the hosts').fill('Spikes or flats?');
    await button(member, 'Send').click();
    await see(member, 'You asked');
    await page.goto(stage.web + edit);
    await see(page, 'Spikes or flats?');
    await button(page, 'Remove').first().click();
    await page.getByText('Spikes or flats?').waitFor({ state: 'detached' });

    await button(page, 'Cancel event').click();
    // The button on the page and the one in the dialog have the same name, so the search is
    // limited to the dialog.
    await page.getByRole('dialog').getByRole('button', { name: 'Cancel event' }).click();
    await page.waitForURL(new RegExp(`/manage/${clinic.id}$`));
    // `every` would also pass on an empty list, but the journey has already used the first ticket,
    // so there is at least one.
    assert.ok(clinic.tickets.every(({ status }) => status === 'refunded'));

    const trip = stored(stage, 'Monsoon trail weekend');
    await page.goto(`${stage.web}${events}/manage/${trip.id}`);
    // The answer to the cancelling is lost. The page must still end up showing the trip as
    // cancelled, and not leave the matter open.
    stage.rule({ method: 'POST', path: '*/cancel', lose: true, times: 1 });
    await button(page, 'Cancel trip').click();
    await page.getByRole('dialog').getByRole('button', { name: 'Cancel trip' }).click();
    await see(page, /^This event was cancelled/);
    stage.troubles.length = 0;
  },
};
