/*
 * Plays out what people do in a chat: answering, drafting, sending, reading, scheduling, pinning
 * and searching. A journey opens the app as one or two people, acts through the page and compares
 * what is seen with the calls that the stage recorded. Live news needs an order: the receiving
 * page must be listening before another person writes. Counts and field values are read once,
 * without waiting, so a wait for a visible sign or for the stage to fall quiet goes before them.
 */
import assert from 'node:assert/strict';

import type { Page } from 'playwright-core';

import { demoId } from '@/service/frame/ids';

import { button, hear, see } from './frame/acts';
import { keeps } from './frame/browserStore';
import { creator, listens, messageField, postsAreThere } from './frame/chatActs';
import type { Journeys } from './frame/Stage';
import { swipe } from './frame/swipe';

const community = demoId('community riverside');
const groupId = demoId('group riverside crew');
const group = `/community/${community}/groups/${groupId}`;
/**
 * The path on the platform, unlike the one above, which is the page in the app. As a plain string
 * it is told apart from the check call, whose path goes on after it.
 */
const messages = `/v1/communities/${community}/groups/${groupId}/messages`;

/** Among the messages, not in the field. */
const said = (page: Page, words: string) =>
  page.getByText(words, { exact: true }).and(page.locator(':not(textarea)'));
const send = (page: Page) => page.getByRole('button', { name: 'Send', exact: true }).click();

/** Whether somebody sees these words, not only the page that holds them. */
const inSight = (page: Page, words: string) =>
  page.waitForFunction(
    (text) =>
      [...document.querySelectorAll('div')].some((each) => {
        // Runs inside the page, so the words are handed over as an argument. A div counts if its
        // whole text is the words and it lies clear of the top 120 and bottom 80 pixels: in a
        // window 800 high, between 120 and 720.
        const { top, bottom } = each.getBoundingClientRect();
        return (
          each.textContent!.replace(/\s+/g, ' ').trim() === text && top > 120 && bottom < innerHeight - 80
        );
      }),
    words,
  );

export const journeys: Journeys = {
  'a pull to the right answers a message': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: group });
    const message = said(page, 'In my car, next to your dignity.');
    await message.waitFor();
    // Playwright's mouse makes no touches, so the swipe is sent through Chromium's own protocol.
    const touch = await page.context().newCDPSession(page);
    const replying = page.getByRole('button', { name: 'stop replying' });
    const pull = async () => {
      // The place is read anew for every pull, because the message may have moved since the last
      // one.
      const { x, y, height } = (await message.boundingBox())!;
      // A pull of 100 pixels to the right, at half the height of the message.
      await swipe(touch, x + 10, x + 110, y + height / 2);
    };
    // What follows the finger comes when the chat rests.
    while (!(await replying.isVisible())) await pull();
    await replying.click();
    await replying.waitFor({ state: 'detached' });
    await pull();
    await messageField(page).fill('Sorry!');
    await send(page);
    // The click returns before the request has left, so the body can be read only after this wait.
    await stage.until(() => stage.calls('POST', messages).length === 1);
    assert.ok((stage.calls('POST', messages)[0]!.body as { replyToId?: string }).replyToId);
    await replying.waitFor({ state: 'detached' });
  },

  'a draft outlives a reload, and what is sent arrives once': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: group });
    const other = await stage.openApp({ as: 'creator', path: group });
    await postsAreThere(page);
    await postsAreThere(other);
    // The spaces at both ends are deliberate: the draft has to come back exactly as typed, while
    // the message is sent without them.
    await messageField(page).fill('  hello from the bridge  ');
    // A reload before the draft has reached the browser's store would lose it, and the journey
    // would fail by chance.
    await keeps(page, 'hello from the bridge');
    await page.reload();
    await postsAreThere(page);
    // What stands in a field is not part of the page's text, and it may be filled after the first
    // drawing. So the values are polled until one of them fits.
    await page.waitForFunction(() =>
      [...document.querySelectorAll('input, textarea')].some(
        (each) => (each as HTMLInputElement).value === '  hello from the bridge  ',
      ),
    );

    // The star covers both the check and the message itself. While they are held, the message must
    // already stand in the chat, so it is shown before any answer came.
    const goOn = stage.hold({ method: 'POST', path: `${messages}*` });
    stage.forgetCalls();
    await send(page);
    const sent = said(page, 'hello from the bridge');
    await sent.waitFor();
    goOn();
    await hear(other, 'hello from the bridge');
    // The order counts: the words are checked first and posted second, both times without the
    // outer spaces.
    assert.deepEqual(
      stage.calls('POST', /\/messages/).map(({ path, body }) => [path, (body as { body: string }).body]),
      [
        [`${messages}/check`, 'hello from the bridge'],
        [messages, 'hello from the bridge'],
      ],
    );
    await stage.quiet();
    // The message shown at once and the one the platform confirms have to become one. The wait
    // before this gives a second copy time to appear.
    assert.equal(await sent.count(), 1);
    assert.equal(await messageField(page).inputValue(), '');
  },

  'a refused message goes back to its writer': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: group });
    await postsAreThere(page);
    // Only the first try fails. The second send, further down, is let through without removing the
    // rule.
    stage.rule({ method: 'POST', path: messages, status: 500, times: 1 });
    await messageField(page).fill('Once more');
    await send(page);
    await stage.until(() => stage.calls('POST', messages).length === 1);
    // The call is recorded before its refusal has reached the page, so the checks below wait until
    // the stage is quiet.
    await stage.quiet();
    assert.equal(await said(page, 'Once more').count(), 0);
    assert.equal(await messageField(page).inputValue(), 'Once more');
    await send(page);
    await said(page, 'Once more').waitFor();
    // It shows before it is sent.
    await stage.until(() => stage.calls('POST', messages).length === 2);
    // The refusal was ordered by the rule above, so its trouble is dropped rather than held
    // against the journey.
    stage.troubles.splice(0);
  },

  'new messages stand under a line that stays while they are read': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: group });
    const line = page.getByRole('heading', { name: 'New messages' });
    await line.waitFor();
    const read = `/v1/communities/${community}/groups/${groupId}/read`;
    // The app has told the platform that the messages are read. The line must survive that moment
    // and go only with the next load.
    await stage.until(() => stage.calls('POST', read).length > 0);
    await stage.quiet();
    assert.equal(await line.count(), 1);

    await page.reload();
    await postsAreThere(page);
    await stage.quiet();
    assert.equal(await line.count(), 0);
  },

  'what was written meanwhile is counted live, and stands under a line once': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: `/community/${community}` });
    const wheels = demoId('group riverside wheels');
    const row = page.getByRole('button', { name: /^Slow wheels/ }).filter({ visible: true });
    await row.waitFor();
    // Posts made before the page listens to this group would not reach it live, and the count of 2
    // would then prove nothing.
    await stage.until(() => stage.platform.service.hub.isHeard(`group:${wheels}`));
    await stage.quiet();
    const { say } = await creator(stage, wheels);
    await say('Bring a pump');
    await say('And a bell');
    await row.getByText('2', { exact: true }).waitFor();

    await row.click();
    const line = page.getByRole('heading', { name: 'New messages' });
    await line.waitFor();
    // An earlier page may still be in the document with the same words, so the last match is
    // measured. A part that is not visible has no box, and the comparison below would throw.
    const [under, first, second] = await Promise.all(
      [line, said(page, 'Bring a pump'), said(page, 'And a bell')].map((each) => each.last().boundingBox()),
    );
    assert.ok(under!.y < first!.y && first!.y < second!.y);
    // This one arrives while the chat is open and read, so it must not bring a second line.
    await say('And water');
    await said(page, 'And water').last().waitFor();
    assert.equal(await line.count(), 1);

    await button(page, 'More').click();
    await button(page, 'Mute').click();
    await page.getByRole('dialog').getByText('8 hours', { exact: true }).click();
    const mute = new RegExp(`${wheels}/mute$`);
    await stage.until(() => stage.calls('POST', mute).length === 1);
    const { until } = stage.calls('POST', mute)[0]!.body as { until: string };
    // Eight hours are 8 × 3,600,000 = 28,800,000 milliseconds. Twenty seconds of play allow for
    // the time between the click and this check.
    assert.ok(Math.abs(Date.parse(until) - Date.now() - 28_800_000) < 20_000);
  },

  'a scheduled post is seen by the team alone until it goes out': async (stage) => {
    const desk = demoId('group riverside race-day');
    const path = `/community/${community}/groups/${desk}`;
    const page = await stage.openApp({ as: 'creator', path });
    const other = await stage.openApp({ as: 'member', path });
    const words = 'Bib numbers are out. Yours is in your ticket; the tent for it is the green one.';
    await see(page, words);
    // Waiting for the empty chat first makes the count of zero meaningful: the member's page has
    // loaded and still lacks the post.
    await see(other, 'No posts yet');
    assert.equal(await other.getByText(words).count(), 0);

    await button(page, 'Edit').click();
    await page.getByRole('dialog').getByRole('textbox').fill('Bib numbers are here.');
    await button(page, 'Save').click();
    await see(page, 'Bib numbers are here.');
    await button(page, 'Post now').click();
    await see(other, 'Bib numbers are here.');
    await button(page, 'Post now').waitFor({ state: 'detached' });
    await stage.quiet();
    // The scheduled post and the published one are the same message, so the creator must not see
    // both.
    assert.equal(await said(page, 'Bib numbers are here.').count(), 1);
  },

  'pinned posts lead to their place in the chat, or to a page of their own': async (stage) => {
    const tea = demoId('group riverside tea');
    const path = `/community/${community}/groups/${tea}`;
    const page = await stage.openApp({ as: 'member', path });
    await button(page, /^Pinned · 1 of 3/).waitFor();
    await listens(stage, tea);
    await stage.quiet();
    const { say, pin } = await creator(stage, tea);
    const { id } = await say('The blue flask is mine');
    // Twelve more messages push the flask up and away, so that "Show in chat" really has to go
    // back to it.
    for (let cup = 1; cup <= 12; cup += 1) await say(`Cup ${cup}`);
    // The cups are said one after the other, so hearing the last means that the page is up to
    // date.
    await hear(page, 'Cup 12');
    await pin(id);
    await button(page, /^Pinned · 1 of 4/).waitFor();

    // A topic that hides the post gives way to it.
    await page.getByRole('tab', { name: 'Recipes' }).click();
    await button(page, 'See all pinned posts').click();
    await see(page, 'Pinned posts');
    // The post pinned last stands first in the list; the last entry, used further down, opens as a
    // page instead of a place in the chat.
    await button(page, 'Show in chat').first().click();
    await inSight(page, 'The blue flask is mine');
    await page.getByRole('tab', { name: 'All', selected: true }).waitFor();

    await button(page, 'See all pinned posts').click();
    await button(page, 'Show in chat').last().click();
    await page.waitForURL(/\/post\/[^/]+$/);
  },

  'a chat keeps its place under another page': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: group });
    const post = said(page, 'In my car, next to your dignity.').last();
    await post.waitFor();
    // Positions are compared exactly afterwards, so the chat gets time to settle before it is
    // measured. The pauses further down serve the same end.
    await page.waitForTimeout(1000);
    const before = await post.boundingBox();
    await page.getByText('224 members').first().click();
    // Hidden, not gone: the wait also accepts a chat that stays in the document under the new
    // page.
    await post.waitFor({ state: 'hidden' });
    await page.waitForTimeout(1000);
    await page.goBack();
    await post.waitFor();
    await page.waitForTimeout(500);
    assert.deepEqual(await post.boundingBox(), before);
  },

  'a search finds old messages and keeps what is being written': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: group });
    await postsAreThere(page);
    await messageField(page).fill('Half a thought');
    await button(page, 'Search this chat').click();
    // Capitals are used on purpose, since the message has the word in small letters.
    await page.getByRole('searchbox').fill('WITNESS');
    await page
      .getByRole('dialog')
      .getByRole('button', { name: /Written down/ })
      .click();
    await inSight(page, 'Written down, with a witness.');
    assert.equal(await messageField(page).inputValue(), 'Half a thought');
  },
};
