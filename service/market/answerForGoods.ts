import { DAY_MS, hasCome, later } from '../frame/indiaDays';
import { formsOf, latestAnswer, type StoredForm } from '../intake/storedForms';
import type { StoredOrder } from '../money/StoredOrder';
import type { StoredCommunity } from '../world/StoredCommunity';
import { isByHand } from './opensByItself';
import { bundledIn, productsOf } from './storedProducts';

/**
 * What a buyer has told for a thing of the shop, such as the name to print. Each order has an answer of its own: the
 * next one may be for somebody else. Without an order: what stands for the next one, as long as one waits to be paid. An
 * answer from before orders had their own belongs to those that were open then.
 */
export function answerForGoods(
  community: StoredCommunity,
  form: StoredForm,
  buyerId: string,
  orderId?: string,
) {
  // Files and courses are bought once.
  const product = productsOf(community).find(({ id }) => id === form.ownerId);
  if (!product || (product.kind === 'digital' && !isByHand(community, product)))
    return latestAnswer(form, buyerId);
  return form.answers.findLast(
    (answer) =>
      answer.personId === buyerId &&
      answer.orderId === orderId &&
      (orderId || !hasCome(later(answer.updatedAt, DAY_MS))),
  );
}

const asks = (community: StoredCommunity, { items }: StoredOrder, { ownerId }: StoredForm) =>
  items.some((item) => [item, ...bundledIn(community, item)].some(({ productId }) => productId === ownerId));

/** Once it is packed, what was printed on it stays. */
export const mayAnswerFor = (community: StoredCommunity, order: StoredOrder, form: StoredForm) =>
  asks(community, order, form) &&
  (order.status === 'paid' ||
    (order.status === 'packed' && !answerForGoods(community, form, order.buyerId, order.id)));

/** What was told before paying belongs to the order from now on. */
export function giveToOrder(community: StoredCommunity, order: StoredOrder) {
  for (const form of formsOf(community).filter((each) => asks(community, order, each)))
    for (const answer of form.answers) if (answer.personId === order.buyerId) answer.orderId ??= order.id;
}
