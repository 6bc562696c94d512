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
  // Courses ask in the name of a product, too, and are bought once.
  if (!productsOf(community).some(({ id }) => id === form.ownerId)) return latestAnswer(form, buyerId);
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
