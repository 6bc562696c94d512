/*
 * Plays event management in the browser for one community and checks it both on screen and in the
 * platform's own data. The platform runs in the same process, so a journey takes the live record
 * of an event, changes it to suit the case, and only then opens the app. After acting as host,
 * helper or member it waits for words in sight, or reads the same record again. Failures are made
 * with rules on the stage, and the errors they are expected to cause are then emptied from its
 * troubles.
 */
import assert from 'node:assert/strict';

import { eventsOf } from '@/service/events/storedEvents';
import { demoId } from '@/service/frame/ids';
import { formsOf } from '@/service/intake/storedForms';
import { communityBy } from '@/service/world/access';
import { personId } from '@/service/world/people';

import { button, look, see } from './frame/acts';
import type { Journeys, Stage } from './frame/Stage';
import { tapTwice } from './frame/tapTwice';

const communityId = demoId('community riverside');
const events = `/community/${communityId}/events`;

/**
 * Gives the platform's own record, not a copy: changes made here reach the app, and what the app
 * saves can be read back from it.
 */
const stored = ({ platform }: Stage, key: string) =>
  eventsOf(communityBy(platform.service.world, communityId)).find(
    ({ id }) => id === demoId(`event riverside ${key}`),
  )!;

export const journeys: Journeys = {
  'event tools: at the door a ticket counts once, and a lost call takes its mark back': async (stage) => {
    const run = stored(stage, 'long-run');
    const [neha, arjun] = run.tickets;
    // A fixed code lets the same ticket be typed below in small and in capital letters.
    Object.assign(arjun!, { personId: personId('arjun'), code: 'RUN-7K2' });
    const member = await stage.openApp({ as: 'member', path: `${events}/tickets/${arjun!.id}` });
    await see(member, 'RUN-7K2');
    await look(member, 'away');

    const list = await stage.openApp({ as: 'creator', path: `${events}/manage/${run.id}/people` });
    // The page's clock must be in place before the app sets its timers, hence the reload after it.
    // Later 31 seconds can then be run without waiting for them.
    await list.clock.install();
    await list.reload();
    const guest = list.getByRole('button', { name: /^Arjun Patel/ });
    // The list has to be loaded before the scan, or it would show the mark from the start and
    // prove nothing about catching up.
    await guest.waitFor();

    const door = await stage.openApp({ as: 'moderator', path: `${events}/${run.id}` });
    await button(door, /^Manage this event/).click();
    await button(door, /^Scan tickets/).click();
    const field = door.getByRole('textbox', { name: 'Ticket code' });
    // `fill` replaces what is in the field, so a code left there by a failed call does not mix
    // with the next one.
    async function type(code: string) {
      await field.fill(code);
      await field.press('Enter');
    }
    // One guest is in at the start. The first scan makes it 2, and neither the repeated code nor
    // the dropped call may change that.
    await see(door, '1 of 23 are in');
    await type('run-7k2');
    await see(door, 'Arjun Patel');
    await see(door, /^Checked in/);
    assert.equal(await field.inputValue(), '');
    // A second press right after an answer counts as the same tap.
    await door.waitForTimeout(500);
    await type('RUN-7K2');
    await see(door, /^Already in .* · Runner$/);
    await see(door, '2 of 23 are in');

    // Without `times` the rule goes on until `clearRules`, so it must be gone before the next scan
    // that should succeed.
    stage.rule({ method: 'POST', path: '*/check-in', drop: true });
    await type(neha!.code);
    await see(door, /^Not checked in/);
    await see(door, '2 of 23 are in');
    // A code that failed stays in the field to be sent again, while one that was accepted leaves
    // it empty.
    assert.equal(await field.inputValue(), neha!.code);
    stage.troubles.splice(0);

    await look(member, 'back');
    await see(member, 'Checked in');
    // It was the wrong one, and whoever comes with this ticket is let in.
    await list.clock.runFor(31_000);
    await see(list, 'Checked in');
    await guest.click();
    await button(list, 'Undo').click();
    // Waits for the record and not for the screen: a scan sent before the undo has arrived would
    // be answered with "Already in".
    await stage.until(() => arjun!.checkedInAt === null);
    stage.clearRules();
    await type('RUN-7K2');
    await see(door, /^Checked in/);
    // The undo took the count from 2 to 1, and the new scan brings it back to 2.
    await see(door, '2 of 23 are in');
    await tapTwice(list.getByRole('button', { name: /^Neha/ }));
    await see(list, /^Neha .*is checked in$/);
    // `count` does not wait, so it comes after the message. The second tap must not have opened
    // the guest who had just been checked in.
    assert.equal(await button(list, 'Undo').count(), 0);
  },

  'event tools: the host adds the recording of a workshop': async (stage) => {
    // `Object.assign` changes the stored event itself and returns it, so the assertion at the end
    // reads what the app saved.
    const workshop = Object.assign(stored(stage, 'foot-care'), {
      kind: 'workshop',
      startsAt: new Date().toISOString(),
    });
    const page = await stage.openApp({ as: 'creator', path: `${events}/manage/${workshop.id}` });
    await page.getByRole('textbox', { name: 'Link of the recording' }).fill('films.example/feet');
    await button(page, /^Save/).click();
    await button(page, /^Save/).waitFor({ state: 'detached' });
    assert.equal(workshop.recordingUrl, 'https://films.example/feet');
  },

  'event tools: a trip’s money, guests and rooms': async (stage) => {
    const trek = stored(stage, 'monsoon-trek');
    const [neha] = trek.tickets;
    for (const ticket of trek.tickets.filter(({ refundAskedAt }) => refundAskedAt))
      ticket.checkedInAt = new Date().toISOString();
    const form = formsOf(communityBy(stage.platform.service.world, communityId)).find(
      ({ ownerId }) => ownerId === trek.id,
    )!;
    // The answer is put straight into the stored form, still unopened. That is why the row first
    // ends in 1, and no longer does once the answer has been read.
    form.answers.push({
      id: 'asthma',
      personId: neha!.personId,
      updatedAt: new Date().toISOString(),
      forItem: null,
      opened: false,
      fields: form.fields,
      values: { notes: 'I have asthma' },
    });
    const page = await stage.openApp({ as: 'creator', path: `${events}/manage/${trek.id}` });
    const dialog = page.getByRole('dialog');
    await button(page, /^Answers.*1$/).click();
    await see(page, 'I have asthma');
    await page.goBack();
    await button(page, /^Answers.*weekend$/).waitFor();

    await button(page, /^Payments/).click();
    await button(page, 'Remind all').click();
    await see(page, 'Reminder sent to 2');
    await page.goBack();

    await button(page, /^Refund requests/).click();
    await button(page, 'Decide').first().click();
    // Whoever came is not taken for somebody who stayed at home.
    await see(page, /· Checked in$/);
    // Typed with a space at either end; the note shown afterwards ends at its full stop.
    await dialog.getByRole('textbox').fill(' The bus is paid. ');
    await button(page, 'No refund').click();
    await see(page, /· The bus is\spaid\.$/);
    await page.goBack();

    await button(page, /^Rooms/).click();
    await button(page, 'Add a room').click();
    // `button` compares whole names, so this is another button than "Add a room".
    await button(page, 'Add room').click();
    await see(page, 'Room 6');
    await button(page, /^Farm stay, garden room/).click();
    await button(page, 'Move').first().click();
    // Who sleeps where is chosen by company.
    await see(page, /^Full · Dormitory · \w+, \w+/);
    // The new room is a row of the page as well, so the search keeps to the dialog.
    await dialog.getByRole('button', { name: /^Room 6/ }).click();
    await see(page, 'Neha Kulkarni: Room 6');
    await button(page, /^Room 6/).click();
    await button(page, 'Delete room').click();
    await see(page, 'Delete Room 6?');
    // The question has a button of the same name as the one that raised it; the last is the one
    // that confirms.
    await button(page, 'Delete room').last().click();
    await see(page, 'No room yet · 3');
    await page.goBack();

    await button(page, /^Guests/).click();
    await button(page, /^Neha Kulkarni/).click();
    // The press checks the guest in. Waiting for the record makes sure that the refund is tried on
    // somebody who is already in.
    await stage.until(() => neha!.checkedInAt !== null);
    await button(page, 'Refund or cancel: Neha Kulkarni').click();
    await see(page, /They get ₹1,500 back/);
    await button(page, 'Refund').click();
    await see(page, 'Booked · 8');
    assert.equal(neha!.status, 'refunded');
  },

  'event tools: a meeting link out of a pasted invitation': async (stage) => {
    const run = Object.assign(stored(stage, 'long-run'), { kind: 'online' });
    const page = await stage.openApp({ as: 'manager', path: `${events}/manage/${run.id}` });
    await button(page, /^Meeting link/).click();
    const field = page.getByRole('textbox', { name: 'Link' });
    await field.fill('http://zoom.us/j/12');
    await button(page, 'Save link').click();
    await see(page, 'Add a meeting link that begins with https://');
    stage.troubles.splice(0);
    await field.fill('Join us at zoom.us/j/12 on Sunday');
    await button(page, 'Save link').click();
    await see(page, 'https://zoom.us/j/12');
  },
};
