import { formsOf, latestAnswer, type StoredForm } from '../learning/intake/storedForms';
import type { StoredOrder } from '../money/StoredOrder';
import type { StoredCommunity } from '../world/StoredCommunity';
import { bundledIn, productsOf } from './storedProducts';

/**
 * What a buyer has told for a thing of the shop, such as the name to print. Each order has an answer of its own: the
 * next one may be for somebody else. Without an order: what stands for the next one.
 */
export function answerForGoods(
  community: StoredCommunity,
  form: StoredForm,
  buyerId: string,
  orderId?: string,
) {
  // Files and courses are bought once.
  const product = productsOf(community).find(({ id }) => id === form.ownerId);
  if (product?.kind !== 'physical') return latestAnswer(form, buyerId);
  return form.answers.findLast((answer) => answer.personId === buyerId && answer.orderId === orderId);
}

/** What was told before paying belongs to the order from now on. */
export function giveToOrder(community: StoredCommunity, { id, buyerId, items }: StoredOrder) {
  const things = items.flatMap((item) => [item, ...bundledIn(community, item)]);
  for (const form of formsOf(community))
    if (things.some(({ productId }) => productId === form.ownerId))
      for (const answer of form.answers) if (answer.personId === buyerId) answer.orderId ??= id;
}
