/*
 * Tries out how a chat is handled by touch, mouse and keys: menus, photos, reactions, topics,
 * search and focus. Messages are first said as the creator, sometimes completed directly in the
 * platform's records, and then met in a page opened as the member or the creator. Geometry is
 * checked through the boxes of the parts, and behaviour through focus, the address and the
 * recorded calls. Because photos are added to the records without any live news, they have to be
 * in place before the page opens.
 */
import assert from 'node:assert/strict';

import type { Locator, Page } from 'playwright-core';

import { button, see } from './frame/acts';
import { chatOf, creator, message, messageField, restsInSight } from './frame/chatActs';
import type { Journeys, Stage } from './frame/Stage';

const [crew, wheels, tea, updates] = [chatOf('crew'), chatOf('wheels'), chatOf('tea'), chatOf('updates')];
const COMPUTER = { viewport: { width: 1280, height: 800 } };

/**
 * A menu entry may be a button or a menu item, depending on how the menu is shown. The last match
 * is taken, as a menu may come after other controls of the same name.
 */
const action = (page: Page, name: RegExp) =>
  page.getByRole('button', { name }).or(page.getByRole('menuitem', { name })).last();
/**
 * Waits until the element is the focused one, where a single look could come too early.
 */
const hasFocus = (thing: Locator) => thing.and(thing.page().locator(':focus')).waitFor();

async function apart(one: Locator, other: Locator) {
  // An element out of the layout has no box, and the comparison then throws instead of passing.
  const [a, b] = [(await one.boundingBox())!, (await other.boundingBox())!];
  // A gap along one axis is enough, and touching edges count as apart: a box from 0 to 100 and
  // another starting at 100 pass, one starting at 99 does not unless their heights differ.
  const isApart =
    a.x + a.width <= b.x || b.x + b.width <= a.x || a.y + a.height <= b.y || b.y + b.height <= a.y;
  assert.ok(isApart, `${one} covers ${other}`);
}

/** The creator posts photos that the demo world has already. */
async function postPhotos(stage: Stage, chat: typeof crew, words: string, count: number) {
  // The words go first, because the photos are then attached to whatever message is last in the
  // chat.
  await (await creator(stage, chat.id)).say(words);
  const all = stage.platform.service.world.communities
    .flatMap(({ groups }) => groups)
    .flatMap(({ messages }) => messages.flatMap(({ attachments }) => attachments))
    .filter(({ kind }) => kind === 'image');
  // The map keeps one photo per asset, so a grid does not repeat a picture. If there are fewer
  // different photos than count, the post gets fewer.
  const photos = [...new Map(all.map((photo) => [photo.assetId, photo])).values()].slice(0, count);
  // Returns the stored message itself, so a journey can read its id and change its reactions
  // later.
  return Object.assign(chat.kept(stage).messages.at(-1)!, { attachments: photos });
}

export const journeys: Journeys = {
  'chat handling: "Reply" puts the cursor into the field, and a notice covers neither': async (stage) => {
    await (await creator(stage, wheels.id)).say('Who has a pump?');
    const page = await stage.openApp({ as: 'member', path: wheels.path, permissions: ['clipboard-write'] });
    const asked = message(page, 'Who has a pump?');
    await messageField(page).click();
    await asked.click({ button: 'right' });
    await action(page, /^Reply/).click();
    // The message answered has to stay visible although the field has taken the focus.
    await restsInSight(asked);
    // The keys go to whatever has the focus. If "Reply" did not put the cursor into the field, the
    // words would be lost.
    await page.keyboard.type('I do');
    assert.equal(await messageField(page).inputValue(), 'I do');

    await asked.click({ button: 'right' });
    await action(page, /^Copy/).click();
    const notice = page.getByRole('alert').last();
    await apart(notice, asked);
    await apart(notice, messageField(page));
  },

  'chat handling: holding a quote, a link or an answer of a poll opens the menu, and does nothing else':
    async (stage) => {
      const { say } = await creator(stage, wheels.id);
      const { id } = await say('Which way?');
      await say('This way https://example.org/route', { replyToId: id });
      await say('', {
        kind: 'poll',
        poll: { question: 'When?', options: ['Six', 'Seven'], multiple: false, anonymous: false },
      });
      const page = await stage.openApp({ as: 'member', path: wheels.path });
      const parts = [
        page.getByRole('button', { name: /Which way/ }).last(),
        page.getByRole('link', { name: 'example.org/route' }),
        page.getByRole('button', { name: 'Seven', exact: true }),
      ];
      for (const part of parts) {
        await restsInSight(part);
        await part.hover();
        await page.mouse.down();
        // The button is still down here: the menu has to come from holding. Letting go afterwards
        // must not count as a click on the part beneath.
        await action(page, /^Reply/).waitFor();
        await page.mouse.up();
        await page.keyboard.press('Escape');
        // The next part can be held only once this menu has left, otherwise its entry would be
        // taken for the new one.
        await action(page, /^Reply/).waitFor({ state: 'hidden' });
      }
      assert.equal(stage.calls('POST', /\/vote$/).length, 0);
      // One page means that the held link did not open a tab of its own.
      assert.equal(page.context().pages().length, 1);
    },

  'chat handling: photos stand in a grid, and the viewer has them all': async (stage) => {
    await postPhotos(stage, wheels, 'Six of them', 6);
    await postPhotos(stage, wheels, 'Three of them', 3);
    const page = await stage.openApp({ as: 'member', path: wheels.path });
    const three = message(page, 'Three of them');
    // The third picture has to be there before the height is measured, or a grid still filling
    // would pass too easily.
    await three.locator('img').nth(2).waitFor();
    assert.ok((await three.boundingBox())!.height < 420);
    await message(page, 'Six of them').locator('img').last().click({ force: true });
    // The last picture in the chat is the fourth, so the grid draws four of the six, while the
    // viewer counts them all.
    await see(page, '4 / 6');
  },

  'chat handling: the photos of a channel are turned with a mouse, and open all together': async (stage) => {
    await postPhotos(stage, updates, 'From the bridge', 3);
    const page = await stage.openApp({ as: 'creator', path: updates.path, ...COMPUTER });
    const post = message(page, 'From the bridge');
    await restsInSight(post);
    await post.click();
    await see(page, '1 / 3');
    await button(page, 'Close').click();
    await post.getByRole('button', { name: /^Next/ }).click();
    // Without spaces this is the counter in the post itself; the viewer writes its own as "1 / 3".
    await post.getByText('2/3').waitFor();
  },

  'chat handling: two taps give a heart only to who has not reacted': async (stage) => {
    const kept = await postPhotos(stage, wheels, 'Sunrise', 1);
    const page = await stage.openApp({ as: 'member', path: wheels.path });
    const post = message(page, 'Sunrise');
    const reactions = () => stage.calls('POST', `${wheels.api}/messages/${kept.id}/reactions`);
    await restsInSight(post);
    await post.dblclick();
    await stage.until(() => reactions().length === 1);

    // The member's heart becomes another reaction in the records, and the reload makes the page
    // learn of it. It exists only since the first double tap, hence the wait above.
    kept.reactions[0]!.emoji = '🙏';
    await page.reload();
    await stage.quiet(1500);
    await restsInSight(post);
    await post.dblclick();
    // A call that must not happen cannot be waited for, so the journey gives it a second to show
    // up. The count then still includes the first heart.
    await stage.quiet(1000);
    assert.equal(reactions().length, 1);
  },

  'chat handling: a member starts a topic, and the creator is told what to mind': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: crew.path });
    await button(page, 'Attach').click();
    await page.getByRole('dialog').getByRole('button', { name: 'Topic' }).click();
    await page.getByRole('dialog').getByRole('textbox').fill('Shoes');
    await page.keyboard.press('Enter');
    await messageField(page).fill('Which ones last?');
    await button(page, 'Send').click();
    await stage.until(() => crew.kept(stage).messages.at(-1)!.payload?.title === 'Shoes');
    // This is the stored message, so the edit made through the page can be read from it without
    // fetching it again.
    const post = crew.kept(stage).messages.at(-1)!;
    await page.goto(`${stage.web}${crew.path}/post/${post.id}?edit=1`);
    const sheet = page.getByRole('dialog');
    await sheet.getByRole('textbox').last().fill('Which ones last longest?');
    await sheet.getByRole('button', { name: 'Save' }).click();
    await stage.until(() => post.body === 'Which ones last longest?');
    // Saving new words sends them alone to the eye of the writer; the topic's title must survive
    // the edit.
    assert.equal(post.payload?.title, 'Shoes');
    await (await creator(stage, crew.id)).remove(post.id);
    await see(page, 'This post is gone');

    const caution = {
      rule: 'listing_link_required',
      audience: 'creator',
      placements: ['composer'],
      tone: 'caution',
      params: {},
    };
    // With the screens call refused, the notice has to come from the call for notices, which the
    // next rule answers. Both rules must stand before the page opens.
    stage.rule({ path: '/v1/me/screens/*', status: 404 });
    stage.rule({ path: '/v1/communities/*/compliance-notices', status: 200, body: { notices: [caution] } });
    const own = await stage.openApp({ as: 'creator', path: crew.path });
    await see(own, 'Add a link to the company’s own page');
    stage.troubles.splice(0);
  },

  'chat handling: the way back from a found message leads to the search as it was': async (stage) => {
    const page = await stage.openApp({ as: 'member' });
    await (await creator(stage, tea.id)).say('Cardamom, as always');
    await page.getByRole('button', { name: /^Tea after the run/ }).click();
    await button(page, 'Search this chat').click();
    const words = page.getByRole('searchbox');
    await words.fill('cardamom');
    const found = page.getByRole('dialog').getByRole('button', { name: /cardamom/i });
    await found.first().click();
    await restsInSight(message(page, 'Cardamom, as always'));
    await button(page, 'Back').click();
    // The click waits for a result to be there, so it also proves that "Back" led to the search
    // with its results.
    await found.first().click();
    await words.waitFor({ state: 'hidden' });
    // The page stays, so the browser never reports an arrival.
    await page.goBack({ timeout: 1000 }).catch(() => undefined);
    // This is the real check of the step back, since the outcome of goBack itself is ignored.
    await words.waitFor();
    assert.equal(await words.inputValue(), 'cardamom');

    // The last result is an older message, which opens on a page of its own. The way back from
    // there has to restore the search as well.
    await found.last().click();
    await page.waitForURL(/\/post\/[^/]+$/);
    await page.goBack();
    await found.first().waitFor();
    assert.equal(await words.inputValue(), 'cardamom');
  },

  'chat handling: at a computer keys and mouse reach the field, the messages and their menu': async (
    stage,
  ) => {
    const { say } = await creator(stage, crew.id);
    for (let lap = 1; lap <= 40; lap += 1) await say(`Lap ${lap}.`);
    const page = await stage.openApp({ as: 'creator', path: crew.path, ...COMPUTER });
    await restsInSight(message(page, 'Lap 40.'));
    await hasFocus(messageField(page));

    // Gives the text of the message that holds the focus, or an empty string when the focus is
    // outside the messages, as in the field.
    const focused = () => page.evaluate(() => document.activeElement?.closest('article')?.textContent ?? '');
    // A message can hold several stops for the Tab key, so the key is pressed until the text
    // differs from the one given. After 30 presses it gives up, and the caller's match fails on
    // the old text.
    const step = async (key: string, from: string) => {
      for (let presses = 0; presses < 30 && (await focused()) === from; presses += 1)
        await page.keyboard.press(key, { delay: 30 });
      return focused();
    };
    let at = '';
    // Goes up from the field through laps 40 to 11. The way down then begins at 12, because 11
    // already has the focus. The dot in the pattern keeps "Lap 1" from fitting "Lap 11".
    for (let lap = 40; lap > 10; lap -= 1)
      assert.match((at = await step('Shift+Tab', at)), new RegExp(`Lap ${lap}\\.`));
    for (let lap = 12; lap <= 40; lap += 1)
      assert.match((at = await step('Tab', at)), new RegExp(`Lap ${lap}\\.`));

    const menu = page.getByRole('menu');
    // Checks that the menu covers neither its message nor runs out of sight at its last entry,
    // then closes it and waits until it is gone for the next use.
    const standsClear = async (words: string) => {
      await restsInSight(menu);
      await apart(menu, page.locator('article', { hasText: words }));
      await restsInSight(menu.getByRole('menuitem').last());
      await page.keyboard.press('Escape');
      await menu.waitFor({ state: 'detached' });
    };
    // Enter on the message itself opens its page.
    await page.keyboard.press('Tab');
    await page.keyboard.press('Enter');
    await standsClear('Lap 40.');
    // The variable still holds the text of lap 40, so Tab is pressed until the focus has left that
    // message, and the empty string says that no other message took it.
    assert.equal(await step('Tab', at), '');
    // What the group has to do may stand between its messages and the field.
    const isWriting = () => messageField(page).evaluate((input) => input === document.activeElement);
    // Up to three more stops are allowed before the field, and the loop ends early once the field
    // is reached.
    for (let presses = 0; presses < 3 && !(await isWriting()); presses += 1) await page.keyboard.press('Tab');
    await hasFocus(messageField(page));

    await message(page, 'Lap 35.').hover();
    await button(page, 'Options for this message').click();
    await standsClear('Lap 35.');
  },
};
