/*
 * Shows a single payout with its steps, any problem and the lines it adds up from. The payout is
 * looked up by the route's id among the listed payouts, and its statement is requested once it has
 * been found. The earnings summary adds the current account and next run, which help decide
 * whether a problem is still open. That decision drives the footer, the issue card and the notes,
 * so they agree with each other. Until the payout is found, the loading page stands in.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { View } from 'react-native';

import type { PayoutStatement } from '@/contract/earnings';
import { ApiError } from '@/core/api/ApiError';
import { fmt } from '@/core/format/fmt';
import { rupees } from '@/core/format/rupees';
import { shortDate } from '@/core/format/shortDate';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { earningsQuery } from '@/core/queries/earnings';
import { useMutation } from '@/core/writes/useMutation';
import { ManagePage } from '@/features/studio/ManagePage';
import { ManagePageLoading } from '@/features/studio/ManagePageLoading';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';
import type { RowItem } from '@/kit/design/RowItem';
import { showToast } from '@/kit/dialogs/showToast';
import { StepCard } from '@/kit/money/StepCard';
import { ListState } from '@/kit/states/ListState';
import { useCommunityParams } from '@/shell/communities/communityParams';
import { useKeepTabBar } from '@/shell/tabs/useKeepTabBar';

import { payoutDay } from '../earnings/NextPayout';
import { payoutHelp } from '../payoutHelp';
import { ManageMoney02Section1 as WhatItIsMadeOf } from './designs/ManageMoney02';
import { saveStatement } from './payoutFiles';
import { hasIssue, PayoutIssue, PayoutIssueBar } from './PayoutIssue';
import { payoutSteps, withCheck } from './payoutSteps';
import { needsFix } from './sentAgain';
import { payoutStatementQuery, usePayout } from './usePayout';

/** The lines of one kind together: their sum, signed as the money went. */
function madeOf({ lines }: PayoutStatement, words: Record<string, string>): RowItem[] {
  // Groups keep the order in which their kind first appears. Three lines of one kind with 50000,
  // 20000 and −10000 paise become one row: the label followed by "· 3", direction in, and a plus
  // sign before the rupees for 60000 paise.
  return [...Map.groupBy(lines, ({ kind }) => kind)].map(([kind, own]) => {
    const paise = own.reduce((sum, { amountPaise }) => sum + amountPaise, 0);
    // The sign moves into the direction and the prefix, so the amount itself is formatted from its
    // absolute value. A sum of exactly zero counts as in.
    const dir = paise < 0 ? 'out' : 'in';
    return {
      key: kind,
      text: own.length > 1 ? `${words[kind] ?? kind} · ${own.length}` : (words[kind] ?? kind),
      lead: { k: 'io', dir },
      ends: [{ k: `val-${dir}`, text: `${paise < 0 ? '−' : '+'}${rupees(Math.abs(paise))}` }],
    };
  });
}

/** One payout: where it is, what is wrong with it, and what it is made of. */
export function PayoutDetail() {
  useKeepTabBar('studio');
  const router = useRouter();
  const strings = useStrings();
  const {
    convMoney,
    earnings,
    manageTab: { home },
  } = strings;
  const { id, payoutId = '' } = useCommunityParams();
  const { payout, payouts, sentAgain, query, isMissing } = usePayout(payoutId);
  const hindi = useLocale() === 'hi';
  const summary = useQuery(earningsQuery()).data;
  // Waits for the payout, so an id that is not in the list never leads to a statement request.
  const made = useQuery({ ...payoutStatementQuery(payoutId), enabled: payout !== undefined });
  const statement = made.data;
  const save = useMutation({
    // Without a statement this resolves without saving anything. The button is drawn only when the
    // statement has lines, so a press normally finds one.
    mutationFn: async () => statement && saveStatement(statement, earnings.line),
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  const onHelp = () => router.push(payoutHelp);
  if (!payout) {
    // A payout known to be missing gets a 404 of its own, as the list query did not fail.
    // Otherwise the query's error is passed on, and it is null while loading. Retrying continues
    // with the next page if some pages have arrived, and starts over if none have.
    const error = isMissing ? new ApiError('payout.not_found', '', 404) : query.error;
    return (
      <ManagePageLoading
        title={convMoney.manageMoney15.titlePayouts}
        communityId={id}
        section={home.money}
        error={error}
        onRetry={() => void (query.data ? query.fetchNextPage() : query.refetch())}
      />
    );
  }
  const isOpen = needsFix(payout, payouts, summary?.payoutAccount);
  // True for a failed or reversed payout that needs no fix any more but has not gone out again
  // either. The note then names the next run, so it also waits for the summary. Once `sentAgain`
  // is set, the note with that date takes its place.
  const isPutRight = hasIssue(payout) && !isOpen && !sentAgain;
  return (
    <ManagePage
      title={fmt(convMoney.manageMoney02.titlePayout0, rupees(payout.amountPaise))}
      communityId={id}
      section={home.money}
      purpose={hasIssue(payout) ? null : convMoney.manageMoney02.purposeWhereThisPayout}
      footer={isOpen ? <PayoutIssueBar payout={payout} communityId={id} onHelp={onHelp} /> : undefined}
    >
      <View style={{ gap: 12 }}>
        {hasIssue(payout) ? <PayoutIssue payout={payout} communityId={id} isOver={!isOpen} /> : null}
        {sentAgain ? (
          <Note tone="mint" kitIcon="check" text={earnings.payout.sentAgain(shortDate(sentAgain))} />
        ) : null}
        {isPutRight && summary ? (
          <Note
            tone="mint"
            kitIcon="check"
            text={earnings.payout.toNewAccount(payoutDay(summary.payout.nextRunAt, hindi))}
          />
        ) : null}
        <StepCard steps={payoutSteps(payout, statement, strings, sentAgain ? null : onHelp).map(withCheck)} />
        {statement?.lines.length ? (
          <>
            <WhatItIsMadeOf
              whatItIsMadeOfTitle={earnings.payout.madeOf}
              whatItIsMadeOf={madeOf(statement, earnings.line)}
            />
            <Button
              variant="secondary"
              kitIcon="download"
              title={earnings.payout.saveStatement}
              onPress={() => save.mutate()}
            />
          </>
        ) : (
          <ListState query={made} />
        )}
      </View>
    </ManagePage>
  );
}
