/*
 * Follows a direct chat between a member and the creator's team, with the creator's side played in
 * a browser or through the API. Each step is held against what the pages show, what the service
 * has stored or how many calls were made, so that a message or a payment counted twice comes to
 * light. Rules set shortly before a send make it slow, refuse it or lose its answer. Free messages
 * and credits run down through a journey, so its steps cannot be reordered without changing the
 * expected numbers.
 */
import assert from 'node:assert/strict';

import type { Page } from 'playwright-core';

import { callApi } from '@/scripts/lib/callApi';
import { signInOf } from '@/scripts/lib/people';
import { dmSettingsOf } from '@/service/direct/dmThreads';
import { demoId } from '@/service/frame/ids';
import { communityBy } from '@/service/world/access';

import { button, isTyped, press, see } from './frame/acts';
import { leave, openPayment } from './frame/payActs';
import type { Journeys, Stage } from './frame/Stage';

const communityId = demoId('community riverside');
const threadId = demoId('chat riverside arjun');
/**
 * The member's address names only the community. The team's side has to name the thread as well,
 * as `threadPath` does.
 */
const path = `/community/${communityId}/dm`;
const threadPath = `/community/${communityId}/inbox/${threadId}`;
/**
 * A finished path, for matching and counting calls. `THREAD` keeps its placeholders, which are
 * filled from `at` when the API is called.
 */
const SEND = `/v1/communities/${communityId}/dm/messages`;
const THREAD = '/v1/communities/{communityId}/inbox/threads/{threadId}';

/** Meera's side of Arjun's chat. */
async function creatorOf({ platform: { url } }: Stage) {
  // One sign-in serves the three functions below, which share its token.
  const { accessToken: token } = await callApi(url, 'post', '/v1/auth/login', { body: signInOf('creator') });
  const at = { communityId, threadId };
  return {
    says: (body: string) =>
      callApi(url, 'post', `${THREAD}/messages`, { token, at, body: { body, attachments: [] } }),
    asks: (priorityCredits: number) =>
      callApi(url, 'patch', '/v1/communities/{communityId}/inbox/settings', {
        token,
        at,
        body: { priorityCredits },
      }),
    // Compares the whole text and gives back a list, so a caller can check both how often a
    // message was stored and its kind.
    has: async (words: string) =>
      (await callApi(url, 'get', THREAD, { token, at })).messages.filter(({ body }) => body === words),
  };
}

const typing = (page: Page) => page.getByRole('textbox');
/**
 * `hasText` looks for a part of the text, so "Lap 6" would also find "Lap 60". Copies that are not
 * visible are left out.
 */
const bubbles = (page: Page, text: string) =>
  page.getByRole('article').filter({ hasText: text, visible: true });
/**
 * An empty field is the sign that the page has let go of the text. A page without a textarea gives
 * undefined, which does not count as empty.
 */
const isEmptied = (page: Page) =>
  page.waitForFunction(() => document.querySelector('textarea')?.value === '');

async function write(page: Page, text: string) {
  // `fill` replaces what stood in the field. The function returns after the press, not after the
  // message is stored, so callers wait for the result they need.
  await typing(page).fill(text);
  await button(page, 'Send message').click();
}

export const journeys: Journeys = {
  'a direct chat has two sides, and outlasts a lost line': async (stage) => {
    const creator = await creatorOf(stage);
    const { team } = communityBy(stage.platform.service.world, communityId);
    // Given before that team member signs in further down and begins to type in this thread.
    team.find(({ role }) => role === 'content_manager')!.permissions.push('inbox.manage');
    const page = await stage.openApp({ as: 'member', path });
    await see(page, 'How is the knee today?');
    const meera = await stage.openApp({ as: 'creator', path: threadPath });
    await see(meera, 'How is the knee today?');
    // One read mark for the opened chat. The second is expected only after the creator's answer
    // has come in.
    await stage.until(() => stage.calls('POST', /\/dm\/read$/).length === 1);

    // For 1.5 seconds the send has no answer, time enough for an impatient page to send again. The
    // count below must still be one.
    stage.rule({ method: 'POST', path: SEND, delayMs: 1500, times: 1 });
    await write(page, 'Much better');
    await bubbles(page, 'Much better').waitFor();
    // The first of 3 free messages a day, so 2 are left. "Bridge at six?" leaves 1, and "Last one"
    // uses up the rest.
    await see(page, '2 free messages left');
    assert.equal(stage.calls('POST', SEND).length, 1);
    assert.equal((await creator.has('Much better'))[0]?.kind, 'free');
    assert.equal(stage.calls('POST', /\/dm\/typing$/).length, 1);

    await bubbles(meera, 'Much better').waitFor();
    // Typed but not sent, so the member's page has only the sign of typing to go by.
    await typing(meera).fill('Easy');
    await see(page, 'typing…');
    await write(meera, 'Easy run today');
    // Counting waits until the field is empty, so that a message shown at once and then confirmed
    // must by now be a single bubble.
    await isEmptied(meera);
    assert.equal(await bubbles(meera, 'Easy run today').count(), 1);
    await bubbles(page, 'Easy run today').waitFor();
    // Who else of the team begins to answer is named: one answer is enough.
    const { url } = stage.platform;
    const { accessToken: token, account } = await callApi(url, 'post', '/v1/auth/login', {
      body: signInOf('manager'),
    });
    await callApi(url, 'post', `${THREAD}/typing`, { token, at: { communityId, threadId } });
    await see(meera, `${account.displayName} · typing…`);
    await stage.until(() => stage.calls('POST', /\/dm\/read$/).length === 2);
    assert.equal(await bubbles(page, 'Easy run today').count(), 1);
    await creator.says('All runs: https://zelmora.app/@riverside.');
    // The message ends with a full stop. The exact name makes sure that the stop is not taken into
    // the link.
    await page.getByRole('link', { name: 'https://zelmora.app/@riverside', exact: true }).click();
    await page.waitForURL('**/discover/riverside');
    await page.goBack();

    await page.context().setOffline(true);
    await write(page, 'Bridge at six?');
    await page.getByRole('alert').filter({ hasText: 'internet' }).waitFor();
    // Without a line the message must not stay behind as a bubble. Its words are back in the
    // field, ready for another press.
    assert.equal(await bubbles(page, 'Bridge at six?').count(), 0);
    assert.equal(await typing(page).inputValue(), 'Bridge at six?');
    await page.context().setOffline(false);
    await button(page, 'Send message').click();
    await see(page, '1 free message left');
    assert.equal(await bubbles(page, 'Bridge at six?').count(), 1);
    await bubbles(meera, 'Bridge at six?').waitFor();
    // The offline try and the second press together leave one stored message.
    assert.equal((await creator.has('Bridge at six?')).length, 1);

    await bubbles(page, 'Much better').click({ button: 'right' });
    await page.getByText('Delete for everyone').click();
    await button(page, 'Delete').click();
    await bubbles(page, 'Much better').waitFor({ state: 'detached' });
    await bubbles(meera, 'Much better').waitFor({ state: 'detached' });
    // The third message of the day. Deleting the first gave none back, so the limit is reached
    // after this one.
    await write(page, 'Last one');
    await see(
      page,
      /Meera Joshi takes 3 free messages a day. You can write again 24 hours after your first one, at/,
    );
    await button(page, 'Ask for 20 credits').click();
    await page.getByRole('switch', { checked: true }).waitFor();
    stage.calm();
  },

  'a long direct chat is read back to its start, blocked and unblocked': async (stage) => {
    const creator = await creatorOf(stage);
    // Awaited one at a time, so the laps are stored in order and "Lap 60" is the newest.
    for (let lap = 1; lap <= 60; lap++) await creator.says(`Lap ${lap}`);
    // `%20` is a space: "order 7" in the address becomes the start of the message, "About order 7:
    // ".
    const page = await stage.openApp({ as: 'member', path: `${path}?order=order%207` });
    // Puts the mouse over the messages, because the wheel further down scrolls whatever lies under
    // it.
    await bubbles(page, 'Lap 60').hover();
    await page.waitForFunction(() => document.querySelector('textarea')?.value === 'About order 7: ');
    const first = bubbles(page, 'is it silly to sign up');
    // Scrolls up 600 pixels a turn until the oldest message is in the page. The limit of 200 turns
    // keeps a chat that loads nothing more from looping without end; the wait after the loop then
    // fails.
    for (let turn = 0; turn < 200 && !(await first.count()); turn++) {
      await page.mouse.wheel(0, -600);
      await stage.quiet(100);
    }
    await first.waitFor();

    await button(page, 'More').click();
    await page.getByText('Block this chat').click();
    await button(page, 'Block').click();
    await see(page, 'You blocked Meera Joshi');
    // Asked of the service directly: the block has to hold there, and not only on the member's
    // page.
    await assert.rejects(creator.says('Hello?'));
    await button(page, 'Unblock').click();
    assert.equal(await typing(page).inputValue(), 'About order 7: ');
    await stage.quiet();
    // Unblocking must leave the history as it was read, with the oldest message neither lost nor
    // doubled.
    assert.equal(await first.count(), 1);
  },

  'a paid question in a direct chat is charged once, refused or unanswered': async (stage) => {
    const creator = await creatorOf(stage);
    const page = await stage.openApp({ as: 'member', path });
    // The state is part of the locator, so waiting for `lane(true)` is itself the check that the
    // switch is on.
    const lane = (checked: boolean) => page.getByRole('switch', { name: 'Priority · 20 credits', checked });
    await lane(false).click();
    await see(page, 'You have 140 credits');
    const meera = await stage.openApp({ as: 'creator', path: '/messages' });
    const row = (name: RegExp) => meera.getByRole('button', { name }).filter({ visible: true });
    await see(meera, '₹40');

    stage.rule({ method: 'POST', path: SEND, status: 500, body: {}, times: 1 });
    await write(page, 'Rain shoes?');
    await page.getByRole('alert').waitFor();
    await lane(true).waitFor();
    assert.equal(await typing(page).inputValue(), 'Rain shoes?');
    // After the refused send, a reload must bring back both the words and the switch, since the
    // next press sends them without typing anything again.
    await page.reload();
    await lane(true).waitFor();
    await button(page, 'Send message').click();
    await see(page, /^Waiting · Meera replies by tomorrow, /);
    // "Ask" leads here again: what is added to the question costs nothing. The next one does.
    await page.goto(`${stage.web}${path}?lane=priority`);
    await see(page, /^Waiting · Meera/);
    // The address asks for the paid lane, but a question is already waiting, so the switch stays
    // off and an addition is free.
    await lane(false).waitFor();
    await button(meera, 'See all paid questions (3)').click();
    await row(/^Arjun Patel.*₹20/).click();
    await see(meera, 'Paid question');
    await write(meera, 'Any with grip');
    await see(meera, 'Priority answered · 20 credits are yours');
    await button(meera, 'Back').click();
    // The other member's row shows that the list is drawn. Without it, "hidden" would also pass on
    // a list that is still empty.
    await row(/^Neha Kulkarni/).waitFor();
    await row(/^Arjun Patel/).waitFor({ state: 'hidden' });
    await see(page, /^Priority\s· 20 credits\s· answered \d/);
    await page.goto(`${stage.web}${path}?lane=priority`);
    await see(page, /^Priority\s· 20 credits\s· answered \d/);

    // 140 credits less 20 for the first question. "And socks?" brings them to 100.
    await see(page, 'You have 120 credits');
    // Here the answer is lost, so the page cannot tell at first whether the question arrived. It
    // must end up stored once and paid once.
    stage.rule({ method: 'POST', path: SEND, lose: true, times: 1 });
    await write(page, 'And socks?');
    await isEmptied(page);
    // With the new question waiting the switch is off again. Turning it on brings up the balance.
    await lane(false).click();
    await see(page, 'You have 100 credits');
    assert.equal((await creator.has('And socks?')).length, 1);
    assert.equal(await bubbles(page, 'And socks?').count(), 1);
    stage.calm();
  },

  'of two paid questions, the chosen one is answered, also in two lines': async (stage) => {
    const member = await stage.openApp({ as: 'member', path: `${path}?lane=priority` });
    const lane = member.getByRole('switch', { name: 'Priority · 20 credits', checked: false });
    await write(member, 'My fish are dying. Why?');
    // The switch went off after the first question and has to be turned on again, or the second
    // would be a free addition to it.
    await lane.click();
    await write(member, 'Which tank next?');
    const meera = await stage.openApp({ as: 'creator', path: '/messages' });
    // Two open questions at 20 credits each make up the ₹40 in the row.
    await button(meera, /^Arjun Patel.*₹40/).click();
    await press(meera, 'Answer this one');
    // Both lines belong to the chosen question. The second must not be taken as the answer to the
    // other one.
    for (const line of ['The large one', 'With a quiet filter']) await write(meera, line);
    await see(meera, 'Priority answered · 20 credits are yours');
    await see(member, 'With a quiet filter');
    // The member's other question is still open; it stops waiting only after it is chosen and
    // answered in its turn.
    await see(member, /^Waiting · Meera/);
    await press(meera, 'Answer this one');
    await write(meera, 'Change the water');
    await member.getByText(/^Waiting · Meera/).waitFor({ state: 'hidden' });
  },

  'what is added on a laptop to a question that was paid for on the phone is free': async (stage) => {
    const chalk = communityBy(stage.platform.service.world, demoId('community chalk'));
    // With free messages off, what the laptop sends can be free only as an addition to the paid
    // question.
    dmSettingsOf(chalk).freeEnabled = false;
    // `as const` keeps the role as the literal 'member'; otherwise it would widen to any string.
    const there = { as: 'member', path: `/community/${chalk.id}/dm` } as const;
    // Opened before the phone pays, so it has to learn of the payment while it stands open.
    const laptop = await stage.openApp(there);
    await see(laptop, 'You have 140 credits');
    const phone = await stage.openApp(there);
    await write(phone, 'Which book is right for class 9?');
    await see(laptop, /^Waiting · Meera/);
    await laptop.getByRole('switch', { name: 'Priority · 20 credits', checked: false }).waitFor();
    await write(laptop, 'This one, or the blue one?');
    await see(phone, 'This one, or the blue one?');
    await laptop.reload();
    await laptop.getByRole('switch', { name: 'Priority · 20 credits', checked: false }).click();
    // 140 less one question at 20. A balance of 100 would mean that the laptop's addition was
    // charged too.
    await see(laptop, 'You have 120 credits');
  },

  'credits for a question in a direct chat are bought once, though its send fails': async (stage) => {
    const creator = await creatorOf(stage);
    // Raises the price above the member's 140 credits. The 20 that are lacking make the send lead
    // to a payment.
    await creator.asks(160);
    const page = await stage.openApp({ as: 'member', path: `${path}?lane=priority` });
    await write(page, 'A plan for the half?');
    await see(page, 'It costs 160 credits. You have 140.');

    // Set after the try that lacked credits, so the one refusal falls on the send that follows the
    // payment.
    stage.rule({ method: 'POST', path: SEND, status: 500, body: {}, times: 1 });
    await leave(await openPayment(page, 'Pay ₹50 and send'), 'Pay');
    await page.getByRole('dialog').getByRole('alert').waitFor();
    // Sends again from the same dialog. The credits are already bought, so the count of orders
    // below must stay at one.
    await button(page, 'Send the question').click();
    await see(page, /^Waiting · Meera/);
    await page.getByRole('dialog').waitFor({ state: 'detached' });
    await isEmptied(page);
    assert.equal(stage.calls('POST', '/v1/orders').length, 1);
    assert.equal((await creator.has('A plan for the half?')).length, 1);
    stage.calm();
  },

  'a question that was paid for when the phone ended the app comes back as a paid one': async (stage) => {
    const creator = await creatorOf(stage);
    await creator.asks(160);
    const page = await stage.openApp({ as: 'member', path: `${path}?lane=priority` });
    await write(page, 'A plan for the half?');
    const payment = await openPayment(page, 'Pay ₹50 and send');
    // Leaves the chat while the payment is still open, so no page of the chat is there when it
    // goes through.
    await page.goto(`${stage.web}/hub`);
    await leave(payment, 'Pay');
    await press(page, 'Open it');
    // Price, switch and words must all come back. The question is not sent by itself: the member
    // still presses the button.
    await page.getByRole('switch', { name: 'Priority · 160 credits', checked: true }).waitFor();
    await isTyped(page, 'A plan for the half?');
    await button(page, 'Send message').click();
    await see(page, /^Waiting · Meera/);
    assert.equal((await creator.has('A plan for the half?'))[0]?.kind, 'priority');
  },
};
