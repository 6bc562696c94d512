import { ApiError } from '@/core/api/ApiError';
import { spyOnApi } from '@/scripts/lib/spyOnApi';

import { refundOrder } from './refundOrder';

test.each([
  ['fails when the call never arrived', [0, 0], false, 1],
  ['is done when only the answer was lost', [0, 500], true, 1],
  ['is not sent again when a colleague was quicker', [500], false, 0],
] as const)('a refund %s', async (_, refunded, isDone, calls) => {
  const get = spyOnApi('GET');
  for (const refundedPaise of refunded) {
    const order = { id: 'o', totalPaise: 500, refundedPaise, status: 'paid' };
    get.mockResolvedValueOnce({ data: { orders: [order], nextBefore: null }, response: { status: 200 } });
  }
  const post = spyOnApi('POST').mockRejectedValue(new ApiError('network', 'No answer', 0));
  post.mockClear();
  const refund = refundOrder({ communityId: 'c', orderId: 'o', leftPaise: 500, reason: '' });
  expect(
    await refund.then(
      () => true,
      () => false,
    ),
  ).toBe(isDone);
  expect(post).toHaveBeenCalledTimes(calls);
});
