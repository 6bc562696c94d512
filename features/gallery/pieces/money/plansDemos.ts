import type { ManageMoney04Record } from '@/features/money/plans/designs/ManageMoney04';
import type { ManageMoney07Record } from '@/features/money/plans/designs/ManageMoney07';
import type { ManageMoney14Record } from '@/features/money/plans/designs/ManageMoney14';

const photo = (name: string, uri?: string) => ({ k: 'photo', name, uri }) as const;

export const manageMoney04Demo: ManageMoney04Record = {
  subPart: 'Riverside Runners',
  h: '10K squad',
  mPart1: '₹499 a month',
  mPart2: '2 groups',
  payingValue: '48',
  aMonthValue: '₹24k',
  overdueValue: '3',
  onEdit: () => undefined,
  rows1: [
    {
      text: 'When somebody wants to leave',
      meta: '20% off the next 3 payments',
      lead: { k: 'tile', icon: 'gift', tone: 'green' },
      chevron: true,
    },
  ],
  overdueTitle: 'Overdue · 3',
  overdue: [
    { text: 'Neha Kulkarni', meta: '10K squad · failed 12 May' },
    { text: 'Imran Shaikh', meta: '10K squad · failed 10 May' },
    { text: 'Divya Nair', meta: '10K squad · 2 days left' },
  ].map((row) => ({ ...row, lead: photo(row.text), action: { label: 'Remind' } })),
};

export const manageMoney14Demo: Omit<ManageMoney14Record, 'onChip'> = {
  subPart: 'Riverside Runners',
  chip: 0,
  chipCounts: [52, 44, 3, 2, 1, 2],
  rows1: [
    {
      text: 'Shabnam Ansari',
      meta: '₹499 a month · renews 3 Jun',
      lead: photo('Shabnam Ansari', '/v1/public/assets/7d36405e-07e1-5879-a72f-dde8ce733b9e'),
      ends: [{ k: 'tag-green', text: 'Active' }],
    },
    {
      text: 'Imran Shaikh',
      meta: 'First payment 28 May',
      lead: { k: 'tile', letters: 'IS', tone: 'blue' },
      ends: [{ k: 'tag', text: 'Trial' }],
    },
    {
      text: 'Divya Nair',
      meta: 'Payment declined 19 May',
      lead: { k: 'tile', letters: 'DN', tone: 'gold' },
      ends: [{ k: 'tag-red', text: 'Past due' }],
    },
    {
      text: 'Kabir Anand',
      meta: 'Group closes 24 May',
      lead: { k: 'tile', letters: 'KA', tone: 'green' },
      ends: [{ k: 'tag-gold', text: 'Grace' }],
    },
  ],
};

export const manageMoney07Demo: Omit<ManageMoney07Record, 'onSeg'> = {
  subPart: 'Riverside Runners',
  failedCount: 2,
  dueSoonCount: 3,
  savedCount: 1,
  seg: 0,
  rows1: [
    {
      text: 'Divya Nair · ₹499',
      meta: 'The bank declined it',
      lead: photo('Divya Nair'),
      ends: [{ k: 'tag-red', text: 'Failed' }],
    },
    {
      text: 'Kabir Anand · ₹499',
      meta: '2 days left to pay',
      lead: photo('Kabir Anand'),
      ends: [{ k: 'tag-gold', text: 'Grace' }],
    },
  ],
  steps: [
    { title: 'We try the payment again', meta: 'Three times in the first days', state: 'done' },
    { title: 'We write to the member', meta: 'With a way to pay', state: 'done' },
    { title: 'The group closes for them', meta: '7 days after the payment was due', state: 'next' },
  ],
  whatWeDoForYou: [
    {
      text: 'When somebody wants to leave',
      meta: '20% off the next 3 payments',
      lead: { k: 'tile', icon: 'gift', tone: 'gold' },
      action: { label: 'Change' },
    },
  ],
};
