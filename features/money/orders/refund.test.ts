import type { Account } from '@/contract/account';
import type { CommunityOrder } from '@/contract/teamOrders';
import { useAuth } from '@/core/session/useAuth';
import { endNote, itemsLabel } from '@/features/selling/refundOrder';
import { team as words } from '@/strings/en/orders/team';

import { canRefund, plainDraft, refundBody, refundPaise } from './refund';

const order = (change: Partial<CommunityOrder> = {}): CommunityOrder => ({
  id: 'o1',
  number: 'Z1',
  status: 'paid',
  items: [],
  discountPaise: 0,
  shippingPaise: 0,
  totalPaise: 39_800,
  refundedPaise: 0,
  couponCode: null,
  paymentMethod: null,
  createdAt: '2026-01-01T00:00:00Z',
  paidAt: '2026-01-01T00:00:00Z',
  buyer: { id: 'b', name: 'Arjun', avatarKey: null },
  ...change,
});
const typed = (amount: string) => ({ reason: ' Wrong colour ', amount });

test.each([
  ['', undefined],
  ['10.25', 1025],
  ['10.005', 1001],
  ['1.005', 100],
  ['0.004', undefined],
  ['0', undefined],
  ['-5', undefined],
  ['two', undefined],
])('an amount of "%s" is sent as %s', (amount, amountPaise) =>
  expect(refundBody(typed(amount))).toEqual({
    reason: 'Wrong colour',
    ...(amountPaise && { amountPaise }),
  }),
);

test.each([
  ['', 19_800],
  ['198', 19_800],
  ['198.01', null],
  ['1,000', null],
  ['0', null],
  ['₹20', 2000],
  ['two', null],
])('with ₹198 left, "%s" gives back %s paise', (amount, paise) =>
  expect(refundPaise(typed(amount), order({ refundedPaise: 20_000 }))).toBe(paise),
);

test('a grouped amount is never sent as a full refund', () =>
  expect(refundBody(plainDraft(typed('2,000')))).toMatchObject({ amountPaise: 200_000 }));

test('only paid orders with something left can be refunded', () =>
  expect(
    [order(), order({ paidAt: null }), order({ status: 'refunded' }), order({ refundedPaise: 39_800 })].map(
      canRefund,
    ),
  ).toEqual([true, false, false, false]));

test('what a helper bought themselves is for somebody else of the team to decide', () => {
  useAuth.setState({ session: { accessToken: '', refreshToken: '', account: { id: 'b' } as Account } });
  expect([order(), order({ buyer: { ...order().buyer, id: 'c' } })].map(canRefund)).toEqual([false, true]);
});

test('several of a thing are counted', () => {
  const item = { id: 'i', productId: 'p', kind: 'physical', variantLabel: null, unitPricePaise: 1 } as const;
  const rest = { kindWord: null, file: null, downloadable: false };
  const items = [
    { ...item, ...rest, name: 'Notebook', quantity: 3 },
    { ...item, ...rest, name: 'Pen', quantity: 1 },
  ];
  expect(itemsLabel(order({ items }))).toBe('3× Notebook, Pen');
});

test.each([
  ['packed', 'physical', words.onSaleAgain],
  ['shipped', 'physical', null],
  ['paid', 'digital', words.alsoEnds],
] as const)('what a refund of something %s and %s does is said before', (status, kind, note) => {
  const cup = { id: 'i', productId: 'p', kind, name: 'Cup', variantLabel: null, quantity: 1 };
  const items = [{ ...cup, unitPricePaise: 100, kindWord: null, file: null, downloadable: false }];
  expect(endNote(order({ status, items }), words)).toBe(note);
});
