// Samples for the gallery: nothing in them is anybody's.
import type { RowItem } from '@/kit/design/RowItem';

import type { DialogE20Record } from '@/features/money/payouts/designs/DialogE20';
import type { ManageMoney02Record } from '@/features/money/payouts/designs/ManageMoney02';
import type { ManageMoney15Record } from '@/features/money/payouts/designs/ManageMoney15';
import type { ManageMoney16Record } from '@/features/money/payouts/designs/ManageMoney16';
import type { ManageMoney17Record } from '@/features/money/payouts/designs/ManageMoney17';
import type { ManageMoney20Record } from '@/features/money/payouts/designs/ManageMoney20';

const subPart = 'Riverside Runners';

export const dialogE20Demo: Omit<DialogE20Record, 'dialogOpen' | 'onCloseDialog'> = {
  subPart,
  purposePart: '₹9,800',
  accountHolderValue: 'Meera Joshi',
  accountNumberValue: '•••• •••• 4417',
  iFSCValue: 'HDFC0000128 · HDFC Bank, Pune',
  dialogBodyPart1: 3,
  dialogBodyPart2: 'Wed 18 Nov',
  dialogBodyPart3: '₹9,800',
};

export const manageMoney20Demo: ManageMoney20Record = {
  subPart,
  purposePart: '₹9,800',
  mPart: '₹1 lakh',
  uPIIDValue: 'meera@okbank',
  nameAtTheBankValue: 'Meera Joshi',
  steps: [
    { title: 'Added', meta: '15 Nov, 10:20 am', state: 'done', mark: 'check' },
    { title: 'We check it', meta: 'Takes a minute', state: 'now' },
    { title: 'Ready for payouts', meta: 'From 18 Nov', state: 'next' },
  ],
};

export const manageMoney02Demo: ManageMoney02Record = {
  titlePart: '₹9,800',
  subPart,
  steps: [
    { title: 'Earned 4 – 11 Nov', meta: '21 sales', state: 'done' },
    { title: 'Sent on 11 Nov', meta: 'UTR HDFCN52020110417', state: 'done' },
    { title: 'Late', meta: 'Banks can take 7 working days', state: 'now' },
    { title: 'In HDFC Bank ••4417', state: 'next' },
  ],
  whatItIsMadeOfTitle: 'What it is made of',
  whatItIsMadeOf: [
    { text: 'Sales', lead: { k: 'io', dir: 'in' }, ends: [{ k: 'val-in', text: '+₹10,734' }] },
    { text: 'Fee, 5%', lead: { k: 'io', dir: 'out' }, ends: [{ k: 'val-out', text: '−₹536' }] },
    { text: '1 refund', lead: { k: 'io', dir: 'out' }, ends: [{ k: 'val-out', text: '−₹398' }] },
  ],
};

export const manageMoney16Demo: ManageMoney16Record = {
  titlePart: '₹980',
  subPart,
  t17Part: '₹980',
  m: '11 Nov · HDFC Bank ••4417',
  steps: [
    { title: 'Sent to your bank', meta: '11 Nov', state: 'done' },
    { title: 'Your bank said no', meta: 'The number and the name differ', state: 'now' },
    { title: 'We try again on 18 Nov', meta: 'Once the account is fixed', state: 'next' },
  ],
  toFixItTitle: 'To fix it',
  toFixIt: [
    {
      text: 'Check the account number',
      lead: { k: 'tile', icon: 'edit' },
      action: { label: 'Fix', primary: true },
    },
    { text: 'Add another account', lead: { k: 'tile', icon: 'plus' }, action: { label: 'Add' } },
  ],
};

export const manageMoney17Demo: ManageMoney17Record = {
  titlePart: '₹980',
  subPart,
  t17Part: '₹980',
  mPart1: '11 Nov',
  mPart2: '13 Nov',
  steps: [
    { title: 'Paid to HDFC Bank ••4417', meta: 'UTR HDFCN52020110417', state: 'done' },
    { title: 'Your bank sent it back', meta: 'The account is closed or frozen', state: 'done' },
    { title: 'Back in your balance', meta: 'It joins the next payout', state: 'now' },
    { title: 'Goes out again once the account works', state: 'next' },
  ],
};

const payout = (
  text: string,
  meta: string,
  k: 'tag' | 'tag-gold' | 'tag-green' | 'tag-red',
  tag: string,
): RowItem => ({
  text,
  meta,
  lead: { k: 'io', dir: k === 'tag-green' ? 'in' : 'out' },
  ends: [{ k, text: tag }],
});

export const manageMoney15Demo: Omit<ManageMoney15Record, 'chip' | 'onChip'> = {
  subPart,
  purposePart1: 'Wednesday',
  purposePart2: '11:00 am',
  t20: '₹9,800 · tonight',
  mPart: 'HDFC Bank ••4417',
  chipCounts: [null, 1, 2, 2],
  novemberTitle: 'November',
  november: [
    payout('₹9,800', 'Tonight', 'tag', 'Next'),
    payout('₹7,140', 'With the bank', 'tag-gold', 'On its way'),
    payout('₹8,260', 'UTR HDFCN52020110417', 'tag-green', 'Paid'),
  ],
  octoberTitle: 'October',
  october: [
    payout('₹980', 'The bank said no', 'tag-red', 'Failed'),
    payout('₹2,300', 'Back in your balance', 'tag-gold', 'Came back'),
  ],
};
