import { latestAnswer, type StoredForm } from '../learning/intake/storedForms';
import type { StoredOrder } from '../money/StoredOrder';
import { ordersOf } from '../money/storedOrders';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { bundledIn, productsOf } from './storedProducts';

const sentAt = ({ events }: StoredOrder) =>
  events.find(({ status }) => status === 'shipped' || status === 'delivered')?.at;

/**
 * What a buyer has told for a thing of the shop, such as the name to print. It is used up once that thing is sent: the
 * next one may be for somebody else. Without an order: what stands for the next one.
 */
export function answerForGoods(
  world: World,
  community: StoredCommunity,
  form: StoredForm,
  buyerId: string,
  order?: StoredOrder,
) {
  // Files and courses are bought once.
  const product = productsOf(community).find(({ id }) => id === form.ownerId);
  if (product?.kind !== 'physical') return latestAnswer(form, buyerId);
  const boughtAt = order?.paidAt ?? new Date().toISOString();
  const usedUpAt = ordersOf(world)
    .filter((each) => each !== order && each.buyerId === buyerId)
    .filter(({ items }) =>
      items.some((item) =>
        [item, ...bundledIn(community, item)].some(({ productId }) => productId === form.ownerId),
      ),
    )
    .flatMap((each) => sentAt(each) ?? [])
    .filter((at) => at <= boughtAt);
  const until = order && sentAt(order);
  return form.answers.findLast(
    ({ personId, updatedAt }) =>
      personId === buyerId && usedUpAt.every((at) => at < updatedAt) && (!until || updatedAt <= until),
  );
}
