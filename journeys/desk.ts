/*
 * Takes the moderation desk of one community through its work, with a moderator on one page and,
 * where it matters, the writer or a second moderator on another. What the pages say is compared
 * with the decisions and rules the service has stored. A rule with `times: 1` refuses one call,
 * the journey empties the stage's troubles, and the same press is then expected to work. Order
 * counts: a page that should notice a change has to be open before the change is made.
 */
import assert from 'node:assert/strict';

import { callerAs } from '@/scripts/lib/callerAs';
import { ruleSetOf } from '@/service/chat/phrases';
import { decisionsOf } from '@/service/desk/decisions';
import { demoId } from '@/service/frame/ids';
import { communityBy } from '@/service/world/access';
import { personId } from '@/service/world/people';

import { button, field, hear, press, pressText, see } from './frame/acts';
import { chatOf, listens, message, messageField } from './frame/chatActs';
import type { Journeys } from './frame/Stage';

/**
 * Without a tab in the address the desk opens on the held posts; journeys about reports and
 * requests add `?tab=`.
 */
const queue = `/community/${demoId('community riverside')}/moderation-queue`;
const LOTTERY = 'My cousin says there is a lottery app';

export const journeys: Journeys = {
  'the desk: a held post goes out once, and posts like one are told apart': async (stage) => {
    const crew = chatOf('crew');
    const member = await stage.openApp({ as: 'member', path: crew.path });
    await messageField(member).waitFor();
    // The member's chat has to be listening before the approval, because the post is later
    // expected there without a reload.
    await listens(stage, crew.id);
    assert.equal(await member.getByText(LOTTERY).count(), 0);

    const page = await stage.openApp({ as: 'moderator', path: queue });
    const cards = page.getByRole('article').filter({ visible: true });
    const approve = button(message(page, LOTTERY), /^Approve, /);
    await approve.waitFor();
    // Counted while the lottery post still waits; the later bounds are all reckoned from this
    // number.
    const before = await cards.count();
    /** No more than this many wait. */
    const wait = (most: number) => cards.nth(most).waitFor({ state: 'detached' });
    stage.rule({
      method: 'POST',
      path: '*/review',
      status: 500,
      body: { code: 'internal', message: 'Not now' },
      times: 1,
    });
    // This press meets the refusal. The card has to stay, as the same button is pressed again
    // below.
    await approve.click();
    await see(page, /Not now|Something went wrong/);
    stage.troubles.splice(0);
    await approve.click();
    await see(page, 'The post is up');
    await wait(before - 1);
    await hear(member, LOTTERY);
    // Approve was pressed twice, yet the post may stand in the chat only once.
    assert.equal(await member.getByRole('article').filter({ hasText: LOTTERY }).count(), 1);

    const phone = message(page, 'My uncle rents bicycles');
    await button(phone, 'More').click();
    await press(page, '1 like this');
    await wait(2);
    // The wait above sets only an upper bound, so the count makes sure that both the post and the
    // one like it are shown.
    assert.equal(await cards.count(), 2);
    await button(phone, /^Remove, /).click();
    await press(page, 'Only this one');
    await see(page, 'The post was removed');
    // One approval and one removal leave `before - 2` cards. With 5 at the start, the card at
    // index 2 must be there and the one at index 3 gone, which makes exactly 3. Checking only the
    // upper bound would also accept that the similar post was removed along with this one.
    await cards.nth(before - 3).waitFor();
    await wait(before - 2);
  },

  'the desk: a warning goes out once, an appeal is taken back, and rules of a group stay': async (stage) => {
    const { world } = stage.platform.service;
    const riverside = communityBy(world, demoId('community riverside'));
    const page = await stage.openApp({ as: 'moderator', path: `${queue}?tab=reports` });
    const post = message(page, 'Selling my old watch');
    // Spread into two separate rules, so the warning and the saving of the rules are each refused
    // once.
    const broken = { status: 500, body: { code: 'internal', message: 'Not now' }, times: 1 };
    stage.rule({ method: 'POST', path: '*/reports/handled', ...broken });
    await button(post, /^Warn, /).click();
    await press(page, 'Send warning');
    await see(page, /Not now|Something went wrong/);
    stage.troubles.splice(0);
    // Goes to the other tab and ends on the reports again, where the post must still be open to a
    // warning.
    for (const lane of [/^Appeals/, /^Reports/]) await page.getByRole('tab', { name: lane }).click();
    await button(post, /^Warn, /).click();
    await press(page, 'Send warning');
    await see(page, 'Its writer was warned. The post is still up.');
    await post.waitFor({ state: 'detached' });
    const ofDev = decisionsOf(riverside).filter(({ personId: who }) => who === personId('dev'));
    // The refused try must leave no decision behind, so one warning is stored for two presses.
    assert.equal(ofDev.filter(({ action }) => action === 'warn').length, 1);

    // The way to the appeals may be a button or a tab. `first` is needed because a click on a
    // locator that matches both would throw.
    await button(page, /^Appeals/)
      .or(page.getByRole('tab', { name: /^Appeals/ }))
      .first()
      .click();
    await see(page, /^1 hour left/);
    await button(message(page, 'She was far away'), /^Take back, /).click();
    await press(page, 'Take back the warning');
    await see(page, 'The decision was taken back');
    // Taking back does not delete the decision: it is still found by its reason, and is marked as
    // overturned.
    assert.equal(decisionsOf(riverside).find(({ reason }) => reason?.includes('shout'))?.overturned, true);

    const set = ruleSetOf(riverside);
    // A copy of the first rule, bound to one group. It has an id of its own, so it can be told
    // from the rule it was copied from.
    const own = { ...set.rules[0]!, id: 'own', groupId: chatOf('crew').id, enabled: true };
    // Written into the set itself and before the rules are opened, so the page loads the group's
    // rule with the others. The same object is read again after the save.
    Object.assign(set, { usingDefaults: false, rules: [...set.rules, own] });
    await button(page, 'Open the rules').click();
    await field(page, 'Watched phrases').fill('lottery, betting');
    stage.rule({ method: 'PUT', path: '*/moderation/rules', ...broken });
    await press(page, 'Save rules');
    await see(page, /Not now|Something went wrong/);
    stage.troubles.splice(0);
    // A refused save must not cost the moderator what was typed.
    assert.equal(await field(page, 'Watched phrases').inputValue(), 'lottery, betting');
    await press(page, 'Save rules');
    await button(page, 'Saved').waitFor();
    await stage.until(() => set.rules.some(({ config }) => config.phrases?.includes('betting')));
    // Saving the phrases of the community must neither drop the group's own rule nor store it
    // twice.
    assert.equal(set.rules.filter(({ groupId }) => groupId === chatOf('crew').id).length, 1);
  },

  'the desk: a threat outlives its edit, and whoever is slower reads what was decided': async (stage) => {
    const { api } = chatOf('crew');
    const writer = await callerAs(stage.platform.url, 'member');
    const attachments: never[] = [];
    const { id } = await writer(`POST ${api}/messages`, {
      kind: 'text',
      body: 'I know your street',
      attachments,
    });
    const reader = await callerAs(stage.platform.url, 'creator');
    await reader('POST /v1/reports', { targetKind: 'message', targetId: id, category: 'hurtful' });
    const reports = `${queue}?tab=reports`;
    // Opened before the edit and before the other moderator decides, so this page goes on offering
    // a choice that is already out of date.
    const slow = await stage.openApp({ as: 'creator', path: reports });
    const threat = message(slow, 'I know your street');
    await threat.waitFor();
    await writer(`PATCH ${api}/messages/${id}`, { body: 'Have a nice day' });

    const quick = await stage.openApp({ as: 'moderator', path: reports });
    // The desk shows both texts: the card is still found by the reported words, and the new ones
    // stand beside them.
    await see(quick, 'Changed since: “Have a nice day”');
    await button(message(quick, 'I know your street'), /^More, /).click();
    await press(quick, 'Send a message');
    await quick.getByPlaceholder('Reply to Arjun').waitFor();
    await quick.goBack();
    await button(message(quick, 'I know your street'), /^Keep, /).click();
    await see(quick, 'The post stays');
    // The other page has already kept the post. The first decision holds, and the slower moderator
    // is told so instead of removing it.
    await button(threat, /^Remove, /).click();
    await slow.getByRole('alertdialog').getByRole('button', { name: 'Remove' }).click();
    await see(slow, 'It was decided meanwhile. The post is still up.');

    // The same race on a held post, this time with an approval as the first decision.
    for (const page of [slow, quick]) await page.goto(stage.web + queue);
    const held = message(slow, LOTTERY);
    // The slow page must have drawn the post before it is approved elsewhere, or there would be
    // nothing left to press.
    await held.waitFor();
    await button(message(quick, LOTTERY), /^Approve, /).click();
    await see(quick, 'The post is up');
    await button(held, /^Remove, /).click();
    await press(slow, 'Only this one');
    await see(slow, 'It was approved meanwhile. The post is up.');
  },

  'the desk: a reply about an order is there again after a look elsewhere': async (stage) => {
    const page = await stage.openApp({ as: 'creator', path: `${queue}?tab=requests` });
    await pressText(page, 'Help with orders');
    await see(page, 'The T-shirt is a little tight. It is not washed.');
    const reply = field(page, /^Reply to /).first();
    // Filled in but not sent: the words have to survive leaving the request and opening it again.
    await reply.fill('The next size is on its way.');
    await press(page, 'Back');
    await pressText(page, 'Help with orders');
    assert.equal(await reply.inputValue(), 'The next size is on its way.');

    await press(page, 'Back');
    await button(page, 'Open the rules').waitFor();
    // The first Back only closes the request. This one would leave the desk, and the unsent reply
    // makes it ask.
    await press(page, 'Back');
    await see(page, 'Leave without saving?');
    await press(page, 'Keep editing');
    await pressText(page, 'Help with orders');
    await button(page, 'Send').first().click();
    await see(page, 'Your reply is sent');
    await press(page, 'Back');
    await button(page, 'Open the rules').waitFor();
    // The same step as before, but with the reply sent there is nothing to lose, so it leaves
    // without a question.
    await press(page, 'Back');
    await page.waitForURL((url) => !url.pathname.includes('moderation-queue'));
  },
};
