/*
 * Shows how money moves from sales to the creator's account, as four steps under the day of the
 * next payout. The steps are built by a plain function that gets its words and weekday as
 * arguments and so needs no hooks; the component gathers those and passes the result to the card.
 * The short day format is shared with the other money views.
 */
import { useRouter } from 'expo-router';

import type { EarningsSummary } from '@/contract/earnings';
import { dateParts, weekdayLong } from '@/core/format/dates/dayWords';
import { payoutNowStep } from '@/core/format/ledgerLines';
import { wholeRupees } from '@/core/format/money';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import type { StepItem } from '@/kit/rows/StepLine';
import { useCommunityParams } from '@/shell/communities/communityParams';
import type { Strings } from '@/strings/Strings';

import { WManage02DcolCol2Card as PayoutDayCard } from './designs/WManage02';

/** "Wed 30 Dec", in the phone's own zone. */
export function payoutDay(at: string, hindi: boolean) {
  // The weekday is formatted apart from the day and month and joined with one space, so the locale
  // puts no punctuation of its own between them.
  const style = { locale: hindi ? 'hi' : 'en' };
  return `${dateParts(at, { weekday: 'short' }, style)} ${dateParts(at, { day: 'numeric', month: 'short' }, style)}`;
}

export const payoutWeekday = (at: string, hindi: boolean) => weekdayLong(at, { locale: hindi ? 'hi' : 'en' });

interface NextPayoutProps {
  e: EarningsSummary;
  /** Nothing while no account is set. */
  account?: string | null;
  heldWhy?: string | null;
}

/** The way from sales to the creator's account. */
export function nextPayoutSteps(
  { e, account, heldWhy }: NextPayoutProps,
  money: Strings['manageTab']['wide']['money'],
  weekday: string,
): StepItem[] {
  // An index into the steps below, so their order must agree with what payoutNowStep counts.
  const now = payoutNowStep(e);
  // Reads as amount, dot, reason. A missing reason is filtered out first, so no loose dot is left
  // behind.
  const held = [wholeRupees(e.heldPaise), heldWhy].filter(Boolean).join(' · ');
  const steps = [
    { title: money.salesIn, meta: money.salesInMeta(wholeRupees(e.salesLast30Paise)) },
    { title: money.held, meta: e.heldPaise > 0 ? held : money.nothingHeld },
    { title: money.ready, meta: money.readyMeta(wholeRupees(e.availablePaise)) },
    { title: account ? money.paidTo(account) : money.paidToNone, meta: money.paidWhen(weekday) },
  ];
  // With now at 2, steps 0 and 1 are done and get a check, step 2 is the current one and step 3
  // comes next.
  return steps.map((step, at): StepItem => {
    if (at < now) return { ...step, state: 'done', mark: 'check' };
    return { ...step, state: at === now ? 'now' : 'next' };
  });
}

export function NextPayout(props: NextPayoutProps) {
  const { e, account } = props;
  const router = useRouter();
  // The community comes from useCommunityParams and not from a prop, so this must be drawn where
  // those params are available.
  const { id } = useCommunityParams();
  const { money } = useStrings().manageTab.wide;
  const hindi = useLocale() === 'hi';
  const { nextRunAt } = e.payout;
  return (
    <PayoutDayCard
      t17Part={payoutDay(nextRunAt, hindi)}
      steps={nextPayoutSteps(props, money, payoutWeekday(nextRunAt, hindi))}
      onChangePayoutAccount={() =>
        router.push({ pathname: '/community/[id]/earnings/account', params: { id } })
      }
      buttons={{ onChangePayoutAccount: { on: 'card', title: account ? money.change : money.add } }}
    />
  );
}
