/*
 * Plays direct-chat and inbox stories with open pages on one side and plain API calls on the
 * other. The helpers at the top sign in and write as the member or the creator without a page, so
 * an open page has to learn of the message through its live connection or a fresh read. Before a
 * message is sent, stories often wait for that connection, since otherwise they could not tell a
 * live update from an initial load. Results are read from the visible rows, the recorded calls and
 * the service's own notifications.
 */
import assert from 'node:assert/strict';

import type { Page } from 'playwright-core';

import { callApi } from '@/scripts/lib/callApi';
import { type PersonName, signInOf } from '@/scripts/lib/people';
import { demoId } from '@/service/frame/ids';
import { threadsOf } from '@/service/direct/dmThreads';
import { notificationsOf } from '@/service/people/notifications';
import { personId } from '@/service/world/people';
import { newDmMessage, newThread } from '@/service/world/StoredThread';

import { button, look, see } from './frame/acts';
import { creator as creatorIn } from './frame/chatActs';
import type { Journeys, Stage } from './frame/Stage';

/**
 * Fills the path parameters of both senders below: the member's path needs just the community, the
 * creator's needs the thread as well.
 */
const at = { communityId: demoId('community riverside'), threadId: demoId('chat riverside arjun') };

/**
 * Logs in afresh on each call, so no token is shared between steps or stories.
 */
const tokenOf = async ({ platform }: Stage, who: PersonName) =>
  (await callApi(platform.url, 'post', '/v1/auth/login', { body: signInOf(who) })).accessToken;

const memberSays = async (stage: Stage, kind: 'free' | 'priority', body: string) =>
  callApi(stage.platform.url, 'post', '/v1/communities/{communityId}/dm/messages', {
    token: await tokenOf(stage, 'member'),
    at,
    body: { kind, body, attachments: [] },
  });

const creatorSays = async (stage: Stage, body: string) =>
  callApi(stage.platform.url, 'post', '/v1/communities/{communityId}/inbox/threads/{threadId}/messages', {
    token: await tokenOf(stage, 'creator'),
    at,
    body: { body, attachments: [] },
  });

/**
 * The visible filter keeps hidden copies of a row from making the locator ambiguous.
 */
const row = (page: Page, words: RegExp) =>
  page.getByRole('button', { name: words }).filter({ visible: true });
/**
 * Exact text matters: a loose match on 1 would also hit 11, or a price or time containing that
 * digit.
 */
const unreadMark = (page: Page, words: RegExp) => row(page, words).getByText('1', { exact: true });
/**
 * Waits for exactly one entry in the hub and then for calm, so it suits moments when a single page
 * is connected. With two connected pages the condition would not be met.
 */
const isLive = (stage: Stage) =>
  stage.until(() => stage.platform.service.hub.size === 1).then(() => stage.quiet());

/** No alert of the member's direct chats is unread. */
const isSettled = (stage: Stage) =>
  stage.until(() =>
    notificationsOf(stage.platform.service.world)
      .get(personId('arjun'))!
      .every(({ link, readAt }) => readAt || !link?.endsWith('/dm')),
  );

/** Old threads of Riverside's inbox, the last of them with a question that was paid for. */
function fillInbox({ platform: { service } }: Stage, count: number) {
  const community = service.world.communities.find(({ id }) => id === at.communityId)!;
  const threads = threadsOf(community);
  // Borrows the member of some other thread, so the chat with Arjun that the other helpers write
  // to stays as it is.
  const { memberId } = threads.find(({ id }) => id !== at.threadId)!;
  for (let n = 1; n <= count; n++) {
    const thread = newThread(demoId(`old chat ${n}`), memberId);
    // A higher number means an older chat: n = 1 is 401 days old and n = 130 is 530 days old. The
    // paid question, on the last n, therefore lies at the very bottom by age.
    const createdAt = new Date(Date.now() - (400 + n) * 86_400_000).toISOString();
    const replyWindowEndsAt = new Date(Date.now() + 1_800_000).toISOString();
    // For the other threads this is false, and spreading false adds nothing. The last one gets 35
    // credits and a reply window that is open for another 30 minutes.
    const paid = n === count && ({ kind: 'priority', creditsSpent: 35, replyWindowEndsAt } as const);
    thread.messages.push(newDmMessage(thread, { body: `Old words ${n}.`, createdAt, ...paid }));
    threads.push(thread);
  }
}

export const journeys: Journeys = {
  'messages: the creator’s list follows what members write and what is answered': async (stage) => {
    const page = await stage.openApp({ as: 'creator', path: '/messages' });
    await see(page, '₹40');
    await row(page, /^Neha Kulkarni.*₹20/).waitFor();
    const left = row(page, /^Kabir Malhotra.*₹20/).getByText(/left$/);
    // The computed colour is compared, so the check covers the style that really applies and not
    // just a class name.
    assert.equal(await left.evaluate((it) => getComputedStyle(it).color), 'rgb(194, 65, 12)');
    await isLive(stage);
    assert.equal(stage.calls('GET', /\/inbox$/).length, 0, 'the combined read brings the inboxes');

    await memberSays(stage, 'free', 'Much better');
    const arjun = /^Arjun Patel.*Much better/;
    await unreadMark(page, arjun).waitFor();
    await row(page, arjun).click();
    // Going back before the read call has left could show the list with the mark still on it.
    await stage.until(() => stage.calls('POST', /\/read$/).length > 0);
    await button(page, 'Back').click();
    await row(page, arjun).waitFor();
    await unreadMark(page, arjun).waitFor({ state: 'hidden' });
    // After a reload nothing remains of the page's memory, so a missing mark now means the service
    // stored the read.
    await page.reload();
    await row(page, arjun).waitFor();
    await isLive(stage);
    // count() does not wait, hence the row and the live connection come first.
    assert.equal(await unreadMark(page, arjun).count(), 0);

    await memberSays(stage, 'priority', 'Rain shoes?');
    // The ₹40 already waiting plus this ₹20 question make ₹60. The creator's answer below takes
    // the ₹20 off again.
    await see(page, '₹60');
    await button(page, 'See all paid questions (3)').click();
    await row(page, /^Arjun Patel.*Rain shoes\?.*Riverside Runners.*₹20/).waitFor();
    await creatorSays(stage, 'Any with grip');
    await row(page, /^Arjun Patel/).waitFor({ state: 'hidden' });
    await button(page, 'Back').click();
    await see(page, '₹40');
    await row(page, /^Arjun Patel.*You: Any with grip/).waitFor();
  },

  'messages: a long inbox loads on, and misses no paid question': async (stage) => {
    fillInbox(stage, 130);
    const page = await stage.openApp({ as: 'creator', path: '/messages' });
    // The ₹40 from before plus the ₹35 of the old paid chat. The sum and the row have to appear
    // without any scrolling, although that chat is the oldest.
    await see(page, '₹75');
    await row(page, /Old words 130\..*₹35/).waitFor();
    // The wheel scrolls what lies under the pointer, so the pointer has to rest on the list first.
    await page.mouse.move(200, 400);
    const readOn = async () => {
      // Chat 129 is unpaid and 529 days old, so it turns up after further pages have loaded. The
      // loop ends when its row exists.
      while (!(await row(page, /Old words 129\./).count())) await page.mouse.wheel(0, 500);
    };
    // A chip finds what lies far down, too.
    await page.getByRole('tab', { name: 'Waiting' }).click();
    await readOn();
    // Scrolls far past the top, so that the next tab's list is read down from its start.
    await page.mouse.wheel(0, -99_999);
    await page.getByRole('tab', { name: 'All' }).click();
    await readOn();
  },

  'messages: a chat is archived, stays there, and comes back': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: '/messages' });
    const chat = row(page, /^Meera Joshi.*Riverside Runners/);
    await button(page, 'Got it').last().click();
    async function archive() {
      // Holding the button down for 700 ms makes this a long press, which opens the chat's menu
      // instead of the chat.
      await chat.click({ delay: 700 });
      await see(page, 'This chat');
      await row(page, /^Archive Move it out/).click();
      await see(page, 'Chat archived');
      await see(page, 'Archived · 1');
    }
    await archive();
    await button(page, 'Undo').click();
    await see(page, 'Back in Chats');
    await archive();

    await isLive(stage);
    // Clears the record, so that the wait below counts a read caused by the new message and not
    // one from the page's start.
    stage.forgetCalls();
    await creatorSays(stage, 'Easy run today');
    // Without waiting for this read, the chat could be absent simply because the message had not
    // reached the page yet.
    await stage.until(() => stage.calls('GET', /dm-threads|screens\/chats/).length > 0);
    await stage.quiet();
    assert.equal(await chat.count(), 0);
    // The tab counts what its list shows.
    const unread = () => page.getByRole('tab', { name: /^Messages/ }).getAttribute('aria-label');
    // The label is taken while the chat with the unread message is archived. Once the chat is back
    // the label has to differ, since its unread message counts again.
    const hidden = await unread();

    await row(page, /^Archived · 1/).click();
    await see(page, 'Chats · 1 hidden');
    // Fails one time, so the first Unarchive shows the error and the second goes through.
    stage.rule({ method: 'DELETE', path: '/v1/me/archived-chats/*/*', status: 500, times: 1 });
    await button(page, 'Unarchive').click();
    await see(page, 'Could not change this chat. Try again.');
    await button(page, 'Unarchive').click();
    await see(page, 'Back in Chats');
    await button(page, 'Go to Chats').click();
    await chat.waitFor();
    assert.notEqual(await unread(), hidden);
    await page.reload();
    await chat.waitFor();
    assert.equal(await page.getByText('How messages work').count(), 0);
  },

  'messages: beside the list a chat is tried again, and is read': async (stage) => {
    const page = await stage.openApp({
      as: 'creator',
      path: '/messages?filter=priority',
      viewport: { width: 1280, height: 800 },
    });
    await page.getByRole('tab', { name: 'Paid', selected: true }).waitFor();
    // Without a times limit the failure lasts until clearRules, so retries by the page itself
    // cannot hide the error.
    stage.rule({ method: 'GET', path: '/v1/communities/*/inbox/threads/*', status: 500 });
    await row(page, /^Neha Kulkarni/).click();
    await see(page, 'Couldn’t open Neha Kulkarni');
    stage.clearRules();
    await button(page, 'Try again').click();
    await page.getByRole('article').filter({ hasText: 'I get a stitch' }).waitFor();
    // Neither the failure nor the retry may reset the filter that came from the address.
    await page.getByRole('tab', { name: 'Paid', selected: true }).waitFor();
    await page.context().setOffline(true);
    await see(page, 'Older messages load when you’re back');

    const member = await stage.openApp({
      as: 'member',
      path: '/messages',
      viewport: { width: 1280, height: 800 },
    });
    const meera = /^Meera Joshi.*Riverside Runners/;
    await unreadMark(member, meera).click();
    await see(member, 'How is the knee today?');
    await unreadMark(member, meera).waitFor({ state: 'hidden' });
    await creatorSays(stage, 'And the ankle?');
    await see(member, 'And the ankle?');
    await isSettled(stage);
  },

  'messages: what is said while the app starts, or a chat opens, is not missed': async (stage) => {
    // Set before any page opens, so none of them can subscribe yet. What is said below falls into
    // the gap between a page's first read and its live connection.
    const listen = stage.hold({ method: 'POST', path: '/v1/realtime/subscribe' });
    const page = await stage.openApp({ as: 'member', path: '/messages?tab=groups' });
    await see(page, /\d groups · /);
    const dm = await stage.openApp({ as: 'member', path: `/community/${at.communityId}/dm` });
    await see(dm, 'How is the knee today?');
    const inbox = `/community/${at.communityId}/inbox/${at.threadId}`;
    const thread = await stage.openApp({ as: 'creator', path: inbox });
    await see(thread, 'How is the knee today?');
    await (await creatorIn(stage, demoId('group riverside crew'))).say('Bring a pump');
    await creatorSays(stage, 'And the ankle?');
    await memberSays(stage, 'free', 'Both hurt');
    // Lets the subscriptions through. The pages get no further messages after this, so they have
    // to catch up on the three they missed.
    listen();
    await see(page, /Bring a pump/);
    await see(dm, 'And the ankle?');
    await see(thread, 'Both hurt');
  },

  'messages: what was read on another phone is read here, and a chat that is read settles its alert': async (
    stage,
  ) => {
    const page = await stage.openApp({ as: 'member' });
    const { unreadCount } = await callApi(stage.platform.url, 'get', '/v1/me/notifications', {
      token: await tokenOf(stage, 'member'),
    });
    // Counts from the number the API gave at the start, so the story does not depend on how many
    // alerts the demo data holds.
    const bell = (more: number) =>
      page.getByRole('button', { name: `Alerts, ${unreadCount + more} new`, exact: true });
    await bell(0).waitFor();
    await isLive(stage);
    const wheels = demoId('group riverside wheels');
    await (await creatorIn(stage, wheels)).say('Bring a pump');
    await page.goto(`${stage.web}/community/${at.communityId}`);
    const unread = row(page, /^Slow wheels/).getByText('1', { exact: true });
    await unread.waitFor();
    await isLive(stage);
    // The page is put out of sight while the group is read through the API, as if on another
    // phone. It has to notice on its return.
    await look(page, 'away');
    await callApi(stage.platform.url, 'post', '/v1/communities/{communityId}/groups/{groupId}/read', {
      token: await tokenOf(stage, 'member'),
      at: { communityId: at.communityId, groupId: wheels },
      body: {},
    });
    await look(page, 'back');
    await unread.waitFor({ state: 'detached' });

    await creatorSays(stage, 'And the knee?');
    await page.goto(stage.web);
    // The pump rang, too: few people are in that group.
    await bell(2).waitFor();
    await page.goto(`${stage.web}/community/${at.communityId}/dm`);
    await see(page, 'And the knee?');
    // The text shows before the alert is necessarily marked as read. Loading the start page too
    // early could still count it.
    await isSettled(stage);
    await page.goto(stage.web);
    // The direct message's alert is settled and the pump's is left, so the bell stands one above
    // the start.
    await bell(1).waitFor();
  },
};
