import type { OrderStatus } from '@/contract/orders';
import { ApiError } from '@/core/api/ApiError';
import { spyOnApi } from '@/scripts/lib/spyOnApi';

import { refundOrder } from './refundOrder';

test.each<[string, OrderStatus[], boolean, number]>([
  ['fails when the call never arrived', ['paid', 'paid'], false, 1],
  ['counts as called off when only the answer was lost', ['paid', 'refunded'], true, 1],
  ['is left alone when a colleague was quicker', ['refunded'], true, 0],
])('an order that cost nothing %s', async (_, statuses, isOff, calls) => {
  const get = spyOnApi('GET');
  for (const status of statuses) {
    const order = { id: 'o', totalPaise: 0, refundedPaise: 0, status };
    get.mockResolvedValueOnce({ data: { orders: [order], nextBefore: null }, response: { status: 200 } });
  }
  const post = spyOnApi('POST').mockRejectedValue(new ApiError('network', 'No answer', 0));
  post.mockClear();
  const off = refundOrder({ communityId: 'c', orderId: 'o', leftPaise: 0, shownStatus: 'paid', reason: '' });
  expect(
    await off.then(
      () => true,
      () => false,
    ),
  ).toBe(isOff);
  expect(post).toHaveBeenCalledTimes(calls);
});
