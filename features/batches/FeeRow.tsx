import { StyleSheet, View } from 'react-native';

import type { BatchFee } from '@/contract/batches';
import { useTimely } from '@/core/clock/useTimely';
import { dotted } from '@/core/format/dotted';
import { rupees } from '@/core/format/rupees';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Icon } from '@/kit/icons/Icon';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { monthLabel } from './batchLabels';
import { feeLine } from './feeLine';
import { usePayFee } from './usePayFee';

interface FeeRowProps {
  communityId: string;
  /** One that is still open. */
  fee: BatchFee;
  /** The place is paused. */
  paused: boolean;
  oneTime?: boolean;
  /** For an instalment. */
  part?: { n: number; of: number };
  onPaid?: () => void;
}

/** What is owed, what happens without it, and the way to pay. */
export function FeeRow({ communityId, fee, paused, oneTime = false, part, onPaid }: FeeRowProps) {
  const { c } = useTheme();
  const { batches } = useStrings();
  const lang = useLocale();
  const line = useTimely((now) => feeLine(fee, paused, now, batches, lang));
  const amount = rupees(fee.amountPaise);
  const whole = oneTime
    ? batches.feeTitleOnce(amount)
    : batches.feeTitle(monthLabel(fee.period, lang), amount);
  const ofClass = part ? batches.feeTitlePart(part.n, part.of, amount) : whole;
  const title = dotted(fee.forFirstClass ? batches.feeTitleFirstClass(amount) : ofClass, fee.participantName);
  const { busy, label, start } = usePayFee(communityId, fee, title, onPaid);
  return (
    <View style={styles.row}>
      <Icon
        name="calendar"
        size={20}
        color={!fee.waits && (paused || fee.overdue) ? c.red.ink : c.gold.ink}
      />
      <View style={styles.words}>
        <Text numberOfLines={2} style={typeStyle('row')}>
          {title}
        </Text>
        <Text numberOfLines={3} style={[typeStyle('meta'), { color: c.meta }]}>
          {label ?? line}
        </Text>
      </View>
      {fee.waits ? null : (
        <Button variant="mini" accent send title={batches.payNow} loading={busy} onPress={start} />
      )}
    </View>
  );
}

/** A fee that was let off or paid back, and why. */
export function ResolvedFeeRow({ fee }: { fee: BatchFee }) {
  const { c } = useTheme();
  const { batches } = useStrings();
  const month = monthLabel(fee.period, useLocale());
  const what = fee.forFirstClass ? batches.trialLabel : month;
  const isBack = fee.status === 'refunded';
  const title = (isBack ? batches.feeRefunded : batches.feeWaived)(what);
  return (
    <View style={styles.row}>
      <Icon name={isBack ? 'rotate-ccw' : 'check-circle'} size={20} color={c.mint.ink} />
      <View style={styles.words}>
        <Text style={typeStyle('row')}>{[title, fee.participantName].filter(Boolean).join(' · ')}</Text>
        {fee.resolvedNote ? (
          <Text numberOfLines={3} style={[typeStyle('meta'), { color: c.meta }]}>
            {fee.resolvedNote}
          </Text>
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, minWidth: 0, gap: 2 },
});
