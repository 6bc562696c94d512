/*
 * Lists the creator's payouts by month, with chips to narrow them, a card for the coming one and a
 * button to save them all. Payouts and the earnings summary are loaded separately: the page waits
 * for the first, while the second fills in the run time and the current account when it arrives.
 * The selected chip picks a filter, the kept payouts are grouped by month, and each is turned into
 * a row that opens its detail page. Whatever depends on the full list waits for the last page.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { View } from 'react-native';

import type { Payout, PayoutAccount } from '@/contract/earnings';
import { monthYear } from '@/core/format/dates/dayWords';
import { fmt } from '@/core/format/fmt';
import { payoutAccount } from '@/core/format/payoutAccount';
import { rupees } from '@/core/format/rupees';
import { shortDate, timeOf } from '@/core/format/shortDate';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { earningsQuery } from '@/core/queries/earnings';
import { useMutation } from '@/core/writes/useMutation';
import { ManagePage } from '@/features/studio/ManagePage';
import { ManagePageLoading } from '@/features/studio/ManagePageLoading';
import { TopButton } from '@/kit/buttons/TopButton';
import { Note } from '@/kit/cards/Note';
import type { EndKind, RowItem } from '@/kit/design/RowItem';
import { showToast } from '@/kit/dialogs/showToast';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { EmptyState } from '@/kit/states/EmptyState';
import { NextPageFoot } from '@/kit/states/NextPageFoot';
import { useCommunityParams } from '@/shell/communities/communityParams';
import { useKeepTabBar } from '@/shell/tabs/useKeepTabBar';
import type { Strings } from '@/strings/Strings';

import { payoutDay, payoutWeekday } from '../earnings/NextPayout';
import {
  ManageMoney15Card as ComingPayout,
  ManageMoney15Chips as PayoutChips,
  ManageMoney15Section1 as PayoutsOfMonth,
} from './designs/ManageMoney15';
import { dayOf, savePayouts } from './payoutFiles';
import { needsFix } from './sentAgain';
import { usePayouts } from './usePayout';

type State = keyof Strings['earnings']['payout']['states'];

/**
 * Lateness matters only while a payout is processing: a late one in that status becomes `late`,
 * whereas a failed payout stays `failed` even if it is flagged late.
 */
const stateOf = ({ status, late }: Payout): State => (status === 'processing' && late ? 'late' : status);

/** What each chip keeps, in their order. */
const FILTERS: ((payout: Payout, all: readonly Payout[], account?: PayoutAccount | null) => boolean)[] = [
  () => true,
  ({ status }) => status === 'settled',
  needsFix,
  ({ status }) => status === 'scheduled' || status === 'processing',
];

/**
 * Typed as a record over `State`, so a state added to the strings will not compile until it has a
 * look here.
 */
const LOOKS: Record<State, { end: EndKind; icon: KitIconName; dir: 'in' | 'out' }> = {
  scheduled: { end: 'tag', icon: 'cal', dir: 'out' },
  processing: { end: 'tag-gold', icon: 'clock', dir: 'out' },
  late: { end: 'tag-gold', icon: 'clock', dir: 'out' },
  settled: { end: 'tag-green', icon: 'check', dir: 'in' },
  failed: { end: 'tag-red', icon: 'alert', dir: 'out' },
  reversed: { end: 'tag-gold', icon: 'refresh', dir: 'out' },
};

/** Every transfer to the creator, month by month. */
export function PayoutsScreen() {
  useKeepTabBar('studio');
  const { id } = useCommunityParams();
  const router = useRouter();
  const {
    convMoney,
    earnings,
    manageTab: { home },
    today,
  } = useStrings();
  const hindi = useLocale() === 'hi';
  // The position in `FILTERS`, not an id: the chips must stay in the same order as the filters,
  // and 0 keeps everything.
  const [chip, setChip] = useState(0);
  const summary = useQuery(earningsQuery()).data;
  // Counts and months are only right once all payouts are there.
  const { query, payouts } = usePayouts(true);
  const save = useMutation({
    mutationFn: () => savePayouts(payouts),
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  const words = earnings.payout;
  const title = convMoney.manageMoney15.titlePayouts;
  // Tests the data rather than the loading flag, so payouts that are already there stay on screen
  // during a later refetch.
  if (!query.data)
    return (
      <ManagePageLoading
        title={title}
        communityId={id}
        section={home.money}
        error={query.error}
        onRetry={() => void query.refetch()}
      />
    );

  const rowOf = (payout: Payout): RowItem => {
    // The derived state, not the raw status, picks both the look and the tag's words, so a late
    // payout gets its own label.
    const state = stateOf(payout);
    // One that a newer platform has added has no words here, and must not take the others away.
    const look = Object.hasOwn(LOOKS, state) ? LOOKS[state] : null;
    // A state without a look still gets its amount, date and account, with a clock, the outward
    // direction and no tag.
    return {
      key: payout.id,
      text: rupees(payout.amountPaise),
      meta: [shortDate(dayOf(payout)), payoutAccount(payout.account, today.upi, today.bank, true)]
        .filter(Boolean)
        .join(' · '),
      lead: { k: 'io', dir: look?.dir ?? 'out', icon: look?.icon ?? 'clock' },
      ends: look ? [{ k: look.end, text: words.states[state] }] : [],
    };
  };
  // Partial lists would give wrong totals and an incomplete file, so the chip counts and the save
  // button wait for this. So does the note that nothing matches, since a later page might still
  // hold a match.
  const isAll = !query.hasNextPage;
  // Uses the same day as the row's own date, so a payout sits under the month that its row shows.
  const monthOf = (payout: Payout) => monthYear(dayOf(payout), { locale: hindi ? 'hi' : 'en' });
  // The index has to be one of the positions in `FILTERS`. The whole list goes along with each
  // payout, because `needsFix` judges a payout against the others and the current account.
  const keptBy = (at: number) =>
    payouts.filter((payout) => FILTERS[at]!(payout, payouts, summary?.payoutAccount));
  // Months appear in the order their first payout has in the list; nothing is sorted here. Two
  // kept payouts in May followed by one in April give two sections, and a month with none kept
  // gets no heading.
  const months = Map.groupBy(keptBy(chip), monthOf);
  // Searched in all loaded payouts, not the filtered ones, so the card for the coming payout stays
  // whichever chip is chosen. With several scheduled, the first in list order is shown.
  const next = payouts.find(({ status }) => status === 'scheduled');
  // Undefined until the summary has loaded, and the line under the title is left out for that
  // time.
  const runAt = summary?.payout.nextRunAt;
  return (
    <ManagePage
      title={title}
      communityId={id}
      section={home.money}
      purpose={
        runAt &&
        fmt(convMoney.manageMoney15.purposeEveryTransferZelmora, payoutWeekday(runAt, hindi), timeOf(runAt))
      }
      right={
        payouts.length > 0 && isAll ? (
          <TopButton kitIcon="download" label={words.savePayouts} onPress={() => save.mutate()} />
        ) : undefined
      }
    >
      {payouts.length === 0 ? (
        <EmptyState kitIcon="wallet" title={words.none} body={words.noneBody} />
      ) : (
        <View style={{ gap: 16 }}>
          {next ? (
            <ComingPayout
              t20={`${rupees(next.amountPaise)} · ${payoutDay(next.scheduledFor, hindi)}`}
              mPart={payoutAccount(next.account, today.upi, today.bank, true) ?? earnings.yourAccount}
            />
          ) : null}
          <PayoutChips
            chip={chip}
            onChip={setChip}
            chipCounts={FILTERS.map((_, at) => (at > 0 && isAll ? keptBy(at).length : null))}
          />
          {[...months].map(([month, own]) => (
            <PayoutsOfMonth
              flush
              key={month}
              novemberTitle={month}
              november={own.map(rowOf)}
              onOpen={({ key }) =>
                router.push({
                  pathname: '/community/[id]/earnings/payouts/[payoutId]',
                  params: { id, payoutId: key! },
                })
              }
            />
          ))}
          {months.size === 0 && isAll ? <Note tone="meta" kitIcon="info" text={words.noneOfKind} /> : null}
          <NextPageFoot query={query} />
        </View>
      )}
    </ManagePage>
  );
}
