/*
 * Drives browser journeys through the cards that posts become in a group chat: polls, giveaways,
 * announcements, jobs, short links and more. The journeys usually trim or edit the records that
 * the stage's platform holds in memory, then open the app as a member or the creator and compare
 * what the page shows with the calls that the stage recorded. Data changed before the app opens is
 * simply loaded; data changed afterwards tests what an open page does with news or with stale
 * knowledge. Journeys that cause failures on purpose end with onlyTroubles, which empties the
 * stage's list and fails on anything unexpected.
 */
import assert from 'node:assert/strict';

import type { Locator, Page } from 'playwright-core';

import { demoId } from '@/service/frame/ids';
import { giveawaysOf } from '@/service/giveaways/storedGiveaways';
import { personId } from '@/service/world/people';

import { button, see, showGroupsOf } from './frame/acts';
import { leaveSaved } from './frame/browserStore';
import { chatOf, creator, listens, restsInSight } from './frame/chatActs';
import type { Journeys, Stage } from './frame/Stage';

const riverside = demoId('community riverside');
const [stall, board] = [chatOf('stall'), chatOf('board')];
/**
 * So tall a window holds several cards at once, so that they can be checked without scrolling
 * between them.
 */
const tall = { width: 390, height: 2200 };

/**
 * A string has to match the whole name, while Playwright ignores exact for a pattern. Hidden
 * matches are dropped, but several visible ones may remain, so callers pick with nth or last where
 * a card can stand twice.
 */
const cardOf = (page: Page, name: string | RegExp) =>
  page.getByRole('link', { name, exact: true }).filter({ visible: true });
/**
 * The computed style comes as numbers, such as "rgb(200, 40, 30)", however the style sheet wrote
 * the colour. The quiz check below relies on that to compare the channels.
 */
const colourOf = (part: Locator) => part.evaluate((element) => getComputedStyle(element).backgroundColor);

/** Leaves only these posts in a group, so that all are in sight. */
function keepOnly(stage: Stage, chat: typeof stall, ...keys: string[]) {
  // This is the platform's own record, so replacing its messages changes what an app opened later
  // will load. Without keys no post matches and the chat is left empty.
  const group = chat.kept(stage);
  group.messages = group.messages.filter(({ id }) => keys.some((key) => demoId(`post ${key}`) === id));
  return group.messages;
}

/** The browser logs the failures that a journey brings about. */
const onlyTroubles = (stage: Stage, expected: RegExp) =>
  assert.deepEqual(
    stage.troubles.splice(0).filter((trouble) => !expected.test(trouble)),
    [],
  );

export const journeys: Journeys = {
  'card posts: two people vote, one of them without network at first': async (stage) => {
    keepOnly(stage, stall, 'poll tea', 'poll quiz');
    const staff = await stage.openApp({ as: 'creator', path: stall.path });
    // The creator's page has to hear this group before the member votes, because its card is
    // expected to change without a reload.
    await listens(stage, stall.id);
    const member = await stage.openApp({ as: 'member', path: stall.path });
    const [mine, theirs] = [cardOf(member, 'Tea or coffee?'), cardOf(staff, 'Tea or coffee?')];
    // The percentage check after this looks only once. Without waiting for the card to be drawn,
    // it could pass on a page that shows nothing yet.
    await restsInSight(button(mine, 'Tea'));
    assert.doesNotMatch(await mine.innerText(), /%/);
    await button(mine, 'Tea').click();
    // Nine votes with four for tea give 4/9 = 44% and 5/9 = 56%, so the poll stood at three to
    // five before this click.
    await button(mine, 'Tea (your vote), 44%').waitFor();
    await button(mine, 'Coffee, 56%').waitFor();
    await theirs.getByText(/^9 votes/).waitFor();

    // Only the creator's vote call fails, as if the network were gone. The member's page and the
    // creator's other calls go on as before.
    await staff.route(/\/poll\/vote$/, (call) => call.abort('internetdisconnected'));
    await button(theirs, 'Coffee, 56%').click();
    await see(staff, /connection|offline|internet|network/i);
    // The failed vote must be taken back. Had it stayed, the button would name it as the creator's
    // own vote and show 6/10 = 60%.
    await button(theirs, 'Coffee, 56%').waitFor();
    await staff.unrouteAll({ behavior: 'ignoreErrors' });
    await button(theirs, 'Coffee, 56%').click();
    // Ten is the nine from before plus one, so the aborted try was not counted, and both pages
    // have to agree on it.
    for (const card of [mine, theirs]) await card.getByText(/^10 votes/).waitFor();
    // The number of votes is itself a button, which opens the list of who voted.
    await button(theirs, /^10 votes/).click();
    await staff
      .getByRole('dialog')
      .getByRole('img', { name: /^Arjun/ })
      .first()
      .waitFor();

    // Once it is answered, its name says how that went.
    const quiz = cardOf(member, /^How long is a half marathon\?/);
    // The right answer must not be the first option. Reading the text waits for the button to
    // exist, so the quiz needs no wait of its own.
    assert.notEqual(await quiz.getByRole('button').first().innerText(), '21.1 km');
    await button(quiz, '20 km').click();
    await see(member, 'The right answer is 21.1 km');
    // The first div inside an option carries its colour. "rgb(200, 40, 30)" becomes [200, 40, 30],
    // and the check below uses just the first two, red and green.
    const fillOf = async (name: RegExp) =>
      (await colourOf(button(quiz, name).locator('div').first())).match(/\d+/g)!.map(Number);
    const [wrong, right] = [await fillOf(/^20 km/), await fillOf(/^21/)];
    // The wrong pick has to be more red than green and the right answer more green than red, which
    // leaves the exact shades free to change.
    assert.ok(wrong[0]! > wrong[1]! && right[1]! > right[0]!);
    // The call of the first answer has to be over before the record is emptied, or it could be
    // counted as a second vote.
    await stage.quiet();
    stage.forgetCalls();
    // The force option skips Playwright's checks, so the click is sent even if an answered option
    // no longer counts as clickable.
    await button(quiz, /^21/).click({ force: true });
    await see(member, 'You’ve answered');
    assert.equal(stage.calls('POST', /\/vote$/).length, 0);
    onlyTroubles(stage, /vote|DISCONNECTED/);
  },

  'card posts: a member enters a giveaway, is too late for one and asked a question by another': async (
    stage,
  ) => {
    keepOnly(stage, stall, 'giveaway cap', 'giveaway bottle', 'giveaway route', 'giveaway socks');
    const community = stage.platform.service.world.communities.find(({ id }) => id === riverside)!;
    // These are the stored giveaways themselves, not copies: the changes made to them below are
    // what the platform goes by.
    const giveaway = (key: string) =>
      giveawaysOf(community).find(({ id }) => id === demoId(`giveaway riverside ${key}`))!;
    // Between its end and its draw.
    const endsAt = new Date().toISOString();
    // The end has passed by the time the page loads, yet the status is still open and nobody has
    // won. The card has to go by the time to show "Ended".
    Object.assign(giveaway('socks'), { status: 'open', drawnAt: null, winnerIds: [], endsAt });
    const page = await stage.openApp({ as: 'member', path: stall.path, viewport: tall });
    assert.ok(await button(cardOf(page, 'Socks for a year'), 'Ended').isDisabled());
    const late = cardOf(page, 'A bottle for the summer');
    await restsInSight(button(late, 'Enter'));
    const bottle = giveaway('bottle');
    // The page has already loaded the old end and still offers the button, while for the platform
    // the giveaway ended two minutes ago. That is why this comes after the wait for "Enter".
    bottle.endsAt = new Date(Date.now() - 120_000).toISOString();
    await button(late, 'Enter').click();
    await late.getByText('This giveaway has ended').waitFor();
    // The refusal may be told once on the whole page, so not in the card and again in a notice.
    assert.equal(await page.getByText('This giveaway has ended').count(), 1);
    assert.ok(await button(late, 'Enter').isEnabled());

    stage.forgetCalls();
    const cap = cardOf(page, 'Win a club cap');
    await restsInSight(button(cap, 'Enter'));
    // Holding the request back keeps the first entry under way while the second click of the
    // double click lands. Otherwise the first could be finished before the second is tested.
    await page.route(/\/enter$/, async (call) => {
      await stage.quiet();
      await call.continue();
    });
    // The notice leaves after four seconds: while the clock stands, it stays.
    await page.clock.install();
    // The page's clock jumps one minute ahead and stops there. Timers no longer fire, so the
    // notice cannot leave before its button is pressed.
    await page.clock.pauseAt(Date.now() + 60_000);
    await button(cap, 'Enter').dblclick();
    await see(page, 'You’re in with 1 entry');
    await button(page, 'Invite friends').click();
    await page.clock.resume();
    await page.getByRole('dialog').waitFor();
    // Two clicks made one entry. It was sent before the invitation was opened, hence shared is
    // false.
    assert.deepEqual(
      stage.calls('POST', /\/enter$/).map(({ body }) => body),
      [{ shared: false }],
    );
    await page.keyboard.press('Escape');
    // An open dialog would lie over the next card and catch its click, so it has to be gone first.
    await page.getByRole('dialog').waitFor({ state: 'detached' });

    await button(cardOf(page, 'Name our new route'), 'Answer to enter').click();
    await page.waitForURL(new RegExp(`/growth/giveaways/${demoId('giveaway riverside route')}$`));
    // Still the one entry for the cap: a giveaway with a question leads to its page and enters
    // nobody by the click alone.
    assert.equal(stage.calls('POST', /\/enter$/).length, 1);
    onlyTroubles(stage, /409/);
  },

  'card posts: only the team announces winners, and a broken payload is plain words': async (stage) => {
    // With no keys the chat starts empty, so the counts at the end concern only the three posts
    // made here.
    keepOnly(stage, stall);
    const { say } = await creator(stage, stall.id);
    const payload = { giveawayId: demoId('giveaway riverside bibs') };
    await say('Bibs — winners: Nobody. Drawn fairly by the app', { payload });
    // The number 7 stands where an id belongs. This post has to appear with its own words rather
    // than break the chat.
    await say('Bibs — winners: Kabir. Drawn fairly by the app', { payload: { giveawayId: 7 } });
    await say('Bibs — winners: Dev. Drawn fairly by the app', { payload });
    // The last message is the one just said, so this must follow directly. With another author,
    // the same payload that makes a card for the creator has to stay plain text.
    stall.kept(stage).messages.at(-1)!.authorId = personId('dev');
    const page = await stage.openApp({ as: 'member', path: stall.path, viewport: tall });
    await see(page, 'Three bibs for the City Half · 53 entered');
    await see(page, /winners: Kabir/);
    await see(page, /winners: Dev/);
    // The creator's words are gone because the card took their place. These counts do not wait, so
    // they come after the texts above have proved that the chat is drawn.
    assert.equal(await page.getByText(/winners: Nobody/).count(), 0);
    assert.equal(await page.getByText('Three bibs for the City Half · 53 entered').count(), 1);
  },

  'card posts: jobs close at their deadline, and live when the team closes them': async (stage) => {
    keepOnly(stage, board, 'job coach', 'job marshal');
    // The role is an empty object, so nothing in it can fill a card. The post has to be shown by
    // its words, beside jobs that are complete.
    await (
      await creator(stage, board.id)
    ).say('Half a job', { kind: 'job_alert', payload: { jobAlert: { role: {} } } });
    const page = await stage.openApp({ as: 'member', path: board.path, viewport: tall });
    await see(page, 'Half a job');
    assert.ok(await button(cardOf(page, 'Race day marshal'), 'Closed').isDisabled());
    await cardOf(page, 'Running coach')
      .getByText(/^Apply by /)
      .waitFor();
    const apply = button(cardOf(page, 'Running coach'), 'Apply');
    // The wait for the new window starts before the click. Begun afterwards, it could miss a
    // window that opens at once.
    const [employer] = await Promise.all([page.waitForEvent('popup'), apply.click()]);
    await employer.close();
    // Should the job be false, the platform knows whom to warn.
    await stage.quiet();
    assert.equal(stage.calls('POST', /\/alerts\/[^/]+\/go$/).length, 1);
    // The member's page stays open and is to show "Closed" without a reload, so it must be hearing
    // the group before the creator acts.
    await listens(stage, board.id);
    const staff = await stage.openApp({ as: 'creator', path: board.path, viewport: tall });
    await restsInSight(cardOf(staff, 'Running coach'));
    await cardOf(staff, 'Running coach').click({ button: 'right' });
    await button(staff, /^Close now/).click();
    // Two buttons can bear this name now, the one in the menu and the one that confirms. The later
    // one in the document is the confirmation.
    await button(staff, 'Close now').last().click();
    await button(cardOf(page, 'Running coach'), 'Closed').waitFor();
  },

  'card posts: short links are asked for once, and stay when the platform fails': async (stage) => {
    const group = board.kept(stage);
    group.messages = group.messages.slice(-3);
    await (await creator(stage, board.id)).say('Lost https://zelmora.app/s/Nothing');
    const page = await stage.openApp({ as: 'member', path: board.path, viewport: tall });
    const cards = cardOf(page, 'Paid question');
    // Counting starts at zero, so this waits for the second card with that name: two posts lead to
    // the same target.
    await cards.nth(1).waitFor();
    await cardOf(page, 'zelmora.app/s/Nothing').waitFor();
    await cardOf(page, 'zelmora.app/s/Again1').waitFor();
    await stage.quiet();
    const asked = (code: string) => stage.calls('GET', `/v1/public/share-links/${code}`).length;
    // Two cards share the first code and cause one request between them, while the code that leads
    // nowhere is asked for a second time.
    assert.deepEqual([asked('AskMe1'), asked('Nothing')], [1, 2]);
    assert.equal(stage.calls('GET', /\/dm$/).length, 0);

    // The answer has to be in the browser's store before the rule below makes the platform fail,
    // since after the reload it is the only source for the card.
    await leaveSaved(page, '"share-link","AskMe1"');
    stage.rule({ method: 'GET', path: '/v1/public/share-links/AskMe1', status: 500 });
    await page.reload();
    await cards.nth(1).waitFor();
    await restsInSight(cards.last());
    await button(cards.last(), 'Ask').click();
    await page.waitForURL(new RegExp(`/community/${riverside}/dm$`));
    onlyTroubles(stage, /share-links/);
  },

  'card posts: notes, tests and plans become cards, and rows make room as they grow': async (stage) => {
    const openGroup = (handle: string, key: string) => {
      const path = `/community/${demoId(`community ${handle}`)}/groups/${demoId(`group ${handle} ${key}`)}`;
      return stage.openApp({ as: 'member', path, viewport: { width: 390, height: 3000 } });
    };
    keepOnly(stage, stall, 'giveaway bibs', 'giveaway route', 'giveaway cap');
    // He shares a winner's name, not the prize.
    const { members } = stage.platform.service.world.communities.find(({ id }) => id === riverside)!;
    const memberOf = (who: 'arjun' | 'dev') => members.find((each) => each.personId === personId(who))!;
    // The member now bears the alias of a winner. If the app compared names instead of ids, it
    // would congratulate the wrong person, which the count of "You won!" rules out.
    memberOf('arjun').alias = memberOf('dev').alias;
    const plans = board.kept(stage);
    // Filtering comes before cutting, so three posts whose payload names a type remain, whatever
    // else was posted between them.
    plans.messages = plans.messages.filter(({ payload }) => payload?.type).slice(-3);
    const notes = await openGroup('ledger', 'morning');
    const tests = await openGroup('chalk', 'daily');
    const chat = await openGroup('riverside', 'stall');
    const channel = await openGroup('riverside', 'board');
    await cardOf(notes, 'Bank Nifty').getByText('Target hit').waitFor();
    await button(cardOf(tests, 'Fractions and decimals'), 'See result').waitFor();
    await button(tests, 'Answer now').waitFor();
    await cardOf(channel, 'Poha after the long run').getByText('2 cups poha').waitFor();
    await cardOf(channel, 'Three forts in three mornings').getByText('Harihar').first().waitFor();
    await restsInSight(button(cardOf(chat, 'Three bibs for the City Half'), 'See the giveaway'));
    // This line shows that the result has been drawn, so the count after it can look just once for
    // words that must be absent.
    await see(chat, /You had \d/);
    assert.equal(await chat.getByText('You won!').count(), 0);
    await restsInSight(button(chat, 'Answer to enter'));
  },

  'card posts: beside the list, a pick is that of its own community': async (stage) => {
    const page = await stage.openApp({
      as: 'member',
      path: stall.path,
      viewport: { width: 1280, height: 1100 },
    });
    await listens(stage, stall.id);
    await page.goto(new URL('/messages', page.url()).href);
    await showGroupsOf(page, 'Ledger');
    await page.getByRole('button', { name: /^Money questions/ }).click();
    const card = cardOf(page, 'A ruled account book');
    await card.getByText('Vikram’s pick').waitFor();
    // The chat opened beside the list and the address did not change. The card therefore cannot
    // learn its community from the address, and the call checked next has to name the right one.
    assert.equal(new URL(page.url()).pathname, '/messages');
    assert.ok(stage.calls('GET', `/v1/communities/${demoId('community ledger')}/market/picks`).length);
    await card.scrollIntoViewIfNeeded();
    await restsInSight(card);
    await card.click({ button: 'right' });
    await page.getByRole('menuitem', { name: /^Report/ }).waitFor();
    // The pattern wants the status before the path: a 403 or 404 for an offer is let through, the
    // same status for another path is not.
    onlyTroubles(stage, /40[34].*\/offers\//);
  },
};
