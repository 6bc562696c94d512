/*
 * Lists pictures of group chats in many states: busy, empty, searched, scrolled back and with a
 * message that fails. `group` builds the route, and pages below a chat, such as its poll or
 * topics, add their path to it. Most entries only open a route; the ones with an `act` wait for
 * the page and then work it as a person would.
 */
import { demoId } from '@/service/frame/ids';

import type { Pictures } from '../lib/picture';

const group = (community: string, key: string) =>
  `/community/${demoId(`community ${community}`)}/groups/${demoId(`group ${community} ${key}`)}`;

export const pictures: Pictures = {
  'group chat': { route: group('riverside', 'first-5k'), as: 'member' },
  'group chat of doubts': { route: group('chalk', 'doubts'), as: 'member' },
  'group chat of its creator': { route: group('riverside', 'first-5k'), as: 'creator' },
  'group chat of cooks': { route: group('tadka', 'today'), as: 'member' },
  'group chat of 5,000 messages': { route: group('riverside', 'tea'), as: 'member' },
  'group chat with a challenge': { route: group('riverside', 'crew'), as: 'member' },
  'group chat with topics': {
    route: group('riverside', 'tea'),
    as: 'member',
    // The same way back through a chat as for alert posts, but with twelve turns, 10,800 pixels in
    // all. The pointer must be over the page before the wheel turns.
    act: async (page) => {
      await page.getByRole('textbox').waitFor();
      await page.mouse.move(200, 400);
      for (let turn = 0; turn < 12; turn++) await page.mouse.wheel(0, -900);
      await page.waitForTimeout(1500);
    },
  },
  'empty group chat': { route: group('riverside', 'wheels'), as: 'member' },
  'group chat with a scheduled post': { route: group('riverside', 'race-day'), as: 'creator' },
  'pinned posts': { route: `${group('riverside', 'tea')}/pinned`, as: 'creator' },
  'search in a group chat': {
    route: group('riverside', 'tea'),
    as: 'member',
    // The button brings up the search field, and `fill` waits until the field is there.
    act: async (page) => {
      await page.getByRole('button', { name: /^(Search this chat|इस चैट में खोजें)$/ }).click();
      await page.getByRole('searchbox').fill('cardamom');
    },
  },
  'message that failed behind its writer': {
    route: group('riverside', 'crew'),
    as: 'member',
    // Makes a message fail after its writer has left the chat. The request is held on `left`, the
    // chat is closed, and only then is the request aborted, so the failure is reported on another
    // page.
    act: async (page) => {
      const left = Promise.withResolvers<void>();
      // The interception must stand before Enter is pressed. The pattern ends at `/messages`, so
      // an address with a query after it is not held.
      await page.route(/\/messages$/, async (route) => {
        await left.promise;
        await route.abort();
      });
      await page.getByRole('textbox').fill('Same bridge at six? I bring the tea.');
      await page.keyboard.press('Enter');
      // Leaves by the Back button or the Home tab, whichever the layout has; with both, the first
      // in the document is pressed.
      await page
        .getByRole('button', { name: /^(Back|वापस)$/ })
        .or(page.getByRole('tab', { name: /^(Home|होम)/ }))
        .first()
        .click();
      // Proves that the chat is gone before the request is released. Released sooner, the failure
      // could show up inside the chat.
      await page.waitForURL((url) => !url.pathname.includes('/groups/'));
      left.resolve();
      // Waits for an alert that has a button, not just for any alert.
      await page.getByRole('alert').getByRole('button').first().waitFor();
    },
  },
  channel: { route: group('riverside', 'updates'), as: 'member' },
  'group chat after days away': { route: group('riverside', 'tea'), as: 'moderator' },
  'group chat about money': { route: group('ledger', 'questions'), as: 'creator2' },
  'new poll': { route: `${group('riverside', 'crew')}/poll`, as: 'creator' },
  'group topics': { route: `${group('riverside', 'tea')}/topics`, as: 'creator' },
};
