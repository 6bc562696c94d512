/*
 * Decides what is shown about the next payout: the amount with its account and day, the same block
 * inside a paused view, or the way through verification. One function picks the case from the
 * summary, another finds the words that replace account and day when these don't apply. Both are
 * exported, so the tablet layouts follow the same rules. The verification case splits again, into
 * a request that is already pending and steps that may still be open.
 */
import { useInfiniteQuery, useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { type PropsWithChildren, useState } from 'react';
import { View } from 'react-native';

import type { EarningsSummary, Payout } from '@/contract/earnings';
import { platformTime } from '@/core/clock/platformTime';
import { goesOutPaise } from '@/core/format/ledgerLines';
import { shortRupees, wholeRupees } from '@/core/format/money';
import { shortDate } from '@/core/format/shortDate';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { myPayoutsQuery } from '@/core/queries/earnings';
import { socialAccountsQuery, verificationQuery } from '@/core/queries/me';
import { connectedAccount, socialProofOf } from '@/features/verification/socialProof';
import { STEP_ORDER, stepsDone } from '@/features/verification/stepsDone';
import { useVerificationDraft } from '@/features/verification/useVerificationDraft';
import { Card } from '@/kit/cards/Card';
import { MoneyCard } from '@/kit/cards/MoneyCard';
import { ProgressBar } from '@/kit/figures/ProgressBar';
import { Text } from '@/kit/text/Text';
import { toHref } from '@/shell/toHref';
import type { Strings } from '@/strings/Strings';

import { payoutHelp } from '../payoutHelp';
import { needsFix } from '../payouts/sentAgain';
import { usePayouts } from '../payouts/usePayout';
import { ManageMoney01Block3 as ReadyToPayOut } from './designs/ManageMoney01';
import {
  ManageMoney18Block2 as AccountChanged,
  ManageMoney18Block4 as EarnedHeldPaid,
} from './designs/ManageMoney18';
import {
  ManageMoney19Block2 as VerifyToGetPaid,
  ManageMoney19Block4 as ReadyHeldSold,
  ManageMoney19Card as StepsToVerify,
} from './designs/ManageMoney19';
import { payoutDay } from './NextPayout';

/**
 * 24 × 60 × 60 × 1000 milliseconds.
 */
const DAY_MS = 86_400_000;

type MoneyWords = Strings['manageTab']['wide']['money'];

interface ReadyMoneyProps {
  e: EarningsSummary;
  communityId: string;
  /** Where payouts go; nothing while no account is set. */
  account: string | null;
}

/** What holds money back, if anything does. */
export const heldBackBy = ({ payout }: EarningsSummary) => {
  // Verification is tested before the pause. When money waits on verification while payouts are
  // paused too, the answer is verification and the pause isn't shown.
  if (payout.waitingOnVerificationPaise > 0) return 'verification';
  return payout.state === 'paused' ? 'pause' : null;
};

/**
 * What stands in place of the account and the day of the next payout, where one of them or the money is missing, or the
 * money that went out last came back.
 */
export function insteadOfDay(
  e: EarningsSummary,
  account: string | null,
  words: MoneyWords,
  payouts: readonly Payout[] = [],
) {
  // The order of the checks is their rank: money owed hides a missing account, a missing account
  // hides a payout that came back, and that one hides a zero amount. With 0 paise to go out, an
  // account set and a returned payout of 50000 paise, the result names the ₹500 that came back.
  // Undefined leaves account and day in place.
  const paise = goesOutPaise(e);
  if (paise < 0) return words.owed;
  if (!account) return words.paidToNone;
  // Each payout is judged against the whole list and the current payout account. The first match
  // is the one named, so the order of the list matters.
  const failed = payouts.find((payout) => needsFix(payout, payouts, e.payoutAccount));
  if (failed) return words.cameBack(wholeRupees(failed.amountPaise));
  return paise === 0 ? words.paidTo(account) : undefined;
}

/**
 * Fetches the payouts itself, so callers need only the summary and the account. It is a hook and
 * has to run before any early return, as ReadyMoney does it.
 */
export function useInsteadOfDay(e: EarningsSummary, account: string | null) {
  const { money } = useStrings().manageTab.wide;
  return insteadOfDay(e, account, money, usePayouts(false).payouts);
}

/** What goes out next, or what it waits for. */
export function ReadyMoney(props: ReadyMoneyProps) {
  const { e, account } = props;
  const hindi = useLocale() === 'hi';
  const instead = useInsteadOfDay(e, account);
  const why = heldBackBy(e);
  if (why === 'verification') return <Unverified {...props} />;
  // Built once as an element, so the same block can stand alone or be the child of the paused
  // view.
  const ready = (
    <ReadyToPayOut
      moneyAmount={wholeRupees(goesOutPaise(e))}
      divPart1={account ?? ''}
      divPart2={payoutDay(e.payout.nextRunAt, hindi)}
      div={instead}
    />
  );
  return why === 'pause' ? <Paused {...props}>{ready}</Paused> : ready;
}

function Paused({ e, communityId, children }: PropsWithChildren<ReadyMoneyProps>) {
  const router = useRouter();
  const pages = useInfiniteQuery(myPayoutsQuery()).data?.pages ?? [];
  // The pause is read from the first page. Until that has loaded, or when it names no pause, the
  // banner is left out and the rest is still drawn.
  const pause = pages[0]?.accountChangePause;
  const { pauseDays } = e.payout;
  // The initialiser runs once at mount, so the edge of the 30 days stays put over later renders
  // and doesn't creep forward with the clock.
  const [since] = useState(() => platformTime() - 30 * DAY_MS);
  // Payouts count by the day they were scheduled for, and only once settled. One scheduled exactly
  // at the edge is left out, and so is a date that can't be parsed, since NaN fails the
  // comparison.
  const paidOut = pages
    .flatMap(({ payouts }) => payouts)
    .filter(({ status, scheduledFor }) => status === 'settled' && Date.parse(scheduledFor) > since)
    .reduce((sum, { amountPaise }) => sum + amountPaise, 0);
  return (
    <View style={{ gap: 12 }}>
      {pause ? (
        <AccountChanged
          hPart1={pauseDays}
          hPart2={shortDate(pause.until)}
          mPart={shortDate(pause.changedAt)}
          onBanner={() =>
            router.push({ pathname: '/community/[id]/earnings/account', params: { id: communityId } })
          }
          onNotMeGetHelp={() => router.push(payoutHelp)}
        />
      ) : null}
      {children}
      <EarnedHeldPaid
        in30DaysValue={shortRupees(e.earnedLast30Paise)}
        statPart={30}
        heldValue={shortRupees(e.heldPaise)}
        paidOutValue={shortRupees(paidOut)}
      />
    </View>
  );
}

/**
 * Shared by both unverified views, so the figures stay the same when a request moves from open
 * steps to pending.
 */
const Sums = ({ e }: Pick<ReadyMoneyProps, 'e'>) => (
  <ReadyHeldSold
    readyValue={shortRupees(e.availablePaise)}
    heldValue={shortRupees(e.heldPaise)}
    salesValue={shortRupees(e.salesLast30Paise)}
  />
);

/** All is sent: there is nothing left to do but wait. */
function BeingChecked({ e }: Pick<ReadyMoneyProps, 'e'>) {
  const { convMoney, manageTab } = useStrings();
  const { reviewTitle, reviewBody } = manageTab.verify;
  return (
    <View style={{ gap: 12 }}>
      <MoneyCard
        kicker={convMoney.manageMoney19.moneyKickerHeldUntilYou}
        amount={wholeRupees(e.payout.waitingOnVerificationPaise)}
      />
      <Card style={{ gap: 8 }}>
        <Text variant="rowTitle">{reviewTitle}</Text>
        <ProgressBar value={1} accessibilityLabel={reviewTitle} />
        <Text variant="m">{reviewBody}</Text>
      </Card>
      <Sums e={e} />
    </View>
  );
}

function Unverified({ e }: ReadyMoneyProps) {
  const router = useRouter();
  const { earnings } = useStrings();
  const hindi = useLocale() === 'hi';
  // False while the query has no data yet, so the view with the steps is what shows until the
  // status arrives.
  const isSent = useQuery(verificationQuery()).data?.status === 'pending';
  const accounts = useQuery(socialAccountsQuery()).data;
  const draft = useVerificationDraft((store) => store.draft);
  // The social step needs more than the draft: its proof is worked out from the draft together
  // with the connected account. It is therefore passed to stepsDone as a separate flag.
  const complete = stepsDone(draft, socialProofOf(draft, connectedAccount(accounts)) !== null);
  const done = STEP_ORDER.filter((key) => complete[key]).length;
  // With, say, five steps and three of them complete, two are left, the bar stands at 3/5 and the
  // tag gets 3.
  const left = STEP_ORDER.length - done;
  // A pending request wins over whatever the draft still lacks. The return sits below the hooks so
  // that each render runs the same ones.
  if (isSent) return <BeingChecked e={e} />;
  // With no step left, a full bar replaces the list of steps, so stepsLeft isn't asked for a text
  // about zero.
  return (
    <View>
      <VerifyToGetPaid
        moneyAmount={wholeRupees(e.payout.waitingOnVerificationPaise)}
        spanPart={payoutDay(e.payout.nextRunAt, hindi)}
        onVerifyNow={() => router.push(toHref('/verification'))}
      />
      {left > 0 ? (
        <StepsToVerify
          hPart={earnings.stepsLeft(left)}
          tagPart={left + 1}
          barValue={done / STEP_ORDER.length}
        />
      ) : (
        <Card style={{ gap: 8 }}>
          <Text variant="rowTitle">{earnings.allFilled}</Text>
          <ProgressBar value={1} accessibilityLabel={earnings.allFilled} />
        </Card>
      )}
      <View style={{ marginTop: 12 }}>
        <Sums e={e} />
      </View>
    </View>
  );
}
