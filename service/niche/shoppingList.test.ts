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
  const group = community.groups.find((each) => each.messages[0] && groupMember(each, personId('arjun')))!;
  const items = [{ name: 'Onion', qty: '1' }, { name: 'Ghee' }];
  const add = async (): Promise<ShoppingItem[]> =>
    (await call(`POST ${list}`, { messageId: group.messages[0]!.id, items })).items;
  const ticked = (all: ShoppingItem[]) => all.map(({ checked }) => checked);
  await call(`PATCH ${list}/${(await add())[0]!.id}`, { checked: true });
  const again = await add();
  expect(ticked(again)).toEqual([true, false]);
  await call(`PATCH ${list}/${again[1]!.id}`, { checked: true });
  expect(ticked(await add())).toEqual([false, false]);
});
