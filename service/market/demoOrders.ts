/*
 * Makes the past orders of the riverside demo community, one for each stage that an order or its
 * return can be shown in. Each order is told briefly in told(), with ages such as "3d 21:30"
 * instead of dates. demoOrder then turns it into a stored order: lineOf looks up the products,
 * parcelOf adds the parcel, and the place in the list gives the numbers. The products must
 * therefore exist before the orders are made.
 */
import type { OrderReturn, Parcel } from '@/contract/marketOrders';
import type { OrderStatus } from '@/contract/orders';
import { demoId } from '../frame/ids';
import { inDays } from '../frame/indiaDays';
import { type AskedItem, orderRecord } from '../money/makeOrder';
import type { StoredOrder } from '../money/StoredOrder';
import { withDemoOrders } from '../money/storedOrders';
import { moment } from '../world/clock';
import { personId } from '../world/people';
import type { StoredCommunity } from '../world/StoredCommunity';
import { UNDECIDED } from './returns';
import { productsOf } from './storedProducts';
import { demoProductId } from './demoProductList';

interface ToldOrder {
  key: string;
  /** When it was made. */
  at: string;
  /**
   * A quantity that is left out counts as 1. The size must be the label of one of the product's
   * variants, or the line is stored without a variant id.
   */
  lines: [product: string, quantity?: number, size?: string][];
  status: OrderStatus;
  /** What happened since, and when. */
  since?: Record<string, string>;
  /**
   * Only the reason is required. What is told here is laid over the values of UNDECIDED, so a
   * return that waits for its answer needs nothing more.
   */
  return?: Partial<OrderReturn> & Pick<OrderReturn, 'reason'>;
}

const HOME = {
  name: 'Arjun Patel',
  phone: '+919810000002',
  line1: '14, Godavari Apartments',
  line2: 'Gangapur Road',
  city: 'Nashik',
  state: 'Maharashtra',
  pincode: '422001',
};

/** A parcel that was ordered so many days ago and came three days later. */
const arrived = (days: number) => ({
  at: `${days}d 09:20`,
  since: { packed: `${days - 1}d 11:00`, shipped: `${days - 1}d 17:30`, delivered: `${days - 3}d 13:10` },
});

/**
 * The return is asked for one day before the delivery's age minus nothing else: with 6 days, the
 * parcel came 3 days ago and was asked back 2 days ago. Later steps go in through more, oldest
 * first.
 */
function sentBack(days: number, more: Record<string, string> = {}) {
  const { at, since } = arrived(days);
  return { at, since: { ...since, return_requested: `${days - 4}d 19:00`, ...more } };
}

/**
 * The days say how long ago the seller agreed. With 3, the buyer has 4 days left to post it, and
 * the return expires in 11 days: three days back from a point 14 days ahead. With 9, the day for
 * posting passed two days ago.
 */
const approved = (days: number) =>
  ({
    status: 'approved',
    decidedAt: moment(`${days}d 10:00`),
    returnAddress: 'Riverside Runners, 3 Ghat Road, Nashik 422003',
    postBy: inDays(7 - days),
    expiresAt: moment(`${days}d 10:00`, Date.parse(moment('+14d'))),
  }) as const;

/**
 * The place in this list goes into the order, parcel and invoice numbers, so an entry put in the
 * middle shifts the numbers of those after it. The ids come from the key and stay. Refunds that
 * are due leave out postage: 59_900 is the T-shirt without its 4900.
 */
const told = (): ToldOrder[] => [
  { key: 'unpaid', at: '3h', lines: [['bottle', 2]], status: 'pending' },
  { key: 'lapsed', at: '25h', lines: [['bottle', 3]], status: 'pending' },
  { key: 'paid', at: '20h', lines: [['cap']], status: 'paid' },
  {
    key: 'packed',
    at: '2d 08:15',
    lines: [['belt'], ['stretch']],
    status: 'packed',
    since: { packed: '1d 16:00' },
  },
  {
    key: 'shipped',
    at: '3d 21:30',
    lines: [['torch'], ['bottle']],
    status: 'shipped',
    since: { packed: '2d 12:00', shipped: '1d 10:30' },
  },
  { key: 'delivered', ...arrived(5), lines: [['t-shirt', 1, 'L']], status: 'delivered' },
  { key: 'failed', at: '6d 18:40', lines: [['cap', 2]], status: 'failed', since: { failed: '6d 18:43' } },
  { key: 'files', at: '7d 07:05', lines: [['race-pack']], status: 'paid' },
  {
    key: 'return asked',
    ...sentBack(6),
    lines: [['cap']],
    status: 'return_requested',
    return: { reason: 'It is too tight for me.' },
  },
  {
    key: 'return approved',
    ...sentBack(8, { return_approved: '3d 10:00' }),
    lines: [['t-shirt', 1, 'S']],
    status: 'return_requested',
    return: { reason: 'I need a larger size.', ...approved(3), refundDuePaise: 59_900 },
  },
  {
    key: 'returned',
    ...sentBack(14, { return_approved: '9d 10:00', returned: '1d 15:00' }),
    lines: [['belt']],
    status: 'returned',
    return: {
      reason: 'The zip does not close.',
      ...approved(9),
      refundDuePaise: 39_900,
      receivedAt: moment('1d 15:00'),
    },
  },
  {
    key: 'refunded',
    ...sentBack(30, { return_approved: '25d 10:00', returned: '20d 15:00', refunded: '19d 11:00' }),
    lines: [['torch']],
    status: 'refunded',
    return: {
      reason: 'It does not charge.',
      ...approved(25),
      status: 'refunded',
      refundPaise: 89_900,
      receivedAt: moment('20d 15:00'),
    },
  },
  {
    key: 'return declined',
    ...sentBack(40, { return_rejected: '35d 09:00' }),
    lines: [['medal']],
    status: 'delivered',
    return: {
      reason: 'The colour is not what I expected.',
      status: 'rejected',
      decisionNote: 'Sorry, Arjun: I can’t take back a shirt that has been washed.',
      decidedAt: moment('35d 09:00'),
    },
  },
  {
    key: 'cancelled',
    at: '45d 12:00',
    lines: [['bottle']],
    status: 'cancelled',
    since: { cancelled: '45d 12:20' },
  },
];

const pdf = (name: string, sizeBytes: number) => ({ name, mimeType: 'application/pdf', sizeBytes });

/**
 * The parts are no product ids. A download therefore finds no product for them and falls back on
 * the file that is named here.
 */
const RACE_PACK = [
  { part: 'route', name: 'Route', file: pdf('Race route.pdf', 2_400_000) },
  { part: 'pace', name: 'Pace band', file: pdf('Pace band.pdf', 180_000) },
];

function lineOf(community: StoredCommunity, [key, quantity = 1, size]: ToldOrder['lines'][number]) {
  // The key must be in riverside's product list: for an unknown one, find gives undefined and the
  // next line throws. Archived products count too, as the race pack and the medal show.
  const product = productsOf(community).find(({ id }) => id === demoProductId('riverside', key))!;
  const { id, kind, name, pricePaise, file, facts, variants, shipping } = product;
  const item: AskedItem = {
    sold: 'product',
    kind,
    productId: id,
    name,
    unitPricePaise: pricePaise,
    quantity,
    ref: variants.find(({ label }) => label === size)?.id ?? null,
    variantLabel: size ?? null,
    kindWord: facts.kindWord,
    file,
    downloadable: file !== null,
    ...(key === 'race-pack' && { parts: RACE_PACK, opensByItself: true }),
  };
  return { item, feePaise: shipping?.feePaise ?? 0 };
}

function parcelOf({ key, at, since = {}, return: back }: ToldOrder, place: number): Parcel {
  const number = `EK${40_281_700 + place}IN`;
  // Goes up with the place in the list: the shipped order stands at place 4 and gets EK40281704IN.
  // Orders without a shipped step have no tracking at all.
  return {
    shipBy: inDays(4, Date.parse(moment(at))),
    tracking: since.shipped
      ? { courier: 'India Post', number, url: `https://example.com/track/${number}` }
      : null,
    shippingAddress: HOME,
    return: back
      ? {
          ...UNDECIDED,
          id: demoId(`return ${key}`),
          createdAt: moment(since.return_requested ?? at),
          ...back,
        }
      : null,
  };
}

function demoOrder(community: StoredCommunity, order: ToldOrder, place: number): StoredOrder {
  const { key, status, since = {} } = order;
  const lines = order.lines.map((line) => lineOf(community, line));
  const items = lines.map(({ item }) => item);
  const createdAt = moment(order.at);
  // These three were never paid. The others count as paid at the moment they were made, and the
  // payment method, the invoice number and the first event all hang on this value.
  const paidAt = ['pending', 'failed', 'cancelled'].includes(status) ? null : createdAt;
  // The steps keep the order in which since lists them, so they have to be written oldest first.
  const events = Object.entries(since).map(([step, at]) => ({ status: step, at: moment(at) }));
  // The record from orderRecord comes first, so that the fixed id, number and dates below replace
  // its own. Postage is the highest fee among the lines, not their sum: a torch at 0 with a bottle
  // at 4900 costs 4900. Money that is merely due does not count as refunded.
  return {
    ...orderRecord(personId('arjun'), {
      communityId: community.id,
      items,
      shippingPaise: Math.max(...lines.map(({ feePaise }) => feePaise)),
      parcel: items.some(({ kind }) => kind === 'physical') ? parcelOf(order, place) : undefined,
    }),
    id: demoId(`order riverside ${key}`),
    number: `Z${4_820_190 - place * 137}`,
    status,
    createdAt,
    paidAt,
    paymentMethod: paidAt && 'upi',
    invoiceNumber: paidAt && `ZM/${paidAt.slice(0, 4)}/${700 - place}`,
    refundedPaise: order.return?.refundPaise ?? 0,
    events: paidAt ? [{ status: 'paid', at: paidAt }, ...events] : events,
  };
}

withDemoOrders(({ communities }) => {
  // A world without riverside gets no demo orders. told() is called here, not kept, so the ages
  // are counted from the time at which the orders are made.
  const riverside = communities.find(({ handle }) => handle === 'riverside');
  return riverside ? told().map((order, place) => demoOrder(riverside, order, place)) : [];
});
