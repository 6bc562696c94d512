/*
 * Makes the demo member's list of plans, one for each state worth showing. `told` holds what is
 * special about each plan in short form, and `demoPlanList` fills it up to a whole subscription:
 * ids, product, group, period end and one invoice. Whatever an entry states itself is laid over
 * these defaults last, so it wins.
 */
import type { PlanInterval, Subscription } from '@/contract/subscriptions';
import { demoId } from '../frame/ids';
import { moment } from '../world/clock';
import { personId } from '../world/people';

interface Told extends Partial<Subscription> {
  /**
   * Goes into the ids of the subscription and its invoice, so no two entries may share one.
   */
  key: string;
  /** The community, and behind it the key of the paid group if the plan opens one. */
  of: string;
  /**
   * In whole rupees, turned into paise later; without an interval the plan is monthly.
   */
  price: [name: string, rupees: number, interval?: PlanInterval];
  /**
   * A time as `moment` reads it: with a plus it lies ahead, without one it has passed.
   */
  ends: string;
  /** What its buyer has been told of, and what has closed, before the demo begins. */
  toldUnpaid?: string;
  isClosed?: true;
}

/**
 * A function and not a constant, so that each call reckons its times anew and hands out objects of
 * its own.
 */
const told = (): Told[] => [
  {
    key: 'failed',
    of: 'ledger deep',
    price: ['Weekend deep dive', 1499, 'quarter'],
    ends: '9d 10:00',
    status: 'past_due',
    state: 'payment_failed',
    accessUntil: moment('2d 10:00'),
    isClosed: true,
  },
  {
    key: 'grace',
    of: 'chalk',
    price: ['Weekly worksheets', 99],
    ends: '2d 10:00',
    status: 'grace',
    state: 'payment_failed',
    graceEndsAt: moment('+5d 10:00'),
    toldUnpaid: moment('+5d 10:00'),
  },
  { key: 'paused', of: 'chalk', price: ['Evening doubt hour', 199], ends: '6d 10:00', status: 'paused' },
  {
    key: 'ending',
    of: 'ledger',
    price: ['Monthly letter', 149],
    ends: '+11d 10:00',
    cancelAtPeriodEnd: true,
  },
  {
    key: 'trial',
    of: 'ledger',
    price: ['Results season notes', 249],
    ends: '+4d 10:00',
    status: 'trialing',
    trialEndsAt: moment('+4d 10:00'),
    invoices: [],
  },
  {
    key: 'switch',
    of: 'chalk',
    price: ['Mock paper club', 129],
    ends: '+8d 10:00',
    pendingChange: {
      name: 'Mock paper club',
      pricePaise: 99900,
      interval: 'year',
      startsAt: moment('+8d 10:00'),
    },
    saveOffer: { kind: 'pause', months: 2 },
  },
  { key: 'store', of: 'chalk', price: ['Chalk supporter', 49], ends: '+17d 10:00', route: 'store' },
  {
    key: 'imported',
    of: 'ledger',
    price: ['Founding reader', 999, 'year'],
    ends: '+90d 10:00',
    imported: true,
    invoices: [],
  },
  {
    key: 'pending',
    of: 'respawn',
    price: ['Respawn Room', 149],
    ends: '1h',
    status: 'pending',
    productId: demoId('product respawn entry'),
    invoices: [],
  },
  {
    key: 'ended',
    of: 'chalk board',
    price: ['Class 10 board batch', 799],
    ends: '70d 10:00',
    status: 'cancelled',
  },
];

/** The member's plans in every state but the plain one. */
export const demoPlanList = () =>
  told().map(({ key, of, price: [name, rupees, interval = 'month'], ends, ...own }, at) => {
    // 'ledger deep' gives the community `ledger` and the group `deep`, whose product is 'product
    // ledger deep'. A plain 'chalk' has no group, and the plan's key names the product instead.
    const [handle, group] = of.split(' ');
    const days = { month: 30, quarter: 91, year: 365 }[interval];
    // The invoice dates from the start of the period: a monthly plan that ends in 11 days was
    // billed 19 days ago.
    const issuedAt = moment(`${days}d`, Date.parse(moment(ends)));
    // Counted by position: the first entry gets 50, and a new one put in between moves the numbers
    // of all after it.
    const number = `ZM/${issuedAt.slice(0, 4)}/${50 + at}`;
    // `own` must stay last. It lets the trial's empty `invoices` replace the one built here, and
    // the pending plan's `productId` the one made from its key.
    const plan: Subscription = {
      id: demoId(`subscription arjun ${key}`),
      communityId: demoId(`community ${handle}`),
      productId: demoId(`product ${handle} ${group ?? key}`),
      status: 'active',
      product: { name, pricePaise: rupees * 100, interval },
      group: group ? { id: demoId(`group ${of}`), name } : null,
      currentPeriodEnd: moment(ends),
      cancelAtPeriodEnd: false,
      paymentMethodChangePending: false,
      imported: false,
      invoices: [
        { id: demoId(`invoice arjun ${key}`), number, amountPaise: rupees * 100, issuedAt, interval },
      ],
      ...own,
    };
    return { ...plan, buyerId: personId('arjun') };
  });
