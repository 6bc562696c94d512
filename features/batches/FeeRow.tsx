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
import { type FeeKind, feeTitle } from './feeTitle';
import { usePayFee } from './usePayFee';

interface FeeRowProps extends FeeKind {
  communityId: string;
  /** One that is still open. */
  fee: BatchFee;
  /** The place is paused. */
  paused: boolean;
  onPaid?: () => void;
}

/** What is owed, what happens without it, and the way to pay. */
export function FeeRow({ communityId, fee, paused, oneTime, part, onPaid }: FeeRowProps) {
  const { c } = useTheme();
  const { batches } = useStrings();
  const lang = useLocale();
  const line = useTimely((now) => feeLine({ ...fee, oneTime }, paused, now, batches, lang));
  const ofMonth = batches.feeTitle(monthLabel(fee.period, lang), rupees(fee.amountPaise));
  const title = dotted(feeTitle(fee, { oneTime, part }, ofMonth, batches), fee.participantName);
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
export function ResolvedFeeRow({ fee, ...kind }: { fee: BatchFee } & FeeKind) {
  const { c } = useTheme();
  const { batches } = useStrings();
  const what = feeTitle(fee, kind, monthLabel(fee.period, useLocale()), batches);
  const isBack = fee.status === 'refunded';
  const title = (isBack ? batches.feeRefunded : batches.feeWaived)(what);
  return (
    <View style={styles.row}>
      <Icon name={isBack ? 'rotate-ccw' : 'check-circle'} size={20} color={c.mint.ink} />
      <View style={styles.words}>
        <Text style={typeStyle('row')}>{dotted(title, fee.participantName)}</Text>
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
