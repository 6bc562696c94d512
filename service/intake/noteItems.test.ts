/** @jest-environment node */
import { ordersOf } from '../money/storedOrders';
import { startService } from '../startService';
import { communityBy } from '../world/access';
import { later } from '../frame/indiaDays';
import { noteItems } from './noteItems';

test.each(['before_pay', 'after_pay'] as const)(
  'an answer %s tells what was bought with it',
  async (when) => {
    const { service, stop } = await startService({ port: 0 });
    const order = ordersOf(service.world).find(
      ({ paidAt, items }) => paidAt && items[0]!.sold === 'product',
    )!;
    const item = order.items[0]!;
    // One second before payment for before_pay and one second after for after_pay, so each run
    // needs the search in its own direction. The answers carry no order id, which leaves only the
    // times to match by.
    const asked = later(order.paidAt!, when === 'before_pay' ? -1000 : 1000);
    const answerOf = (personId: string) => ({ personId, updatedAt: asked, forItem: null });
    const answers = [answerOf(order.buyerId), answerOf('somebody else')];
    const form = { ownerId: item.productId, when, answers } as never;
    noteItems(service.world, communityBy(service.world, order.communityId!), form);
    // noteItems writes into these same objects. The second stays null because its person bought
    // nothing.
    expect(answers.map(({ forItem }) => forItem)).toEqual([
      { kind: 'order', title: item.name, at: order.paidAt },
      null,
    ]);
    await stop();
  },
);
