/*
 * Shows the earned total of the last thirty days and, in a sheet, the rows that lead to it. The
 * line rounds its amounts with `wholeRupees`, while the sheet writes the total with `rupees`.
 * Neither keeps state: the parent opens the sheet from the line's `onPress` and passes the rows
 * in.
 */
import { StyleSheet, View } from 'react-native';

import type { EarningsSummary } from '@/contract/earnings';
import { wholeRupees } from '@/core/format/money';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { DesignRows } from '@/kit/design/DesignRows';
import type { RowItem } from '@/kit/design/RowItem';
import { Press } from '@/kit/press/Press';
import { MoneyRow } from '@/kit/rows/MoneyRow';
import { Sheet } from '@/kit/sheet/Sheet';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';

interface EarnedLineProps {
  e: EarningsSummary;
  onPress: () => void;
  /** Without a mark, for a narrow place beside the lines. */
  plain?: boolean;
}

/** What was earned in all. A press shows how that was worked out. */
export function EarnedLine({ e, onPress, plain = false }: EarnedLineProps) {
  const { earn, earnings } = useStrings();
  // With no GST in the period the second line is left out in both looks, rather than naming a tax
  // of zero.
  const meta = e.gstLast30Paise > 0 ? earn.gst(earnings.gstRate, wholeRupees(e.gstLast30Paise)) : undefined;
  const amount = wholeRupees(e.earnedLast30Paise);
  // Both looks share the same words, amount and handler; only the frame and the icon differ.
  if (!plain) {
    return (
      <MoneyRow
        dir="in"
        icon="wallet"
        title={<Text style={typeStyle('name')}>{earn.earned}</Text>}
        meta={meta}
        amount={amount}
        onPress={onPress}
      />
    );
  }
  return (
    <Press role="button" onPress={onPress} style={styles.line}>
      <View style={styles.words}>
        <Text style={typeStyle('body')}>{earn.earned}</Text>
        {meta ? (
          <Text tone="meta" style={typeStyle('meta')}>
            {meta}
          </Text>
        ) : null}
      </View>
      <Text style={typeStyle('total')}>{amount}</Text>
    </Press>
  );
}

/** The sum behind the earned line, to the paisa: whoever adds it up gets the same. */
export function Breakdown({
  e,
  rows,
  onClose,
}: {
  e: EarningsSummary;
  /**
   * These should be formatted as finely as the total, since they are listed right above it.
   */
  rows: readonly RowItem[];
  onClose: () => void;
}) {
  const { earn, earnings } = useStrings();
  // The total goes last, under the rows that explain it, and is taken from the summary instead of
  // being added up here.
  const earned: RowItem = {
    key: 'earned',
    text: earn.earned,
    lead: { k: 'io', dir: 'in', icon: 'wallet' },
    ends: [{ k: 'val', text: rupees(e.earnedLast30Paise) }],
  };
  // The sheet is open for as long as it is mounted, so closing it is up to the parent, which has
  // to stop drawing it in `onClose`.
  return (
    <Sheet open title={earnings.howWorked} subtitle={earnings.workedOut} onClose={onClose}>
      <DesignRows rows={[...rows, earned]} />
    </Sheet>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16 },
  words: { flex: 1, minWidth: 0 },
});
