// Samples for the gallery: nothing in them is anybody's.
import type { RowItem } from '@/kit/design/RowItem';
import type { StepItem } from '@/kit/rows/StepLine';

import type { ManageMoney01Record } from '@/features/money/earnings/designs/ManageMoney01';
import type { ManageMoney18Record } from '@/features/money/earnings/designs/ManageMoney18';
import type { ManageMoney19Record } from '@/features/money/earnings/designs/ManageMoney19';
import type { TMan04Detail, TMan04List } from '@/features/money/earnings/designs/TMan04';
import type { WManage02Detail, WManage02List } from '@/features/money/earnings/designs/WManage02';

const sold = (text: string, amount: string): RowItem => ({
  text,
  meta: 'Neha · 14 Nov',
  lead: { k: 'io', dir: 'in', icon: 'arrowin' },
  ends: [{ k: 'val-in', text: amount }],
});

const lastDays: RowItem[] = [
  {
    text: 'Sales',
    meta: 'Plans, courses, shop',
    lead: { k: 'io', dir: 'in', icon: 'arrowin' },
    ends: [{ k: 'val-in', text: '+₹24,600' }],
  },
  {
    text: 'Priority messages',
    meta: '12 with credits',
    lead: { k: 'io', dir: 'in', icon: 'arrowin' },
    ends: [{ k: 'val-in', text: '+₹480' }],
  },
  {
    text: 'zelmora’s fee',
    meta: '5% of sales',
    lead: { k: 'io', dir: 'out', icon: 'percent', danger: true },
    ends: [{ k: 'val-out', text: '−₹1,230' }],
  },
  {
    text: 'Refunds',
    meta: '1 order',
    lead: { k: 'io', dir: 'out', icon: 'refresh' },
    ends: [{ k: 'val-out', text: '−₹398' }],
  },
];

const steps: StepItem[] = [
  { title: 'Sales come in', meta: '₹24,600 in 30 days', state: 'done', mark: 'check' },
  { title: 'Some is held', meta: '₹1,140 until delivered', state: 'done', mark: 'check' },
  { title: 'Ready to pay out', meta: '₹9,800 now', state: 'now' },
  { title: 'Paid to HDFC Bank ••4417', meta: 'Every Wednesday', state: 'next' },
];

export const manageMoney01Demo: ManageMoney01Record = {
  subPart: 'Riverside Runners',
  moneyAmount: '₹9,800',
  divPart1: 'HDFC Bank ••4417',
  divPart2: 'Wed 18 Nov',
  rows1: [
    { text: '₹980 held', meta: 'Until 2 parcels arrive', lead: { k: 'io', dir: 'out', icon: 'lock' } },
    { text: '₹160 held', meta: 'Until the call on Friday', lead: { k: 'io', dir: 'out', icon: 'cal' } },
  ],
  lastDaysTitle: 'Last 30 days',
  lastDays,
  mPart1: '18%',
  mPart2: '₹3,692',
  val: '₹23,452',
};

export const manageMoney18Demo: ManageMoney18Record = {
  subPart: 'Riverside Runners',
  hPart1: 3,
  hPart2: '18 Nov',
  mPart: '15 Nov',
  moneyAmount: '₹9,800',
  divPart1: 'Wed 18 Nov',
  divPart2: 'HDFC Bank ••4417',
  in30DaysValue: '₹23.5k',
  statPart: 30,
  heldValue: '₹1,140',
  paidOutValue: '₹12.5k',
  recentTitle: 'Lately',
  recent: [
    sold('10K squad', '+₹474'),
    sold('Club cap', '+₹382'),
    {
      text: 'Payout account changed',
      meta: '••8891 → ••4417 · 15 Nov',
      lead: { k: 'io', dir: 'out', icon: 'edit' },
    },
  ],
};

export const manageMoney19Demo: ManageMoney19Record = {
  subPart: 'Riverside Runners',
  moneyAmount: '₹4,260',
  spanPart: 'Wed 18 Nov',
  hPart: '2 steps',
  tagPart: 3,
  barValue: 0.5,
  readyValue: '₹0',
  heldValue: '₹4,260',
  salesValue: '9',
  recentTitle: 'Lately',
  recent: ['10K squad', 'Club cap'].map((text) => ({
    ...sold(text, '+₹474'),
    lead: { k: 'io', dir: 'in', icon: 'lock' },
  })),
};

const tools: RowItem[] = [
  {
    text: 'Earnings',
    meta: '₹9,800 ready',
    lead: { k: 'tile', icon: 'wallet', tone: 'green' },
    chevron: true,
  },
  {
    text: 'Orders',
    meta: '2 to pack',
    lead: { k: 'tile', icon: 'box', tone: 'orange' },
    ends: [{ k: 'cnt', text: '2' }],
  },
];

export const wManage02Demo: WManage02List & WManage02Detail = {
  logoName: 'Riverside Runners',
  h: 'Riverside Runners',
  m: '1,204 members',
  rows1: tools,
  subPart: 'Riverside Runners',
  seg: 0,
  onSeg: () => undefined,
  chipLabels: ['7 days', '30 days', 'A year', 'Paid out'],
  chip: 1,
  onChip: () => undefined,
  rows2: lastDays,
  moneyAmount: '₹9,800',
  divPart1: 'HDFC Bank ••4417',
  divPart2: 'Wed 18 Nov',
  spanPart1: '₹23,452',
  spanPart2: 30,
  t17Part: 'Wed 18 Nov',
  steps,
};

export const tMan04Demo: TMan04List & TMan04Detail = {
  rows1: tools,
  subPart: 'Riverside Runners',
  seg: 0,
  onSeg: () => undefined,
  t20: '₹9,800',
  mPart1: 'HDFC Bank ••4417',
  mPart2: 'Wed 18 Nov',
  t202: '₹1,140',
  lastDaysTitle: 'Last 30 days',
  lastDays,
  row1Meta: '18% GST: ₹3,692',
  val: '₹23,452',
  steps,
};
