/*
 * Shows a creator how far the check of their sent details has come. reviewSteps turns the per-step
 * results of the submission into the rows of a progress list, and ReviewView feeds it the texts
 * and, where one is known, the name of the payout account. That account comes from the earnings
 * query, so the list is drawn before the answer is there and its bank line can change later. A
 * note below tells whether selling goes on, and names the held money if there is some.
 */
import { useQuery } from '@tanstack/react-query';

import type { CreatorVerification } from '@/contract/verification';
import { wholeRupees } from '@/core/format/money';
import { payoutAccount } from '@/core/format/payoutAccount';
import { useStrings } from '@/core/locale/useStrings';
import { earningsQuery } from '@/core/queries/earnings';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { Stack } from '@/kit/page/Stack';
import type { StepItem } from '@/kit/rows/StepLine';
import { EmptyState } from '@/kit/states/EmptyState';
import { Text } from '@/kit/text/Text';
import { useKeepTabBar } from '@/shell/tabs/useKeepTabBar';
import type { Strings } from '@/strings/Strings';

import { ManageSafe15Section1 as ReviewProgress } from '../designs/ManageSafe15Section1';
import { checkedAddress } from '../socialProof';
import { stepResult } from '../stepResult';
import { STEP_ORDER, type VerifyStep } from '../stepsDone';

/** What is checked already, what is checked now, and what comes. `bank` names the account that is known. */
export function reviewSteps(
  { submission, panLast4, legalName }: CreatorVerification,
  words: Strings['manageTab']['verify'],
  bank: string | null,
): StepItem[] {
  // Without a submission there are no checks, and the same code below still builds the list.
  const checks = submission?.checks;
  const passed = (step: VerifyStep) => stepResult(checks, step) === 'pass';
  // The first step in STEP_ORDER that has not passed is the one marked 'now'. If the first has
  // passed and the other three have not, the states are done, now, next, next. A later step that
  // has passed stays 'done' even while an earlier one is open. Once all have passed this is
  // undefined, and no row is 'now'.
  const current = STEP_ORDER.find((step) => !passed(step));
  const metaOf = (step: VerifyStep) => {
    if (step === 'social') {
      const address = checkedAddress(checks?.social_ownership?.detail);
      return address ? words.checking(address) : words.passed.social;
    }
    if (!passed(step)) return words.meta[step];
    if (step === 'identity' && panLast4) return words.passedPan(panLast4, legalName);
    // For any step but bank, and for a bank without a known name, this falls through to the
    // general text.
    return (step === 'bank' && bank) || words.passed[step];
  };
  return [
    ...STEP_ORDER.map((step): StepItem => {
      const name = words.short[step];
      return {
        title: passed(step) ? name : words.inReview(name),
        meta: metaOf(step),
        state: passed(step) ? 'done' : step === current ? 'now' : 'next',
      };
    }),
    { title: words.verifiedStep, meta: words.verifiedMeta, state: 'next' },
  ];
}

interface ReviewViewProps {
  v: CreatorVerification;
  held: number;
}

/** Everything was sent, and the platform looks at it. */
export function ReviewView({ v, held }: ReviewViewProps) {
  useKeepTabBar('studio');
  const { manageTab, today } = useStrings();
  const words = manageTab.verify;
  const account = useQuery(earningsQuery()).data?.payoutAccount;
  // Other kinds of payout account must not be named in the bank row, so they give null, as does a
  // query without data.
  const bank = account?.kind === 'bank' ? payoutAccount(account, today.upi, today.bank) : null;
  return (
    <Stack>
      <Card>
        <EmptyState bare flush kitIcon="clock" title={words.reviewTitle} body={words.reviewBody} />
      </Card>
      <ReviewProgress steps={reviewSteps(v, words, bank)} />
      <Note kitIcon="wallet">
        {v.canSell ? words.keepSelling : words.sellingOpensLater}
        {held > 0 ? (
          <>
            {' '}
            <Text weight="bold">{wholeRupees(held)}</Text>
            {words.heldThen}
          </>
        ) : null}
      </Note>
    </Stack>
  );
}
