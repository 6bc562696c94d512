/*
 * Follows what is written in a group chat from the field to the request that carries it: photos,
 * files, voice notes, polls, topics and posts for later. The journeys press and type in the
 * browser, then read the bodies of the requests the stage has seen and compare them with what the
 * page shows. Rules that fail once and holds that delay an answer open the moments in between,
 * such as a send before the upload is done. The usual order is to wait for a request, let the page
 * rest, and then count, because a second, unwanted request would come a little later.
 */
import assert from 'node:assert/strict';

import type { Page } from 'playwright-core';

import { demoId } from '@/service/frame/ids';

import { button, pickFiles, see } from './frame/acts';
import { messageField, postsAreThere, speak } from './frame/chatActs';
import { phonePhoto } from './frame/phonePhoto';
import type { Journeys, Stage } from './frame/Stage';
import { tapTwice } from './frame/tapTwice';

const community = demoId('community riverside');
const groupId = demoId('group riverside crew');
const group = `/community/${community}/groups/${groupId}`;
/**
 * The same path serves the rules, the holds and the counting, so all three speak of the same
 * requests.
 */
const messages = `/v1/communities/${community}/groups/${groupId}/messages`;

/**
 * Covers the fields that most checks read. Options such as silent, scheduledAt or poll come
 * through the index signature as unknown, and are compared or cast where they are used.
 */
interface Sent {
  kind: string;
  body?: string;
  attachments: { kind: string; name: string; width?: number; durationSeconds?: number }[];
  [option: string]: unknown;
}
/**
 * Read anew at each call and in the order of sending. Refused attempts are in it too, so after one
 * failure the message that went through stands at index 1.
 */
const sentOf = (stage: Stage) => stage.calls('POST', messages).map(({ body }) => body as Sent);

/**
 * The tile is on the sheet that Attach opens, so the sheet has to be opened anew for each file.
 */
async function pick(page: Page, tile: string, file: { name: string; mimeType: string; buffer: Buffer }) {
  await button(page, 'Attach').click();
  await pickFiles(button(page, tile), file);
}

export const journeys: Journeys = {
  'a photo goes out with its words, though it failed at first and send was pressed before it was up': async (
    stage,
  ) => {
    const page = await stage.openApp({ as: 'member', path: group });
    await postsAreThere(page);
    const body = { code: 'uploads.odd', message: 'Not now' };
    // The upload is refused once. A later try gets past this and then waits at the held PATCH, so
    // send is certainly pressed before the photo is up.
    stage.rule({ method: 'POST', path: '/v1/uploads/files', status: 400, body, times: 1 });
    const goOn = stage.hold({ method: 'PATCH', path: '/v1/uploads/files/*' });
    await pick(page, 'Gallery', await phonePhoto(page));
    await messageField(page).fill('Look at this');
    await see(page, 'Not now');
    stage.troubles.splice(0);
    await button(page, 'Send').click();
    await page.getByRole('progressbar').first().waitFor();
    await see(page, 'Goes out when the upload is done');
    // While the upload is held, the message must wait as well; going out now, it would lack its
    // photo.
    assert.equal(sentOf(stage).length, 0);
    goOn();
    await stage.until(() => sentOf(stage).length === 1);
    const [sent] = sentOf(stage);
    assert.equal(sent!.body, 'Look at this');
    assert.deepEqual(
      sent!.attachments.map(({ kind, name, width }) => [kind, name, width]),
      [['image', 'IMG_1.jpg', 1600]],
    );
    // The wait above ends with the first request. After the rest, the count at the end would show
    // a second one, and the field and the file must be empty for the next message.
    await stage.quiet();
    assert.equal(await messageField(page).inputValue(), '');
    assert.equal(await button(page, 'Remove IMG_1.jpg').count(), 0);
    assert.equal(sentOf(stage).length, 1);
  },

  'a refused message keeps its files and options, and the next press sends it once': async (stage) => {
    const page = await stage.openApp({ as: 'creator', path: group });
    await postsAreThere(page);
    await pick(page, 'File', {
      name: 'plan.pdf',
      mimeType: 'application/pdf',
      buffer: Buffer.alloc(900, 'x'),
    });
    await button(page, 'Remove plan.pdf').waitFor();
    await button(page, 'Attach').click();
    await page.getByText('More options').click();
    await page.getByRole('switch', { name: 'Send quietly' }).click();
    await button(page, 'Close').last().click();
    await messageField(page).fill('The plan');
    // Just one failure is arranged: the first sending meets it and the second goes through.
    stage.rule({ method: 'POST', path: messages, status: 500, times: 1 });
    // Two quick presses must make one request. The rest that follows gives a second one the time
    // to show itself.
    await tapTwice(button(page, 'Send'));
    await stage.until(() => sentOf(stage).length === 1);
    await stage.quiet();
    assert.equal(await messageField(page).inputValue(), 'The plan');
    await button(page, 'Remove plan.pdf').waitFor();
    await button(page, 'Send quietly').waitFor();
    // Pressed twice again, now with success. Two requests in all are the refused one and the one
    // that arrived; a third would mean a doubled message.
    await tapTwice(button(page, 'Send'));
    await stage.until(() => sentOf(stage).length === 2);
    await stage.quiet();
    assert.equal(sentOf(stage).length, 2);
    // The second request must carry everything from before the failure: the words, the quiet
    // option and the file, none of which was entered again.
    const { kind, body, silent, attachments } = sentOf(stage)[1]!;
    assert.deepEqual([kind, body, silent, attachments[0]!.kind], ['file', 'The plan', true, 'file']);
    assert.equal(await messageField(page).inputValue(), '');
    // After success the option is gone, so the next message is not sent quietly by mistake.
    assert.equal(await button(page, 'Send quietly').count(), 0);
    stage.troubles.splice(0);

    // Whoever opens it sees that it comes, or hears that it didn't.
    const chip = button(page, /^plan\.pdf/).last();
    // The content is held first and answered with 500 when fail is called. That leaves time to see
    // the chip busy before the failure is told.
    const fail = stage.hold({ path: '/v1/uploads/assets/*/content', status: 500 });
    await chip.click();
    // Both locators must match the same element: the chip itself has to be busy, not something
    // elsewhere on the page.
    await chip.and(page.locator('[aria-busy="true"]')).waitFor();
    fail();
    await see(page, 'It’s not you. Try again in a moment.');
    // Takes the failing answer away, so that the same press now brings the file.
    stage.clearRules();
    // The wait for the download is set up before the press, as the event could otherwise pass
    // unheard.
    const [file] = await Promise.all([page.waitForEvent('download'), chip.click()]);
    assert.equal(file.suggestedFilename(), 'plan.pdf');
  },

  'what is typed while a message is on its way becomes the next one': async (stage) => {
    const page = await stage.openApp({ as: 'creator', path: group });
    await postsAreThere(page);
    // No message gets its answer until letThrough is called, so three of them are on their way at
    // the same time as the fourth is typed.
    const letThrough = stage.hold({ method: 'POST', path: messages });
    await messageField(page).click();
    // Each Enter has to empty the field at once. If it kept its words until the answer came, the
    // second message would read onetwo.
    for (const word of ['one', 'two', 'three']) {
      await page.keyboard.type(word);
      await page.keyboard.press('Enter');
    }
    await page.keyboard.type('four');
    // Until it has arrived, nobody can share, answer or change it.
    const menu = async () => {
      // At its first letter: in the last hour before midnight, the time reaches over its middle.
      await page.getByText('three', { exact: true }).click({ button: 'right', position: { x: 4, y: 8 } });
      await stage.quiet();
      // Gives 0 while the menu has no Copy, and 1 once the message has arrived and can be copied.
      return button(page, 'Copy').count();
    };
    assert.equal(await menu(), 0);
    letThrough();
    await stage.until(() => sentOf(stage).length === 3);
    await stage.quiet(1000);
    // The requests must follow the order of typing, although they were all waiting together.
    assert.deepEqual(
      sentOf(stage).map(({ body }) => body),
      ['one', 'two', 'three'],
    );
    // The word that was not sent is still there: the arrival of the earlier messages may not empty
    // the field.
    assert.equal(await messageField(page).inputValue(), 'four');
    assert.equal(await menu(), 1);
  },

  'a post waits for its time, which can be chosen by holding send': async (stage) => {
    const page = await stage.openApp({ as: 'creator', path: group });
    await postsAreThere(page);
    await messageField(page).fill('Next ride');
    await see(page, 'Press and hold to send later');
    // The delay lies between pressing down and letting go, so these 600 milliseconds make the
    // press a long one, which opens the menu in place of sending.
    await button(page, 'Send').click({ delay: 600 });
    await page.getByRole('menuitem', { name: 'Send later' }).click();
    await page.getByRole('radio', { name: 'Tomorrow' }).click();
    await page.getByRole('radio', { name: '6:00 PM' }).click();
    await button(page, 'Set time').click();
    // Matches a label such as Press send for Sat 14 Mar, 6:00 PM, whatever day tomorrow is.
    await page.getByRole('button', { name: /^Press send for \w{3} \d+ \w{3}, 6:00 PM$/ }).waitFor();
    assert.equal(await page.getByText('Press and hold to send later').count(), 0);
    await button(page, 'Send').click();
    await stage.until(() => sentOf(stage).length === 1);
    // The pattern takes a kind of white space and not a plain blank, as formatted times may have a
    // narrow or unbreakable space before PM.
    await page
      .getByRole('alert')
      .getByText(/^Goes out \w{3}\s6:00\sPM$/)
      .waitFor();
    // Six in the evening in India.
    assert.match(sentOf(stage)[0]!.scheduledAt as string, /T12:30:00.000Z$/);
    await stage.quiet();
    assert.equal(await messageField(page).inputValue(), '');
  },

  'a voice note is recorded, heard again and sent by itself': async (stage) => {
    const page = await stage.openApp({ as: 'creator', path: group, permissions: ['microphone'] });
    await postsAreThere(page);
    await speak(page);
    // A phone that is turned goes on listening.
    await page.setViewportSize({ width: 915, height: 412 });
    // Whoever uses keys has the next button under them.
    const pressNext = async (name: string) => {
      // Enter goes to whatever has the focus. Without this wait it could press the button before,
      // or none.
      await page.waitForFunction((next) => document.activeElement?.ariaLabel === next, name);
      await page.keyboard.press('Enter');
    };
    await pressNext('Stop recording');
    // The chat may hold other voice notes, so the last Play is taken for the new one.
    await button(page, 'Play').last().waitFor();
    await pressNext('Send voice note');
    await stage.until(() => sentOf(stage).length === 1);
    const [{ body, attachments }] = sentOf(stage) as [Sent];
    // A voice note goes without words: the field is left out of the request and not sent as an
    // empty string.
    assert.equal(body, undefined);
    assert.match(attachments[0]!.name, /^voice-\d+\.webm$/);
    assert.equal(attachments[0]!.kind, 'audio');
    // At least a whole second must have been recorded, so a note with no length does not pass.
    assert.ok(attachments[0]!.durationSeconds! >= 1);
    await stage.quiet();
    await button(page, 'Record a voice note').waitFor();
  },

  'a voice note whose microphone went away is there, to be heard or sent': async (stage) => {
    const page = await stage.openApp({ as: 'creator', path: group, permissions: ['microphone'] });
    await postsAreThere(page);
    // The page's own way to the microphone is wrapped, so that each stream it opens is also kept
    // in a list. This has to be in place before the recording starts. The handle points to the
    // live list in the page, which is still empty when it is returned and has the stream once
    // somebody speaks. Binding keeps the browser's function attached to the object it belongs to.
    const streams = await page.evaluateHandle(() => {
      const opened: MediaStream[] = [];
      const { mediaDevices } = navigator;
      const ask = mediaDevices.getUserMedia.bind(mediaDevices);
      mediaDevices.getUserMedia = async (wish) => {
        const stream = await ask(wish);
        opened.push(stream);
        return stream;
      };
      return opened;
    });
    await speak(page);
    // Stopping the tracks ends the sound under the recorder, though nobody has pressed stop.
    await streams.evaluate((opened) =>
      opened.forEach((one) => one.getTracks().forEach((track) => track.stop())),
    );
    await button(page, 'Play').last().waitFor();
    await button(page, 'Send voice note').waitFor();
    // The loss of the microphone ends the recording, but sending remains the writer's choice.
    assert.equal(sentOf(stage).length, 0);
  },

  'a poll that was not posted is told of, and its page still has it': async (stage) => {
    const page = await stage.openApp({ as: 'creator', path: `${group}/poll` });
    const answer = (nth: number) => page.getByRole('textbox', { name: `Answer ${nth}` });
    // Pressed with nothing filled in, to see that the missing question is named first.
    await button(page, 'Post poll').click();
    await see(page, 'Write the question.');
    await page.getByRole('textbox', { name: 'Question' }).fill(' Hill or river? ');
    await answer(1).fill('Hill');
    // Differs from the first answer by its case and a blank, and still counts as the same one.
    await answer(2).fill('hill ');
    await button(page, 'Post poll').click();
    await see(page, 'This answer is there already.');
    await answer(2).fill('River ');
    // The first complete poll is refused once. The page is then opened again from the message
    // about it, and posted without filling in a field, which works only if it kept what was
    // written.
    stage.rule({ method: 'POST', path: messages, status: 500, times: 1 });
    await button(page, 'Post poll').click();
    await see(page, /wasn’t posted/);
    stage.troubles.splice(0);
    await button(page, 'Open it').click();
    await button(page, 'Post poll').click();
    await see(page, 'Hill or river?');
    await stage.until(() => sentOf(stage).length === 2);
    // The blanks typed around the words are gone: River with a blank behind it is sent as River,
    // and the question has lost the ones on both sides.
    const { kind, poll } = sentOf(stage)[1]!;
    assert.deepEqual(
      [kind, poll],
      ['poll', { question: 'Hill or river?', options: ['Hill', 'River'], anonymous: false, multiple: false }],
    );
    await stage.quiet();
    // Two requests were made, yet the question may be seen once; a copy for each attempt would
    // make it two.
    assert.equal(await page.getByText('Hill or river?').filter({ visible: true }).count(), 1);
  },

  'what is written in a chat that shows one topic stands there, and a poll is seen, too': async (stage) => {
    const tea = `/community/${community}/groups/${demoId('group riverside tea')}`;
    const page = await stage.openApp({ as: 'creator', path: tea });
    const recipes = page.getByRole('tab', { name: 'Recipes' });
    await recipes.click();
    await messageField(page).fill('Ginger goes in first');
    await button(page, 'Send').click();
    await see(page, 'Ginger goes in first');
    // The words are looked for before and after the rest. A message without the chosen topic could
    // show at first and then be filtered away.
    await stage.quiet();
    await see(page, 'Ginger goes in first');
    assert.equal(await recipes.getAttribute('aria-selected'), 'true');
    await button(page, 'Attach').click();
    await page.getByText('Poll', { exact: true }).click();
    await page.getByRole('textbox', { name: 'Question' }).fill('Ginger or cloves?');
    await page.getByRole('textbox', { name: 'Answer 1' }).fill('Ginger');
    await page.getByRole('textbox', { name: 'Answer 2' }).fill('Cloves');
    await button(page, 'Post poll').click();
    await see(page, 'Ginger or cloves?');
  },

  'the team keeps the topics by which members filter the chat': async (stage) => {
    const page = await stage.openApp({ as: 'creator', path: `${group}/topics` });
    // A locator is looked up at each use, so this one serves the field for adding and again the
    // one for renaming.
    const name = page.getByRole('textbox', { name: 'Topic name' });
    await button(page, 'Add a topic').click();
    await name.fill('Weekend rides');
    await button(page, 'Save').click();
    await button(page, 'More: Weekend rides').click();
    await button(page, 'Rename').click();
    await name.fill('Sunday rides');
    await button(page, 'Save').click();
    await see(page, 'Sunday rides');

    const member = await stage.openApp({ as: 'member', path: group });
    // The member has to see the topic before the team deletes it below; the other way round there
    // would be nothing to find.
    await member.getByRole('tab', { name: 'Sunday rides' }).waitFor();
    await button(page, 'More: Sunday rides').click();
    await button(page, 'Delete').click();
    // Looks inside the dialog, so that the confirming Delete is pressed and not the entry in the
    // menu.
    await page.getByRole('dialog').getByRole('button', { name: 'Delete' }).click();
    await see(page, 'No topics yet');
  },

  'doubtful words go out only when their writer still wants it, and a held post says so': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: group });
    await postsAreThere(page);
    await messageField(page).fill('Guaranteed profit');
    await button(page, 'Send').click();
    await button(page, 'Change it').click();
    // Going back to the words sends nothing and loses nothing. The rest comes first because a
    // request might be slow to appear.
    await stage.quiet();
    assert.equal(sentOf(stage).length, 0);
    assert.equal(await messageField(page).inputValue(), 'Guaranteed profit');
    await button(page, 'Send').click();
    await button(page, 'Send it anyway').click();
    await stage.until(() => sentOf(stage).length === 1);

    await messageField(page).fill('Who won the lottery?');
    await button(page, 'Send').click();
    const anyway = button(page, 'Send it anyway');
    const note = page.getByText(/Posts with “lottery” are checked first/);
    // Either the question or the note may come first, and both may be there together, hence first.
    // This wait is needed because isVisible answers at once and would say no on a page that is not
    // ready.
    await anyway.or(note).first().waitFor();
    if (await anyway.isVisible()) await anyway.click();
    await note.waitFor();
  },

  'somebody without a connection keeps what they wrote and is told why': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: group });
    await postsAreThere(page);
    // Cuts off the pages of this browser context, while the service and the stage go on running.
    await page.context().setOffline(true);
    await messageField(page).fill('Anyone there?');
    await button(page, 'Send').click();
    await see(page, /Check your internet/);
    assert.equal(await messageField(page).inputValue(), 'Anyone there?');
    await page.context().setOffline(false);
    // The words were not typed again: what stayed in the field goes out with this press.
    await button(page, 'Send').click();
    await stage.until(() => sentOf(stage).length === 1);
    await stage.quiet();
    // The warning has to leave once the message is through, and the words may stand there once,
    // without a copy from the failed attempt.
    assert.equal(await page.getByText(/Check your internet/).count(), 0);
    assert.equal(await page.getByText('Anyone there?').filter({ visible: true }).count(), 1);
    stage.troubles.splice(0);
  },
};
