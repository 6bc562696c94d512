import { StyleSheet, View } from 'react-native';

import type { Payout, PayoutStatement } from '@/contract/earnings';
import { payoutAccount } from '@/core/format/payoutAccount';
import { shortDate } from '@/core/format/shortDate';
import { Button } from '@/kit/buttons/Button';
import type { StepItem } from '@/kit/rows/StepLine';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import type { Strings } from '@/strings/Strings';

/** A done step shows that it is. */
export const withCheck = (step: StepItem): StepItem =>
  step.state === 'done' ? { mark: 'check', ...step } : step;

/** The part up to the colon warns. */
export function LateTitle({ words }: { words: string }) {
  const { c } = useTheme();
  const end = words.indexOf(':') + 1;
  return (
    <Text style={typeStyle('heading')}>
      {end ? <Text style={[typeStyle('row'), { color: c.red.ink }]}>{words.slice(0, end)}</Text> : null}
      {words.slice(end)}
    </Text>
  );
}

const HelpButton = ({ title, onPress }: { title: string; onPress: () => void }) => (
  <View style={styles.help}>
    <Button variant="mini" miniTone="soft" kitIcon="help" title={title} onPress={onPress} />
  </View>
);

function earnedStep(payout: Payout, statement: PayoutStatement | undefined, words: Words): StepItem {
  if (!statement) return { title: words.earnedUpTo(shortDate(payout.createdAt)), state: 'done' };
  const { periodFrom, periodTo, sales } = statement;
  const to = shortDate(periodTo);
  return {
    title: periodFrom ? words.earned(shortDate(periodFrom), to) : words.earnedUpTo(to),
    meta: words.earnedMeta(sales),
    state: 'done',
  };
}

type Words = Strings['manageTab']['payout'];

/** Where a payout is between the creator's sales and their bank. */
export function payoutSteps(
  payout: Payout,
  statement: PayoutStatement | undefined,
  strings: Pick<Strings, 'manageTab' | 'today' | 'earnings'>,
  /** None where there is nothing left to put right. */
  onHelp: (() => void) | null,
): StepItem[] {
  const { status, sentAt, scheduledFor, utr, late, expectedBy, paidAt } = payout;
  const words = strings.manageTab.payout;
  const isSettled = status === 'settled';
  const isSent = Boolean(sentAt) || status === 'processing' || isSettled;
  const account = payoutAccount(payout.account, strings.today.upi, strings.today.bank, true);
  const extra = onHelp ? <HelpButton title={strings.earnings.getHelp} onPress={onHelp} /> : undefined;

  function third(): StepItem {
    if (status === 'failed' || status === 'reversed')
      return onHelp
        ? { title: words.failed, meta: words.failedMeta, state: 'now', extra }
        : { title: words.failed, state: 'done' };
    if (late) {
      const titleNode = <LateTitle words={words.late} />;
      return { title: words.late, titleNode, meta: words.lateMeta, state: 'now', extra };
    }
    return {
      title: words.onWay,
      meta: expectedBy ? words.onWayMeta(shortDate(expectedBy)) : undefined,
      state: isSettled ? 'done' : isSent ? 'now' : 'next',
    };
  }

  const steps: StepItem[] = [
    earnedStep(payout, statement, words),
    {
      title: isSent ? words.sent(shortDate(sentAt ?? scheduledFor)) : words.sendsOn(shortDate(scheduledFor)),
      meta: utr ? words.utr(utr) : isSent ? words.utrPending : words.noUtr,
      selectable: true,
      state: isSent ? 'done' : 'now',
    },
    third(),
    {
      title: account ? words.inBank(account) : words.inBankYourBank,
      meta: isSettled && paidAt ? words.inBankOn(shortDate(paidAt)) : words.inBankMeta,
      state: isSettled ? 'done' : 'next',
    },
  ];
  // The payout that took its place goes on from there.
  return onHelp ? steps : steps.slice(0, 3);
}

const styles = StyleSheet.create({ help: { flexDirection: 'row', marginTop: 6 } });
