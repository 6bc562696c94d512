/*
 * Writes posts, polls, quizzes, words and stream alerts through their forms, and checks what was
 * stored as well as what is shown. After a form has been sent, the journeys read the group's last
 * message straight from the service's world, through newest. That is why they first wait for the
 * group's address or poll with stage.until: read too early, the last message would be an older
 * one.
 */
import assert from 'node:assert/strict';

import { demoId } from '@/service/frame/ids';
import { communityBy, groupBy } from '@/service/world/access';

import { button, field, pickFiles, see } from './frame/acts';
import { keeps } from './frame/browserStore';
import type { Journeys, Stage } from './frame/Stage';

const promptly = demoId('community promptly');
const at = (page: string) => `/community/${promptly}/${page}`;
const groupId = (key: string) => demoId(`group promptly ${key}`);

/**
 * Reads the service's own list, where the latest message stands last. The group must have at least
 * one.
 */
const newest = ({ platform }: Stage, key: string) =>
  groupBy(communityBy(platform.service.world, promptly), groupId(key)).messages.at(-1)!;

export const journeys: Journeys = {
  'posting: a post outlives a reload and a refusal, and arrives once': async (stage) => {
    // Opened before anything is posted, and not reloaded later, so the post has to reach this page
    // by itself.
    const reader = await stage.openApp({ as: 'moderator', path: at(`groups/${groupId('clinic')}`) });
    const page = await stage.openApp({ as: 'creator2', path: at('new-post?pickGroup=1') });
    await field(page, 'Your post').fill('Bring one prompt on Friday https://example.com/friday');
    await button(page, 'Remove link').waitFor();
    const buffer = Buffer.from('Prompts');
    await pickFiles(button(page, 'File'), { name: 'prompts.txt', mimeType: 'text/plain', buffer });
    await button(page, 'Remove prompts.txt').waitFor();
    // The draft has to be in the browser's store before the reload, or there would be nothing to
    // bring back.
    await keeps(page, 'Bring one prompt on Friday');
    // Set up before the reload, because a dialog holds the page up until it is answered. It serves
    // one dialog and leaves later ones alone.
    page.once('dialog', (dialog) => void dialog.accept());
    await page.reload();
    await button(page, 'Remove link').waitFor();
    await button(page, 'Remove prompts.txt').waitFor();
    await page.getByRole('switch', { name: 'Paid partnership' }).click();
    // With pickGroup in the address, this first press asks for the group. The press after the
    // choice is the one that sends.
    await button(page, 'Post').click();
    await page.getByRole('radio', { name: /Prompt clinic/ }).click();

    const body = { code: 'internal', message: 'The post was not kept' };
    stage.rule({ method: 'POST', path: '*/messages', status: 409, body, times: 1 });
    await button(page, 'Post').click();
    await see(page, body.message);
    stage.troubles.splice(0);
    await button(page, 'Post').click();
    await page.waitForURL(`**/groups/${groupId('clinic')}`);
    await see(reader, 'Paid partnership');
    await see(page, 'Paid partnership');
    // Two attempts were made, the first of them refused, and one post must be the result.
    assert.equal(await page.getByText('Bring one prompt on Friday').count(), 1);
    assert.deepEqual(newest(stage, 'clinic').payload, {
      link: { url: 'https://example.com/friday', site: 'example.com', title: null, imageUrl: null },
      paidPartnership: true,
    });

    await page.goto(stage.web + at('new-post?at=2020-01-01 09:00'));
    // The draft survived a reload and a refusal, but a post that went out must not leave it
    // behind.
    assert.equal(await field(page, 'Your post').inputValue(), '');
    await field(page, 'Your post').fill('Too late');
    await button(page, 'Schedule').click();
    await see(page, 'Pick a day and a time.');
    // Counts the refused attempt and the one that succeeded. The post set for a time in the past
    // was stopped in the form and never sent.
    assert.equal(stage.calls('POST', /\/messages$/).length, 2);
  },

  'posting: a whole chapter goes out, and its last words can be mended': async (stage) => {
    const page = await stage.openApp({
      as: 'creator2',
      path: at('new-post?pickGroup=1&at=2031-03-10 09:00'),
    });
    // The sentence and its space are 25 characters, so the text runs to 12,524 with its ending.
    // The slip "att" stands in the last sentence.
    const chapter = `${'Malati counts the boats. '.repeat(500)}They come home att dusk.`;
    await field(page, 'Your post').fill(chapter);
    await button(page, 'Schedule').click();
    await page.getByRole('radio', { name: /Prompt clinic/ }).click();
    await button(page, 'Schedule').click();
    await page.waitForURL(`**/groups/${groupId('clinic')}`);
    assert.equal(newest(stage, 'clinic').body, chapter);

    await button(page, 'Edit').click();
    const words = page.getByRole('dialog').getByRole('textbox');
    await words.press('ControlOrMeta+End');
    // One Backspace for each of the 7 characters of "t dusk.", which leaves "… home at" for the
    // new ending.
    for (const _ of 't dusk.') await words.press('Backspace');
    await words.pressSequentially(' dusk.');
    await button(page, 'Save').click();
    // The replacement changes the first "att" it meets, and the slip is the only one: neither
    // "Malati" nor "boats" contains it.
    await stage.until(() => newest(stage, 'clinic').body === chapter.replace('att', 'at'));
  },

  'posting: a poll, a quiz, a word and a stream': async (stage) => {
    const page = await stage.openApp({ as: 'manager', path: at('new-poll?at=2031-03-10 09:00') });
    const post = async (title: string) => {
      await button(page, title).click();
      await page.waitForURL(`**/groups/${groupId('updates')}`);
      // Read once the address has changed to the group, when the new message is the last one
      // there.
      return newest(stage, 'updates');
    };
    await field(page, 'Question').fill('Which day?');
    for (const [row, day] of ['Friday', 'Saturday', 'Sunday'].entries())
      await field(page, `Answer ${row + 1}`).fill(day);
    await button(page, 'In 1 hour').click();
    const { poll, scheduledAt } = await post('Schedule');
    assert.equal(poll?.options.length, 3);
    // The hour counts from the time the poll goes out, years ahead, and not from the moment of
    // pressing: 3,600,000 milliseconds.
    assert.equal(Date.parse(poll.closesAt!) - Date.parse(scheduledAt!), 3_600_000);

    await page.goto(stage.web + at('quiz/new'));
    await field(page, 'Question').fill('Two and three?');
    // The first answer is left empty on purpose, for the check of the right answer below.
    await field(page, 'Answer 2').fill('4');
    await field(page, 'Answer 3').fill('5');
    await button(page, 'Post quiz').click();
    await see(page, 'No answer is marked as right yet.');
    await page.getByRole('radio', { name: 'Right answer: Answer 3' }).click();
    // The empty row is dropped before the answers are numbered from 0, so "4" is 0 and "5", typed
    // as Answer 3, is 1.
    assert.equal((await post('Post quiz')).poll?.correctOption, 1);

    await page.goto(stage.web + at('word/new'));
    await field(page, 'Word or phrase').fill('Token');
    await button(page, 'Post now').click();
    await see(page, 'Write its meaning here');
    await field(page, 'Meaning').fill('A piece of a word');
    const word = await post('Tomorrow, 8 am');
    // 8 am in India is 02:30 in UTC, in which the time is stored. The slice cuts hours and minutes
    // out of a text like "2031-03-11T02:30:00.000Z".
    assert.deepEqual([word.body, word.scheduledAt?.slice(11, 16)], ['Token\nA piece of a word', '02:30']);

    await page.goto(stage.web + at('streams/new'));
    await field(page, 'What you are streaming').fill('Building a helper');
    await field(page, 'Link to the stream').fill('example.com/live');
    assert.equal((await post('Send alert')).payload?.url, 'https://example.com/live');
    await page.goto(stage.web + at('streams'));
    await see(page, 'Building a helper');
  },

  'about: a member reports an impersonation and leaves': async (stage) => {
    const page = await stage.openApp({ as: 'moderator', path: at('about') });
    await see(page, 'Prices change often');
    await page.getByText('Report this community').click();
    await page.getByRole('radio', { name: /It pretends/ }).click();
    // The space and the @ are there to be removed: the report carries the bare handle.
    await field(page, /real creator/).fill(' @meera');
    await button(page, 'Send report').click();
    await button(page, 'Done').click();
    assert.partialDeepStrictEqual(stage.calls('POST', '/v1/reports')[0]?.body, {
      realCreatorHandle: 'meera',
    });

    await page.getByText('Leave this community').click();
    await button(page, 'Leave').click();
    await see(page, 'You left Promptly');
    await page.waitForURL(`${stage.web}/`);
    // Counting does not wait, so whatever is still loading gets time to bring the group back, if
    // it would.
    await stage.quiet();
    assert.equal(await page.getByText('Prompt clinic').count(), 0);
  },
};
