/*
 * Checks two promises of the order export: unpaid orders stay out of the file, and typed text
 * cannot start a formula in a spreadsheet.
 */
import type { SellerOrder } from '@/contract/marketOrders';

import { spyOnApi } from '@/scripts/lib/spyOnApi';

import { exportReport, orderReportRow } from './exportReport';

// Keeps the tests from handing over a real file.
jest.mock('@/media/saveFile', () => ({ saveFile: jest.fn() }));

// One of the two orders has no paidAt, hence one row.
test('what nobody has paid for is not in the file that parcels are packed from', async () => {
  const orders = ['2027-01-01T09:00:00Z', null].map((paidAt) => ({ items: [], buyer: {}, paidAt }));
  spyOnApi('GET').mockResolvedValue({ data: { orders } });
  expect(await exportReport('c', 'orders')).toEqual({ rows: 1, missing: [] });
});

// The amount is (39805 - 10000) / 100 = 298.05. The buyer's name and the tracking number get an
// apostrophe for their leading "=" and "-", and the three missing values leave empty cells.
test('what people typed is no formula in the file', () => {
  const order = {
    id: 'o1',
    number: 'Z4819916',
    status: 'shipped',
    buyer: { id: 'b', name: '=HYPERLINK("x")', avatarKey: null },
    items: [
      { name: 'Cap', variantLabel: 'M, red', quantity: 2 },
      { name: 'Bottle', quantity: 1 },
    ],
    totalPaise: 39_805,
    refundedPaise: 10_000,
    couponCode: null,
    tracking: { courier: 'Post', number: '-12', url: null },
    shippingAddress: null,
  } as unknown as SellerOrder;
  expect(orderReportRow(order).join()).toBe(
    `Z4819916,shipped,"'=HYPERLINK(""x"")","2 x Cap (M, red); Bottle",298.05,,Post,'-12,,`,
  );
});
