import { renderHook, waitFor } from '@testing-library/react-native';

import type { OrderItem } from '@/contract/orders';
import { rememberPayment, useOpenPayments } from '@/features/payments/open/useOpenPayments';

import { useBag } from '../bag/useBag';
import { useSeenPaid } from './useSeenPaid';

test('once a page shows an order as paid, its payment is over, and its things are out of the bag', async () => {
  const box = { productId: 'box', variantId: null, variantLabel: null };
  const line = {
    ...box,
    communityId: 'c',
    name: 'Biscuits',
    unitPricePaise: 100,
    mrpPaise: null,
    photo: null,
  };
  useBag.getState().add({ ...line, quantity: 3, physical: true });
  rememberPayment({ orderId: 'o' }, ['box']);
  const order = (paidAt: string | null) => ({
    id: 'o',
    paidAt,
    items: [{ ...box, quantity: 1 } as Partial<OrderItem> as OrderItem],
  });
  const { rerender } = await renderHook(
    ({ paidAt }: { paidAt: string | null }) => useSeenPaid([order(paidAt)]),
    { initialProps: { paidAt: null } },
  );
  expect(useOpenPayments.getState().payments).toHaveLength(1);

  await rerender({ paidAt: '2026-01-05T06:00:00Z' });
  await waitFor(() => expect(useOpenPayments.getState().payments).toEqual([]));
  // Two have been added since.
  expect(useBag.getState().lines).toMatchObject([{ quantity: 2 }]);
});
