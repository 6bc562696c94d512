/*
 * Supplies one member's demo orders to the order store. Two helpers write what was asked for, a
 * table adds the outcome and the time, and the callback at the end turns each row into a stored
 * order. Only paid and refunded rows are given payment details there.
 */
import { demoId } from '../frame/ids';
import { type AskedOrder, orderRecord } from '../money/makeOrder';
import type { StoredOrder } from '../money/StoredOrder';
import { withDemoOrders } from '../money/storedOrders';
import { moment } from '../world/clock';
import { personId } from '../world/people';

/**
 * The price is given in rupees and kept in paise: 499 becomes 49900.
 */
const course = (handle: string, key: string, name: string, rupees: number): AskedOrder => ({
  communityId: demoId(`community ${handle}`),
  items: [
    {
      sold: 'course',
      kind: 'course',
      productId: demoId(`course ${handle} ${key}`),
      name,
      unitPricePaise: rupees * 100,
    },
  ],
});

/**
 * One credit costs one rupee, so 50 credits come to 5000 paise. They belong to no community.
 */
const credits = (count: number): AskedOrder => ({
  communityId: null,
  items: [
    {
      sold: 'credits',
      kind: 'credits',
      productId: demoId(`product credits ${count}`),
      name: `${count} credits`,
      unitPricePaise: count * 100,
    },
  ],
});

/** The member's orders outside the market. The course of "stuck" was paid for and never opened. */
const TOLD: [key: string, status: StoredOrder['status'], when: string, asked: AskedOrder][] = [
  ['course', 'paid', '20d 10:00', course('riverside', 'five-weeks', 'Couch to 5K in five weeks', 499)],
  ['refunded', 'refunded', '16d 21:10', course('riverside', 'lockdown', 'Running on the terrace', 199)],
  ['stuck', 'paid', '14d 07:45', course('riverside', 'hills', 'Hills without tears', 299)],
  ['cancelled', 'cancelled', '11d 12:30', credits(50)],
  ['failed', 'failed', '9d 08:10', credits(50)],
  ['credits', 'paid', '9d 08:15', credits(100)],
  ['unpaid', 'pending', '3h', course('chalk', 'algebra', 'Algebra without fear', 799)],
];

withDemoOrders(() =>
  TOLD.map(([key, status, when, asked], at) => {
    // The id and status stand after the spread, so they win over whatever orderRecord has set.
    const order = { ...orderRecord(personId('arjun'), asked), id: demoId(`order arjun ${key}`), status };
    const createdAt = moment(when);
    // Orders that were never paid leave here. For the others, the invoice number counts the place
    // in the whole table, unpaid rows included: the first gets 70 and the 100 credits, at place 5,
    // get 75. A row put in between shifts the numbers after it.
    if (status !== 'paid' && status !== 'refunded') return { ...order, createdAt };
    return {
      ...order,
      createdAt,
      paidAt: createdAt,
      paymentMethod: 'upi',
      invoiceNumber: `ZM/${createdAt.slice(0, 4)}/${70 + at}`,
      refundedPaise: status === 'refunded' ? order.totalPaise : 0,
    };
  }),
);
