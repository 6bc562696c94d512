/** @jest-environment node */
import { callerAs } from '@/scripts/lib/callerAs';

import { demoId } from '../frame/ids';
import { settleOrder } from '../money/settleOrder';
import { type RunningService, startService } from '../startService';

const C = `/v1/communities/${demoId('community riverside')}`;

/**
 * One service is shared by the whole run; port 0 lets the system pick a free one.
 */
let platform: RunningService;
beforeAll(async () => void (platform = await startService({ port: 0 })));
afterAll(() => platform.stop());

test('a pack of prompts is sold once it is filled, and open to its buyers until the money goes back', async () => {
  const [creator, member] = [await callerAs(platform.url, 'creator'), await callerAs(platform.url, 'member')];
  const add = (body: object) =>
    creator(`POST ${C}/market/manage/products`, { kind: 'digital', pricePaise: 10_000, ...body });
  const pack = { tools: [], testedOn: null, sample: null };
  const { id } = await add({ name: 'Weekly plans', pack });
  const change = (body: object) => creator(`PATCH ${C}/market/manage/products/${id}`, body);
  // The pack has neither prompts nor a file yet, so it cannot go on sale.
  expect((await change({ status: 'active' })).code).toBe('market.empty_pack');

  const prompts = [
    { title: 'Week', text: 'Plan my week' },
    { title: null, text: 'Plan my race' },
  ];
  await creator(`PUT ${C}/products/${id}/prompts`, { prompts, note: 'Mine alone' });
  // Taking the pack off and putting it back shows that its prompts outlive it: the count is 2
  // again although the request names none.
  await change({ pack: null });
  expect(await change({ pack, status: 'active' })).toMatchObject({ pack: { promptCount: 2 } });
  // While the pack is on sale, and has no file, its last prompts cannot be taken away.
  expect((await creator(`PUT ${C}/products/${id}/prompts`, { prompts: [] })).code).toBe('market.empty_pack');

  const read = () => member(`GET ${C}/products/${id}/prompts`);
  // The member has bought nothing yet and may not create here, so the answer holds no prompts.
  expect((await read()).prompts).toBeUndefined();
  const bundle = await add({ name: 'Two things', status: 'active', bundle: { items: [{ productId: id }] } });
  const items = [{ productId: bundle.id, quantity: 1 }];
  const order = settleOrder(
    platform.service.world,
    (await member(`POST ${C}/market/orders`, { items })).orderId,
  );
  const packs = async () => (await member(`GET ${C}/market/orders/${order.id}`)).items[0].packs;
  // Archived and bought only as part of a bundle, the pack must still open. Its versions come back
  // empty for the buyer, although one with a note was saved above.
  await change({ status: 'archived' });
  expect(await packs()).toEqual([{ productId: id, name: 'Weekly plans' }]);
  expect(await read()).toEqual({ prompts, versions: [] });

  // The refund closes both ways in: the pack disappears from the order, and the prompts can no
  // longer be read.
  await creator(`POST ${C}/orders/${order.id}/refund`, { reason: 'Asked for' });
  expect([await packs(), (await read()).prompts]).toEqual([undefined, undefined]);
});
