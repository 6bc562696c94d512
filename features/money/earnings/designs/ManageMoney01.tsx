/*
 * Draws an earnings page from one record of finished values: the amount ready to pay, two lists of
 * rows, and a closing sum. ManageMoney01 spreads the whole record into its blocks and stacks them
 * 12 apart, and the blocks pick out what they need. Fixed wording comes from the string table
 * through useWords, and fmt puts the record's parts into it. The page keeps no state: a pressed
 * row goes back to the caller through onOpen.
 */
import { StyleSheet, View } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { MoneyCard } from '@/kit/cards/MoneyCard';
import { surfaceOf } from '@/kit/cards/surfaceOf';
import { DesignRow, type DesignRowLook } from '@/kit/design/DesignRow';
import type { RowItem } from '@/kit/design/RowItem';
import { purposeBlock } from '@/kit/page/purposeBlocks';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { CardLine } from '../../designs/CardLine';
import { MoneyHead } from '../../designs/MoneyHead';
import { rowOf } from '../../designs/rowOf';

/**
 * Amounts arrive as text and are shown as they are, so currency and rounding must be settled
 * before the record is built.
 */
export interface ManageMoney01Record {
  subPart: string;
  onBack?: () => void;
  onHeaderDownload?: () => void;
  moneyAmount: string;
  /** The account, and the day on which it is paid. */
  divPart1: string;
  divPart2: string;
  /** In place of both. */
  div?: string;
  rows1: readonly RowItem[];
  lastDaysTitle: string;
  lastDays: readonly RowItem[];
  /**
   * Serves the rows of both lists, rows1 and lastDays, so a handler that must tell them apart has
   * to do so from the row itself.
   */
  onOpen?: (row: RowItem) => void;
  /** The rate of the GST, and its amount. */
  mPart1: string;
  mPart2: string;
  val: string;
}

/**
 * A hook, because it calls useStrings: call it unconditionally at the top level of a component.
 */
const useWords = () => useStrings().convMoney.manageMoney01;

export function ManageMoney01Header({ subPart, onBack, onHeaderDownload }: ManageMoney01Record) {
  const words = useWords();
  return (
    <MoneyHead
      title={words.titleEarnings}
      sub={words.subMoney0}
      subPart={subPart}
      onBack={onBack}
      action={{ icon: 'download', label: words.labelDownload, onPress: onHeaderDownload }}
    />
  );
}

/**
 * The props are ignored, but accepting any object lets the page spread its record here as it does
 * for the other blocks.
 */
export const ManageMoney01Purpose = (_props: object) => (
  <PurposeLine text={useWords().purposeWhatYouEarned} />
);
purposeBlock(ManageMoney01Purpose);

/**
 * The sentence is built from account and day unless div is given. The test is ??, so an empty div
 * still replaces the sentence; leave it undefined to get the two parts.
 */
export function ManageMoney01Block3({
  moneyAmount,
  divPart1,
  divPart2,
  div,
}: Pick<ManageMoney01Record, 'moneyAmount' | 'divPart1' | 'divPart2' | 'div'>) {
  const words = useWords();
  return (
    <MoneyCard kicker={words.moneyKickerReadyToPay} amount={moneyAmount}>
      <CardLine text={div ?? fmt(words.divPaidTo0, divPart1, divPart2)} />
    </MoneyCard>
  );
}

interface ManageMoney01RowProps extends DesignRowLook {
  row: RowItem;
  onOpen?: (row: RowItem) => void;
}

/**
 * Everything but row, onOpen included, passes straight to DesignRow. The row goes through rowOf
 * first, with the kinds of lead and end that this design names.
 */
export const ManageMoney01Row = ({ row, ...look }: ManageMoney01RowProps) => (
  <DesignRow {...look} row={rowOf(row, { leads: ['io'], ends: ['val-in', 'val-out'], danger: true })} />
);

/**
 * A row without a key is keyed by its position, so give rows keys if the list can be reordered or
 * grow at the front. Without onOpen the rows get undefined instead of an empty handler.
 */
const Rows = ({ rows, onOpen }: { rows: readonly RowItem[]; onOpen?: (row: RowItem) => void }) => (
  <Card kind="list">
    {rows.map((row, at) => (
      <ManageMoney01Row key={row.key ?? at} row={row} onOpen={onOpen && (() => onOpen(row))} />
    ))}
  </Card>
);

export const ManageMoney01Card = ({ rows1, onOpen }: Pick<ManageMoney01Record, 'rows1' | 'onOpen'>) => (
  <Rows rows={rows1} onOpen={onOpen} />
);

export const ManageMoney01Section1 = ({
  lastDaysTitle,
  lastDays,
  onOpen,
  first,
}: Pick<ManageMoney01Record, 'lastDaysTitle' | 'lastDays' | 'onOpen'> & { first?: boolean }) => (
  <View>
    <SectionLabel first={first} text={lastDaysTitle} />
    <Rows rows={lastDays} onOpen={onOpen} />
  </View>
);

export function ManageMoney01Card2({ mPart1, mPart2, val }: ManageMoney01Record) {
  const { c } = useTheme();
  const words = useWords();
  return (
    <View style={[styles.sum, surfaceOf(c, false)]}>
      <View style={styles.words}>
        <Text numberOfLines={1} style={typeStyle('name')}>
          {words.hEarned}
        </Text>
        <Text tone="meta" numberOfLines={1} style={typeStyle('meta')}>
          {fmt(words.mIncludes0GST, mPart1, mPart2)}
        </Text>
      </View>
      <Text tone="success" style={typeStyle('section')}>
        {val}
      </Text>
    </View>
  );
}

/** What a creator earned lately, and what goes out next. */
export const ManageMoney01 = (props: ManageMoney01Record) => (
  <View style={{ gap: 12 }}>
    <ManageMoney01Header {...props} />
    <ManageMoney01Purpose {...props} />
    <ManageMoney01Block3 {...props} />
    <ManageMoney01Card {...props} />
    <ManageMoney01Section1 {...props} />
    <ManageMoney01Card2 {...props} />
  </View>
);

/**
 * The words may shrink and are cut to one line, so a long text gives way to the amount beside it.
 */
const styles = StyleSheet.create({
  sum: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    padding: 16,
    borderRadius: 18,
    borderCurve: 'continuous',
  },
  words: { flexShrink: 1, minWidth: 0 },
});
