/*
 * Acts on posts and comments in group chats, often with two people's pages open, to check that
 * what one does reaches the other without a reload. Most journeys bring a post into sight, open
 * its menu with hold, choose with pick, and then wait on the page that should change. See and
 * waitFor wait for an outcome, while count looks once, so a count that must catch a second copy
 * comes after a wait or a quiet spell. Where a screen would add nothing, comments and decisions
 * are made through the API.
 */
import assert from 'node:assert/strict';

import type { Page } from 'playwright-core';

import type { MemberAction } from '@/contract/members';
import type { ReportGroup } from '@/contract/moderation';
import { callerAs } from '@/scripts/lib/callerAs';
import { demoId } from '@/service/frame/ids';

import { button, field, see, showGroupsOf, signIn, signOut } from './frame/acts';
import { readToTheEnd, restsInSight } from './frame/chatActs';
import type { Journeys } from './frame/Stage';

const community = demoId('community riverside');
const pathOf = (key: string) => `/community/${community}/groups/${demoId(`group riverside ${key}`)}`;
const [crew, updates] = [pathOf('crew'), pathOf('updates')];
/**
 * Turns the page's address into that of the API: /community/A/groups/B becomes
 * /v1/communities/A/groups/B/messages.
 */
const messages = (group: string) => `/v1${group.replace('/community/', '/communities/')}/messages`;

/**
 * Hidden copies, as in a page kept beneath the current one, do not count. Waiting for "detached"
 * on this therefore means that none is left in sight.
 */
const visible = (page: Page, words: string | RegExp) => page.getByText(words).filter({ visible: true });
/**
 * A right click opens the menu of a message. The last match is taken, as the same words may also
 * stand further up.
 */
const hold = (page: Page, words: string) => visible(page, words).last().click({ button: 'right' });
/**
 * Matches the start of a name, so "Hide all of" works whatever name follows, and "Delete" also
 * finds "Delete for everyone". The last match lies in the layer opened latest, such as a question
 * on top of a menu.
 */
const pick = (page: Page, action: string) =>
  page
    .getByRole('button', { name: new RegExp(`^${action}`) })
    .last()
    .click();

/** The actions of an open menu, by the first line of each. */
async function rows(page: Page) {
  const menu = page.getByRole('dialog').last();
  // Each comment beneath has a "Reply" as well: only the menu can copy.
  await menu.getByRole('button', { name: 'Copy', exact: true }).waitFor();
  const names = await menu.getByRole('button').allInnerTexts();
  // A button may explain itself on a second line, which is cut off here. Buttons without words,
  // such as icons, are dropped.
  return names.map((name) => name.split('\n')[0]!.trim()).filter(Boolean);
}

/**
 * Counts on the six comments that the post starts with, so it has to run before a journey adds or
 * deletes one.
 */
async function openComments(page: Page) {
  await see(page, '86 of us this morning');
  await page
    .getByRole('button', { name: /^6 comments/ })
    .last()
    .click();
  await see(page, 'First time I was awake');
}

const commentField = (page: Page) => page.getByRole('textbox', { name: 'Add a comment' });
async function say(page: Page, words: string) {
  await commentField(page).fill(words);
  await page.getByRole('button', { name: 'Send comment' }).click();
}

export const journeys: Journeys = {
  'a link among comments opens its page, and Back leads to the comments again': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: updates });
    await openComments(page);
    await say(page, 'For salary slips: http://web.zelmora.test/ledger');
    // Left unsent, to show that the way to the linked page and back keeps a half-written comment.
    await commentField(page).fill('See you there');
    await visible(page, 'web.zelmora.test/ledger').last().click();
    await page.waitForURL(/\/discover\/ledger/);
    await see(page, 'Savings and shares');
    // The comments lie in a dialog, which must not cover the page that the link opened.
    assert.equal(await page.getByRole('dialog').filter({ visible: true }).count(), 0);
    await page.goBack();
    await see(page, 'First time I was awake');
    assert.equal(await commentField(page).inputValue(), 'See you there');

    // Whoever signs in next finds none of it.
    await visible(page, 'web.zelmora.test/ledger').last().click();
    await page.waitForURL(/\/discover\/ledger/);
    await page.setViewportSize({ width: 1280, height: 800 });
    await signOut(page);
    await signIn(page, 'moderator');
    await see(page, 'You moderate');
    await stage.quiet();
    // The comments were kept for the way back, and they must go with the account that was reading
    // them.
    assert.equal(await visible(page, 'First time I was awake').count(), 0);
  },

  'comments reach others once, and one that failed can be sent again': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: updates });
    const other = await stage.openApp({ as: 'creator', path: updates });
    await openComments(page);
    await openComments(other);

    const path = new RegExp(`${messages(updates)}/[^/]+/comments$`);
    await say(page, 'What a morning');
    await see(other, 'What a morning');
    // A wait for words ends at the first copy. The quiet spell gives a second one, from the answer
    // or from the live update, time to appear.
    await stage.quiet();
    assert.equal(await visible(page, 'What a morning').count(), 1);

    // The star stands for the id of the post. One attempt fails, so "Send again" gets through.
    stage.rule({ method: 'POST', path: `${messages(updates)}/*/comments`, status: 500, times: 1 });
    await say(page, 'Once more');
    await visible(page, 'Not sent').click();
    await pick(page, 'Send again');
    await see(other, 'Once more');
    await stage.quiet();
    assert.equal(await visible(page, 'Once more').count(), 1);
    // "What a morning" makes one call, and "Once more" makes two: the one that failed and the one
    // sent again.
    assert.equal(stage.calls('POST', path).length, 3);
    stage.troubles.splice(0);

    // An answer to a reply stands with it, also when it is read anew.
    await hold(page, 'Then I am looking at tickets');
    await pick(page, 'Reply');
    await say(page, 'Take the night train');
    await see(other, 'Take the night train');
    await page.reload();
    await see(page, '86 of us this morning');
    // Six at the start and three added here. The failed attempt must not count, or this would read
    // 10.
    await page
      .getByRole('button', { name: /^9 comments/ })
      .last()
      .click();
    await see(page, 'Take the night train');
  },

  'an alert leads to its comment also under hundreds of later ones': async (stage) => {
    const ask = await callerAs(stage.platform.url, 'creator');
    const tell = await callerAs(stage.platform.url, 'member');
    const text = (body: string) => ({ kind: 'text', body, attachments: [], silent: true });
    const post = (await ask(`POST ${messages(updates)}`, text('Ask me anything'))) as { id: string };
    const comments = `${messages(updates)}/${post.id}/comments`;
    // Its id goes into the address below, as an alert would carry it. The 230 later comments bury
    // it.
    const first = (await tell(`POST ${comments}`, text('Which shoes for a flat foot?'))) as { id: string };
    // Sent one after the other, so that the numbers follow the order in which they arrived.
    for (let n = 1; n <= 230; n++) await tell(`POST ${comments}`, text(`Question ${n}`));
    const page = await stage.openApp({
      as: 'member',
      path: `${updates}/post/${post.id}?comment=${first.id}`,
    });
    await see(page, 'Which shoes for a flat foot?');

    const other = await stage.openApp({ as: 'creator', path: `${updates}/post/${post.id}` });
    await see(other, 'Question 230');
    // The pattern has both anchors, so no other text that contains these words can match. The 231
    // comments come in three portions from the newest back: the first lacks Question 32, the
    // second brings it, and the third reaches the very first comment.
    assert.equal(await visible(other, /^Question 32$/).count(), 0);
    await button(other, 'Show earlier comments').click();
    await see(other, /^Question 32$/);
    await button(other, 'Show earlier comments').click();
    await see(other, 'Which shoes for a flat foot?');
    // With nothing earlier left, the button has to go.
    await button(other, 'Show earlier comments').waitFor({ state: 'detached' });
  },

  'the back button of a browser closes the comments, then leaves the chat': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: '/messages' });
    await showGroupsOf(page, 'Riverside Runners');
    await page.getByRole('button', { name: /^Riverbank updates/ }).click();
    await openComments(page);
    // The page stays, so there is no other to wait for.
    await page.goBack({ timeout: 1000 }).catch(() => undefined);
    // One step back closes the comments and leaves the chat open. The next one leads to the list.
    await visible(page, 'First time I was awake').first().waitFor({ state: 'detached' });
    await see(page, '86 of us this morning');
    await page.goBack();
    await page.waitForURL('**/messages');
  },

  'a comment is changed, loved and deleted': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: updates });
    const other = await stage.openApp({ as: 'creator', path: updates });
    await openComments(page);
    await openComments(other);
    await hold(page, 'First time I was awake');
    // Edit and Delete are there because the comment is the member's own. The comparison covers the
    // order as well.
    assert.deepEqual(await rows(page), ['Reply', 'Copy', 'Quote', 'Edit', 'Delete']);
    await pick(page, 'Edit');
    await page.getByRole('textbox', { name: 'Edit' }).fill('Second time I was awake');
    // Closing with changed text asks first. "Keep editing" must bring the changed text back, since
    // that is what gets saved.
    await page.getByRole('button', { name: 'Close' }).last().click();
    await see(page, 'Leave without saving?');
    await page.getByRole('button', { name: 'Keep editing' }).click();
    await page.getByRole('button', { name: 'Save', exact: true }).click();
    await see(other, 'Second time I was awake');

    // The count is part of the button's name, so the change from 17 to 18 on the author's page
    // shows that the love arrived there.
    await other
      .getByRole('button', { name: /^Love this, 17/ })
      .last()
      .click();
    await page
      .getByRole('button', { name: /^Love this, 18/ })
      .last()
      .waitFor();

    await hold(page, 'Second time I was awake');
    await pick(page, 'Delete');
    await see(page, 'Delete this comment?');
    // The same words again, this time in the question that has opened over the menu.
    await pick(page, 'Delete');
    await visible(other, 'Second time I was awake').first().waitFor({ state: 'detached' });
  },

  'the menu of a post offers what each person may do': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: crew });
    await readToTheEnd(page, 'Same steps');
    await hold(page, 'Same steps');
    assert.deepEqual(await rows(page), ['Reply', 'Copy', 'Save', 'Share', 'Report']);

    const staff = await stage.openApp({ as: 'manager', path: crew });
    // Staff see the member's actions in the same order, followed by their own.
    await readToTheEnd(staff, 'Same steps');
    await hold(staff, 'I was there! On time!');
    assert.deepEqual(
      await rows(staff),
      'Reply, Copy, Save, Share, Report, Pin, Move, Archive, Delete for everyone'.split(', '),
    );
  },

  'a reported post hides until the report is taken back': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: crew });
    await readToTheEnd(page, 'Same steps');
    await hold(page, 'Same steps');
    await pick(page, 'Report');
    await pick(page, 'Spam');
    await see(page, 'You reported this');
    // Waiting for "You reported this" comes first: the note takes the place of the post, so the
    // words are gone by the time they are counted.
    assert.equal(await visible(page, 'Same steps').count(), 0);
    await page.getByRole('button', { name: 'Undo' }).last().click();
    await readToTheEnd(page, 'Same steps');
    // The undo has to tell the service as well, and exactly once, rather than just show the post
    // again.
    assert.equal(stage.calls('POST', /reports\/.+\/withdraw/).length, 1);
  },

  'whoever reported a post reads that the team left it up': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: crew });
    await readToTheEnd(page, 'Same steps');
    await hold(page, 'Same steps');
    await pick(page, 'Report');
    await pick(page, 'Hurtful or private');
    await see(page, 'Others see it unless the team takes it down');
    const moderator = await callerAs(stage.platform.url, 'moderator');
    const reports: ReportGroup[] = await moderator(`GET /v1/communities/${community}/reports`);
    // Finds the report by the words of its post. Its kind and id are what the decision below has
    // to name.
    const { targetKind, targetId } = reports.find(({ message }) => message?.body?.startsWith('Same steps'))!;
    await moderator(`POST /v1/communities/${community}/moderation/reports/handled`, {
      targetKind,
      targetId,
      action: 'kept',
    });
    // The decision was made through the API, and the reporter reads it after loading the chat
    // anew.
    await page.reload();
    await see(page, 'The team left it up');
  },

  'a member stops seeing a post, and then all of one person': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: crew });
    await readToTheEnd(page, 'Same steps');
    await hold(page, 'Written down, with');
    await pick(page, 'Report');
    // Hides this one post. The count at the end finds a single call for hiding a person, so this
    // choice does not make one.
    await pick(page, 'Hide it for me');
    await visible(page, 'Written down, with').first().waitFor({ state: 'detached' });
    await hold(page, 'Jalebi: 1.2 kg');
    await pick(page, 'Report');
    await pick(page, 'Hide all of');
    await pick(page, 'Hide their posts');
    await visible(page, 'Jalebi: 1.2 kg').first().waitFor({ state: 'detached' });
    assert.equal(stage.calls('POST', /members\/[^/]+\/hide$/).length, 1);
  },

  'what staff do to a post, everyone sees at once': async (stage) => {
    const staff = await stage.openApp({ as: 'creator', path: crew });
    const page = await stage.openApp({ as: 'member', path: crew });
    await see(staff, 'Written down');
    await see(page, 'Written down');
    // This post is pinned first and deleted last, so the steps in between use others. The member's
    // page is never reloaded, and has to follow each change by itself.
    await hold(staff, 'Written down');
    await pick(staff, 'Pin');
    // Another post is pinned already, which makes this one of two.
    await see(page, 'Pinned · 1 of 2');

    await hold(staff, 'Jalebi: 1.2 kg');
    await pick(staff, 'Move');
    await staff.getByRole('radio', { name: /Slow wheels/ }).click();
    await staff.getByRole('button', { name: 'Move', exact: true }).last().click();
    await see(staff, 'Moved to Slow wheels');
    await visible(page, 'Jalebi: 1.2 kg').first().waitFor({ state: 'detached' });

    await hold(staff, 'Same steps');
    await pick(staff, 'Archive');
    await visible(page, 'Same steps').first().waitFor({ state: 'detached' });

    await hold(staff, 'Written down');
    await pick(staff, 'Delete for everyone');
    await pick(staff, 'Delete post');
    await visible(page, 'Written down').first().waitFor({ state: 'detached' });
  },

  'a restricted member cannot write, and a banned one is out': async (stage) => {
    const staff = await stage.openApp({ as: 'creator', path: crew });
    const page = await stage.openApp({ as: 'member', path: crew });
    await readToTheEnd(page, 'Same steps');
    await page.getByRole('textbox', { name: 'Message' }).fill('Hello from Arjun');
    await page.getByRole('button', { name: 'Send', exact: true }).click();
    // The chat may have opened further up, at what was unread.
    const newest = staff.getByRole('button', { name: /newest message, 1 new/ });
    // Either the button or the message itself may come up. The first is taken because a wait on a
    // locator that matches two elements fails.
    await newest.or(visible(staff, 'Hello from Arjun')).first().waitFor();
    if (await newest.isVisible()) await newest.click();
    await see(staff, 'Hello from Arjun');

    await hold(staff, 'Hello from Arjun');
    await pick(staff, 'Stop them posting');
    // On a phone that lies on its side, too, it says whom they stop, and can be given up.
    await staff.setViewportSize({ width: 844, height: 390 });
    await restsInSight(staff.getByRole('heading', { name: /^Stop Arjun/ }));
    await restsInSight(staff.getByRole('button', { name: 'Cancel', exact: true }));
    await staff.setViewportSize({ width: 390, height: 844 });
    await pick(staff, 'Stop posting');
    // The restriction reaches the member's open page without a reload.
    await see(page, /You can post again/);
    // "Reply" leads to where it says why, not to a field that refuses the words.
    await hold(page, 'Same steps');
    await pick(page, 'Reply');
    await page
      .getByRole('dialog')
      .getByText(/You can post again/)
      .waitFor();
    // Counted after the reason has appeared, when a field would have been there too.
    assert.equal(await commentField(page).count(), 0);
    await page.keyboard.press('Escape');

    await hold(staff, 'Hello from Arjun');
    await pick(staff, 'Ban them');
    // In a busy chat another one may have come up under the thumb.
    await see(staff, /^Arjun.* leaves this community/);
    // The button is sought inside the question, because the menu had one of the same name.
    await staff.getByRole('alertdialog').getByRole('button', { name: 'Ban them' }).click();
    await see(staff, /was banned/);
    // Stopping somebody may also be a PATCH on the member, so the latest call is taken. It has to
    // carry the id of the message that led to the ban.
    const [ban] = stage.calls('PATCH', /\/members\//).slice(-1);
    assert.ok((ban!.body as MemberAction).messageId);
    await see(page, 'You were removed from this community.');
    await page.getByRole('button', { name: 'Back', exact: true }).click();
    await see(page, 'Ledger');
    await visible(page, 'Morning crew').first().waitFor({ state: 'detached' });
    stage.troubles.splice(0);
  },

  'a review and a job are corrected on their cards': async (stage) => {
    // This card stands in another community than the rest, so pathOf does not serve here.
    const reviews = `/community/${demoId('community promptly')}/groups/${demoId('group promptly updates')}`;
    const page = await stage.openApp({ as: 'creator2', path: reviews });
    await readToTheEnd(page, 'Four note takers');
    await hold(page, 'Four note takers');
    await pick(page, 'Edit');
    await field(page, 'Review title').fill('Five note takers, one noisy meeting');
    await button(page, 'Add another').click();
    // The added row comes at the end, hence the last field of that name.
    await field(page, 'Name').last().fill('Kalam');
    await button(page, 'Save').click();
    await see(page, 'Five note takers, one noisy meeting');
    await see(page, 'Kalam');
    // The old title must be gone, as the card is changed in place and not posted a second time.
    assert.equal(await visible(page, 'Four note takers').count(), 0);

    // Opens the job on a page of its own rather than in the chat, so editing is tried from there
    // too.
    const job = `${pathOf('board')}/post/${demoId('post job coach')}`;
    const staff = await stage.openApp({ as: 'creator', path: job });
    await see(staff, 'Running coach');
    await hold(staff, 'Running coach');
    await pick(staff, 'Edit');
    await field(staff, 'Pay').fill('₹45,000 a month');
    await button(staff, 'Save').click();
    await see(staff, /45,000/);
  },
};
