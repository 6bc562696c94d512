import { renderHook } from '@testing-library/react-native';

import { HOLD_MS } from '@/contract/agreed/waits';
import type { ProductVariant } from '@/contract/market';
import type { OrderItem } from '@/contract/orders';

import { canPayNow, holding, isHeldForADay, useHoldUntil } from './hold';
import { fileLine } from './orderFiles';
import { useOrderWord } from './useOrderWord';

test.each([
  ['paid', ['digital'], 'Delivered', 'green'],
  ['paid', ['digital', 'by hand'], 'Paid', 'grey'],
  ['paid', ['digital', 'physical'], 'Packing', 'grey'],
  ['packed', ['digital'], 'Packed', 'grey'],
  ['failed', ['physical'], 'Payment failed', 'red'],
  ['on_hold', ['physical'], 'on_hold', 'grey'],
])('a %s order of %j reads "%s"', async (status, kinds, word, tone) => {
  const { result } = await renderHook(useOrderWord);
  const file = { name: 'plan.pdf' };
  const items = kinds.map((kind) =>
    kind === 'by hand' ? { kind: 'digital', file: null } : { kind, file },
  ) as OrderItem[];
  expect(result.current({ status, items })).toMatchObject({ word, tone });
});

test.each([
  ['delivered', 20_000, 'Delivered · ₹200 refunded'],
  ['returned', 20_000, '₹200 refunded'],
  // The parcel is back, and its money is not.
  ['returned', 0, 'Returned'],
  ['refunded', 39_800, 'Refunded'],
])('an order that is %s, with %i paise back, reads "%s"', async (status, refundedPaise, word) => {
  const { result } = await renderHook(useOrderWord);
  expect(result.current({ status, totalPaise: 39_800, refundedPaise, items: [] }).word).toBe(word);
});

test('an unpaid order is held for exactly 24 hours', async () => {
  const { result } = await renderHook(useHoldUntil);
  const made = new Date(2027, 0, 5, 21, 30);
  const order = { status: 'pending', createdAt: made.toISOString() } as const;
  expect(result.current(order.createdAt, made)).toBe('tomorrow, 9:30 pm');
  expect(result.current(new Date(2027, 0, 5).toISOString(), new Date(2027, 0, 6))).toBe('today, 12 am');
  expect([-1, 0].map((ms) => canPayNow(order, made.getTime() + HOLD_MS + ms))).toEqual([true, false]);
  expect(['physical', 'ticket'].map((kind) => isHeldForADay({ items: [{ kind }] }))).toEqual([true, false]);
});

const variants = [
  { label: 'M', stock: 0 },
  { label: 'L', stock: 2 },
] as ProductVariant[];

test.each([
  ['the last piece', { stock: 0, variants: [] }, null, 'pending', true],
  ['one of several', { stock: 3, variants: [] }, null, 'pending', false],
  ['the last piece, whose payment failed', { stock: 0, variants: [] }, null, 'failed', false],
  ['the last one of a size', { stock: null, variants }, 'M', 'pending', true],
  ['another size', { stock: null, variants }, 'L', 'pending', false],
] as const)('an unpaid order for %s', (_, shelves, variantLabel, status, holds) => {
  const items = [{ productId: 'belt', variantLabel }] as OrderItem[];
  const order = { status, items, createdAt: new Date().toISOString() };
  expect(holding({ id: 'belt', ...shelves, variants: [...shelves.variants] }, [order], Date.now())).toBe(
    holds ? order : undefined,
  );
});

test.each([
  [{ name: 'plan.v2.pdf', sizeBytes: 2_400_000 }, 'PDF · 2.4 MB'],
  [{ name: 'plan', sizeBytes: 400 }, '1 KB'],
  [{ sizeBytes: 12_600_000 }, '13 MB'],
  [{ name: 'plan' }, null],
])('the file %o is "%s"', (file, line) => expect(fileLine(file)).toBe(line));
