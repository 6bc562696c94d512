/*
 * Checks that the tag of a declined return adds the refunded sum only when there is one: 20,000
 * paise reads as ₹200.
 */
import type { SellerOrder } from '@/contract/marketOrders';
import { en } from '@/strings/en';

import { orderTag } from './orderList';

test('of a declined return the list also tells the part that was paid back', () => {
  const order = (refundedPaise: number) =>
    ({ status: 'delivered', refundedPaise, return: { status: 'rejected' } }) as SellerOrder;
  expect(orderTag(en, order(0))?.label).toBe('Declined');
  expect(orderTag(en, order(20_000))?.label).toBe('Declined · ₹200 refunded');
});
