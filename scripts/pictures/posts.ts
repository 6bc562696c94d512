/*
 * Pictures posts in the groups of a community: their menus, the sheets behind menu rows, comments
 * and a post's own page. The small functions build on each other, with hold opening a menu, pick
 * choosing a row from it and openComments coming before a comment that fails. One route is worked
 * out by asking the API for a post that has enough comments.
 */
import type { Page } from 'playwright-core';

import type { GroupFeedPage } from '@/contract/groupMessage';
import { demoId } from '@/service/frame/ids';

import type { AskAs, Pictures } from '../lib/picture';

const community = demoId('community riverside');
const group = (key: string) => `/community/${community}/groups/${demoId(`group riverside ${key}`)}`;

/** Opens the menu of the post with these words. */
async function hold(page: Page, words: string) {
  // The same words can stand in more than one place, and last() takes the lowest match on the
  // page.
  await page.getByText(words).last().click({ button: 'right' });
  await page.waitForTimeout(400);
}

/**
 * Returns a function rather than acting at once, so the table can hold it and run it later with a
 * page.
 */
const menuOf = (words: string) => (page: Page) => hold(page, words);

/**
 * A row may be exposed as a button or as a menu item, so both roles are tried. The longer pause
 * afterwards is for the sheet that the row opens.
 */
const pick = (words: string, row: RegExp) => async (page: Page) => {
  await hold(page, words);
  await page
    .getByRole('button', { name: row })
    .or(page.getByRole('menuitem', { name: row }))
    .last()
    .click();
  await page.waitForTimeout(700);
};

async function openComments(page: Page) {
  // Matches a label that begins with 6 and a space, so '6 comments' fits and '16 comments' does
  // not. The count is part of the lookup: one more comment in the data and the button is no longer
  // found.
  await page.getByRole('button', { name: /^6 / }).last().click();
  await page.waitForTimeout(800);
}

/** The page of the channel's post with the most to say below it. */
async function thread({ api, token }: AskAs) {
  // The page path and the API path differ in one word, so /community/ is swapped for
  // /communities/, giving /v1/communities/…/groups/…/messages.
  const answer = await fetch(
    `${api}/v1${group('updates').replace('/community/', '/communities/')}/messages`,
    {
      headers: { authorization: `Bearer ${token}` },
    },
  );
  const { messages } = (await answer.json()) as GroupFeedPage;
  // Takes the first post in the order of the answer with over three comments: 3 is passed by, 4 is
  // enough.
  const post = messages.find(({ commentCount }) => commentCount > 3)!;
  return `${group('updates')}/post/${post.id}`;
}

/** A comment that does not get through, and what can be done with it. */
async function unsentComment(page: Page) {
  await openComments(page);
  // Set after the comments are open, because this address may also serve the reading of them. From
  // here on the sending fails as a broken connection would, and the note to click appears.
  await page.route(/\/comments$/, (route) => route.abort());
  await page.getByRole('textbox').last().fill('Ten more minutes of sleep would have been nice.');
  await page.keyboard.press('Enter');
  await page
    .getByText(/^(Not sent|नहीं गया|भेजा नहीं गया)/)
    .last()
    .click();
  await page.waitForTimeout(700);
}

const own = 'Same steps';
const theirs = 'Written down';
const crew = group('crew');

const promptly = `/community/${demoId('community promptly')}/groups/${demoId('group promptly updates')}`;

export const pictures: Pictures = {
  'post correct a review': {
    route: promptly,
    as: 'creator2',
    act: pick('Four note takers', /^(Edit|बदलें|एडिट)/),
  },
  'post correct a job': {
    route: `${group('board')}/post/${demoId('post job coach')}`,
    as: 'creator',
    act: pick('Running coach', /^(Edit|बदलें|एडिट)/),
  },
  'post menu of a member': { route: crew, as: 'member', act: menuOf(own) },
  'post menu of its creator': { route: crew, as: 'creator', act: menuOf(own) },
  'post menu of the creator': { route: crew, as: 'creator', act: menuOf(theirs) },
  'post report': { route: crew, as: 'member', act: pick('Jalebi: 1.2 kg', /^(Report|रिपोर्ट)/) },
  'post move': { route: crew, as: 'creator', act: pick(own, /^(Move|दूसरी)/) },
  'post phrase': { route: crew, as: 'creator', act: pick(own, /^(Hold posts|इन शब्दों)/) },
  'post restrict': { route: crew, as: 'creator', act: pick(theirs, /^(Stop them|इनका)/) },
  'post delete': { route: crew, as: 'creator', act: pick(theirs, /^(Delete|सबके)/) },
  'post seen': {
    route: crew,
    as: 'creator',
    // Looks for a count from 40 to 49, such as '41 ', which leaves room for the number to move a
    // little, then waits longer for the list behind it.
    act: async (page) => {
      await page.getByRole('button', { name: /^4\d / }).last().click();
      await page.waitForTimeout(1200);
    },
  },
  'post comments': { route: group('updates'), as: 'member', act: openComments },
  'post comment not sent': { route: group('updates'), as: 'member', act: unsentComment },
  'post thread': { route: thread, as: 'member' },
  'post gone': { route: `${crew}/post/none`, as: 'member' },
};
