import { QueryClient } from '@tanstack/react-query';

import { rememberPayment } from '@/features/payments/open/useOpenPayments';
import type { CheckoutRoute } from '@/features/payments/route/useCheckoutRoute';
import { spyOnApi } from '@/scripts/lib/spyOnApi';

import { topUpAndSend } from './topUpAndSend';

afterEach(() => jest.restoreAllMocks());

test.each<[string, number[], CheckoutRoute | null, string, object?]>([
  ['credits that came late', [20], null, 'sent'],
  [
    'a price that has gone up, which the platform refuses',
    [5],
    null,
    'sent',
    { settings: { priorityCredits: 100 } },
  ],
  [
    'a creator who takes no paid questions any more',
    [5],
    null,
    'sent',
    { settings: { priorityCredits: 20, priorityEnabled: false } },
  ],
  ['somebody who may not write by now', [5], null, 'sent', { whyNot: 'Members with a plan can write here.' }],
  ['a purchase that was called off', [5], { go: 'done', outcome: 'cancelled' }, 'stopped'],
  ['a pack that the store has booked', [5, 55], { go: 'done', outcome: 'paid' }, 'sent'],
  ['a paid pack whose credits are missing', [5, 5], { go: 'done', outcome: 'paid' }, 'buyPage'],
  ['a pack that only the store sells', [5], { go: 'store' }, 'buyPage'],
])('%s: no order is made', async (_, balances, route, end, now = {}) => {
  const read = spyOnApi('GET');
  for (const credits of balances)
    read.mockResolvedValueOnce({
      data: { messages: [], credits, settings: { priorityCredits: 20 }, ...now },
      response: { ok: true, status: 200 },
    });
  const order = spyOnApi('POST');
  const send = jest.fn(async () => true);
  const start = async () => route ?? Promise.reject(new Error('Nothing is to be bought'));
  const client = new QueryClient();
  expect(await topUpAndSend({ client, communityId: 'c', cost: 20, productId: 'pack', start, send })).toBe(
    end,
  );
  expect(send).toHaveBeenCalledTimes(end === 'sent' ? 1 : 0);
  expect(order).not.toHaveBeenCalled();
});

test('a pack whose credits came late, and are spent since, is bought anew', async () => {
  const read = spyOnApi('GET');
  const chat = { messages: [], credits: 5, settings: { priorityCredits: 20 } };
  for (const data of [chat, { status: 'paid' }, chat])
    read.mockResolvedValueOnce({ data, response: { ok: true, status: 200 } });
  rememberPayment({ orderId: 'spent' }, ['pack']);
  const start = jest.fn(async (): Promise<CheckoutRoute> => ({ go: 'done', outcome: 'cancelled' }));
  const client = new QueryClient();
  await topUpAndSend({ client, communityId: 'c', cost: 20, productId: 'pack', start, send: jest.fn() });
  expect(start).toHaveBeenCalledTimes(1);
});
