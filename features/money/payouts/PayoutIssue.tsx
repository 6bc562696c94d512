/*
 * Explains a failed or reversed payout and offers the way to put it right. The card and the action
 * bar each choose their wording by status, treating whatever is not reversed as failed, so callers
 * should check `hasIssue` first. Both lead to the account page of the same community through
 * `useFix`. Once the matter is over, the card remains and the advice goes.
 */
import { useRouter } from 'expo-router';
import { View } from 'react-native';

import type { Payout } from '@/contract/earnings';
import { payoutAccount } from '@/core/format/payoutAccount';
import { rupees } from '@/core/format/rupees';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';

import {
  ManageMoney16ActionBar as FixAccountBar,
  ManageMoney16Card as FailedPayout,
  ManageMoney16Note as MoneyIsSafeNote,
  ManageMoney16Section2 as ToFixIt,
} from './designs/ManageMoney16';
import {
  ManageMoney17ActionBar as CheckAccountBar,
  ManageMoney17Card as ReversedPayout,
  ManageMoney17Note as ReversalNote,
  ManageMoney17Purpose as WhatReversedMeans,
} from './designs/ManageMoney17';

export const hasIssue = ({ status }: Payout) => status === 'failed' || status === 'reversed';

/**
 * Returns a handler rather than navigating, so both components can pass it straight to their
 * buttons.
 */
const useFix = (id: string) => {
  const router = useRouter();
  return () => router.push({ pathname: '/community/[id]/earnings/account', params: { id } });
};

interface PayoutIssueProps {
  payout: Payout;
  communityId: string;
  /** The money has gone out again: there is nothing left to put right. */
  isOver: boolean;
}

/** What went wrong with a payout, and how it is put right. */
export function PayoutIssue({ payout, communityId, isOver }: PayoutIssueProps) {
  const { earnings, today } = useStrings();
  const words = earnings.payout;
  const fix = useFix(communityId);
  const amount = rupees(payout.amountPaise);
  // A payout without a sending time is dated by the day it was scheduled for.
  const sent = shortDate(payout.sentAt ?? payout.scheduledFor);
  if (payout.status === 'reversed') {
    const what = (
      <ReversedPayout t17Part={amount} mPart1={sent} mPart2={shortDate(payout.returnedAt ?? '')} />
    );
    // The bare card is returned here, leaving out the explanation and note that call for action.
    if (isOver) return what;
    return (
      <View>
        {what}
        <WhatReversedMeans />
        <View style={{ marginTop: 12 }}>
          <ReversalNote />
        </View>
      </View>
    );
  }
  // The account text may be empty; `filter(Boolean)` then drops it, so the line shows the date
  // alone without a dangling separator.
  const account = payoutAccount(payout.account, today.upi, today.bank, true);
  const what = <FailedPayout t17Part={amount} m={[sent, account].filter(Boolean).join(' · ')} />;
  if (isOver) return what;
  return (
    <View style={{ gap: 12 }}>
      {what}
      <ToFixIt
        toFixItTitle={words.toFix}
        toFixIt={[
          {
            key: 'number',
            text: words.checkNumber,
            meta: words.checkNumberMeta,
            lead: { k: 'tile', icon: 'edit' },
            action: { label: words.fix, primary: true },
          },
        ]}
        onAction={fix}
      />
      <MoneyIsSafeNote />
    </View>
  );
}

interface IssueBarProps {
  payout: Payout;
  communityId: string;
  onHelp: () => void;
}

/**
 * Meant for a payout that is still open: `PayoutDetail` leaves this bar out once nothing needs
 * fixing.
 */
export function PayoutIssueBar({ payout, communityId, onHelp }: IssueBarProps) {
  const fix = useFix(communityId);
  return payout.status === 'reversed' ? (
    <CheckAccountBar onGetHelp={onHelp} onCheckAccount={fix} />
  ) : (
    <FixAccountBar onGetHelp={onHelp} onFixAccount={fix} />
  );
}
