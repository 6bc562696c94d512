/*
 * Two checks of what a paid order does to the bag. The first mounts the hook with an unpaid order,
 * rerenders it with a paid date, then reads the open payments, the bag and the draft; the second
 * calls takeOutOrdered by itself and reads the parcel gift. The stores belong to their modules, so
 * what one test leaves in them is still there when the next begins.
 */
import { renderHook, waitFor } from '@testing-library/react-native';

import type { OrderItem } from '@/contract/orders';
import { rememberPayment, useOpenPayments } from '@/features/payments/open/useOpenPayments';
import { readDraft, writeDraft } from '@/features/posts/writing/textDrafts';

import { codeKey } from '../bag/bagLines';
import { useBag } from '../bag/useBag';
import { useParcelGift } from '../bag/useParcelGift';
import { takeOutOrdered } from './takeOutOrdered';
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
  // Three go into the bag and the order holds one, so 3 - 1 = 2 must stay: the order takes away
  // its quantity, not the whole line.
  useBag.getState().add({ ...line, quantity: 3, physical: true });
  rememberPayment({ orderId: 'o' }, ['box']);
  writeDraft(codeKey([box]), 'RUN10');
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

  // Only paidAt changes here; the order's id and items stay the same, so the paid date alone has
  // to set off the hook's effect.
  await rerender({ paidAt: '2026-01-05T06:00:00Z' });
  await waitFor(() => expect(useOpenPayments.getState().payments).toEqual([]));
  // Two have been added since.
  expect(useBag.getState().lines).toMatchObject([{ quantity: 2 }]);
  // They may have an offer of their own.
  expect(readDraft(codeKey([box]))).toBe('');
});

test.each([
  ['a gift is paid, on whichever page, the next parcel is for oneself', 'kit', null],
  ['a file beside it is paid, the gift still goes to its friend', 'pattern', 'Asha'],
])('once %s', (_, productId, friend) => {
  const bag = useBag.getState();
  const line = {
    communityId: 'c',
    variantId: null,
    name: 'Kit',
    variantLabel: null,
    unitPricePaise: 100,
    mrpPaise: null,
    photo: null,
    quantity: 1,
  };
  // The boxes left by the first test, and the lines of the previous case, would otherwise still
  // count.
  bag.clear();
  bag.add({ ...line, productId: 'kit', physical: true });
  bag.add({ ...line, productId: 'pattern', physical: false });
  const address = {
    phone: '9810000009',
    line1: '4 Lake Road',
    city: 'Indore',
    state: 'MP',
    pincode: '452001',
  };
  useParcelGift.getState().set({ ...address, name: 'Asha', note: '', hidePrice: true, wrap: false });
  const item = { productId, variantLabel: null, quantity: 1 } as Partial<OrderItem> as OrderItem;
  // The kit is the physical line: ordering it ends the gift (null), while ordering the pattern
  // leaves the kit in the bag and the gift with Asha.
  takeOutOrdered({ id: `order of ${productId}`, items: [item] });
  expect(useParcelGift.getState().gift?.name ?? null).toBe(friend);
});
