/** @jest-environment node */
import type { ShoppingItem } from '@/contract/nichePosts';
import { callerAs } from '@/scripts/lib/callerAs';

import { demoId } from '../frame/ids';
import { type RunningService, startService } from '../startService';
import { communityBy, groupMember } from '../world/access';
import { personId } from '../world/people';

let platform: RunningService;
beforeAll(async () => void (platform = await startService()));
afterAll(() => platform.stop());

test('a recipe that is added once more keeps its ticks until all of it is in the basket', async () => {
  const call = await callerAs(platform.url, 'member');
  const community = communityBy(platform.service.world, demoId('community riverside'));
  const list = `/v1/communities/${community.id}/shopping-list`;
  // The route answers 404 for a message that the caller may not read, so the group has to be one
  // that this person belongs to.
  const group = community.groups.find((each) => each.messages[0] && groupMember(each, personId('arjun')))!;
  const items = [{ name: 'Onion', qty: '1' }, { name: 'Ghee' }];
  const add = async (): Promise<ShoppingItem[]> =>
    (await call(`POST ${list}`, { messageId: group.messages[0]!.id, items })).items;
  const ticked = (all: ShoppingItem[]) => all.map(({ checked }) => checked);
  // Only the onion is ticked, so the ghee is still open and the shopping goes on.
  await call(`PATCH ${list}/${(await add())[0]!.id}`, { checked: true });
  const again = await add();
  expect(ticked(again)).toEqual([true, false]);
  // Adding again gives every item a new id, so the ghee has to be ticked by its id from the second
  // answer.
  await call(`PATCH ${list}/${again[1]!.id}`, { checked: true });
  // Nothing was left open before this third adding, so no tick is carried over and both items
  // start anew.
  expect(ticked(await add())).toEqual([false, false]);
});

test('who has a recipe on the list buys by its corrected amounts, and keeps the rest of it as it was', async () => {
  const creator = await callerAs(platform.url, 'creator');
  const member = await callerAs(platform.url, 'member');
  const community = communityBy(platform.service.world, demoId('community riverside'));
  const group = community.groups.find((each) => groupMember(each, personId('arjun')))!;
  const [here, list] = ['groups', 'shopping-list'].map((part) => `/v1/communities/${community.id}/${part}`);
  const ingredients = ['1 cup dal', '2 tbsp chilli powder', 'Ghee', '1 onion'];
  const recipe = { type: 'recipe', title: 'Dal', tags: [], ingredients, steps: ['Cook'] };
  const { id } = await creator(`POST ${here}/${group.id}/posts/structured`, { post: recipe });
  // Four names for four ingredients: only when the counts are equal does the route tie each item
  // to the recipe line at its place, and a later correction works by those lines.
  const names = ['dal', 'chilli powder', 'Ghee', 'onion'];
  const { items } = await member(`POST ${list}`, { messageId: id, items: names.map((name) => ({ name })) });
  // The list may hold items of other messages, as the tests share one service, so it is narrowed
  // to this recipe.
  const [dal, , , onion] = (items as ShoppingItem[]).filter(({ messageId }) => messageId === id);
  await member(`PATCH ${list}/${onion!.id}`, { checked: true });
  // Clearing the list removes what is ticked. The onion goes now, and the dal is ticked only
  // afterwards so that it stays.
  await member(`DELETE ${list}`);
  await member(`PATCH ${list}/${dal!.id}`, { checked: true });
  const corrected = { ...recipe, ingredients: ingredients.with(1, '½ tsp chilli powder') };
  await creator(`PATCH ${here}/${group.id}/messages/${id}`, { payload: corrected });
  const now: { items: ShoppingItem[] } = await member(`GET ${list}`);
  // The dal's line did not change, so its tick stays. The corrected line comes in unticked and in
  // the author's full wording. The onion's line is still in the recipe but was taken off the list,
  // so it does not come back.
  expect(now.items.flatMap((item) => (item.messageId === id ? [[item.name, item.checked]] : []))).toEqual([
    ['dal', true],
    ['½ tsp chilli powder', false],
    ['Ghee', false],
  ]);
});
