import { ApiError } from '@/core/api/ApiError';
import { spyOnApi } from '@/scripts/lib/spyOnApi';

import { refundOrder, StaleRefund } from './refundOrder';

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

test('a colleague who presses at the same moment is told of by the platform, with what is left', async () => {
  const get = spyOnApi('GET');
  for (const refundedPaise of [0, 300])
    get.mockResolvedValueOnce({
      data: { orders: [{ id: 'o', totalPaise: 500, refundedPaise, status: 'paid' }], nextBefore: null },
      response: { status: 200 },
    });
  const post = spyOnApi('POST').mockRejectedValue(new ApiError('refund.stale', 'Meanwhile', 409));
  const refund = refundOrder({
    communityId: 'c',
    orderId: 'o',
    leftPaise: 500,
    amountPaise: 300,
    reason: '',
  });
  const error = await refund.catch((failure: unknown) => failure);
  expect(error).toBeInstanceOf(StaleRefund);
  expect(error).toMatchObject({ order: { refundedPaise: 300 } });
  expect(post.mock.lastCall).toMatchObject([expect.anything(), { body: { leftPaise: 500 } }]);
});
