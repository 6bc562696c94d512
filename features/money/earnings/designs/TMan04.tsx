/*
 * Draws the two panes of a tablet page: a list of tools, and the earnings beside it.
 * TMan04PaneHeader and TMan04PaneBlock2 make up the list, while TMan04Pane2 stacks the blocks of
 * the earnings and spreads one detail record into them. The chosen segment belongs to the caller:
 * it comes in as seg, and a press goes out through onSeg. Rows and steps report presses in the
 * same way, so nothing is stored here.
 */
import { StyleSheet, View } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { surfaceOf } from '@/kit/cards/surfaceOf';
import { Segmented } from '@/kit/choices/Segmented';
import { stepsOf } from '@/kit/design/designProps';
import { DesignRow, type DesignRowLook } from '@/kit/design/DesignRow';
import type { RowItem } from '@/kit/design/RowItem';
import { IoMark } from '@/kit/marks/IoMark';
import { Kicker } from '@/kit/page/Kicker';
import { purposeBlock } from '@/kit/page/purposeBlocks';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Row } from '@/kit/rows/Row';
import { type StepItem, StepLine } from '@/kit/rows/StepLine';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { TabTop } from '@/kit/top/TabTop';

import { MoneyHead } from '../../designs/MoneyHead';
import { rowOf } from '../../designs/rowOf';

type OnRow = (row: RowItem) => void;

export interface TMan04List {
  rows1: readonly RowItem[];
  onOpen?: OnRow;
  /**
   * A second press target of the row, apart from onOpen; both receive the same row.
   */
  onAction?: OnRow;
}

interface Sums {
  /** What is ready, the account it goes to, and when; then what is held. */
  t20: string;
  mPart1: string;
  mPart2: string;
  /** In place of account and day. */
  m?: string;
  t202: string;
}

interface LastDays {
  lastDaysTitle: string;
  lastDays: readonly RowItem[];
  onOpen?: OnRow;
  /**
   * Drops the margin of 12 below the rows; without it the margin is there.
   */
  flush?: boolean;
  row1Meta?: string;
  /**
   * The sum in the closing row. It is not added up from lastDays, so the caller must keep the two
   * in agreement.
   */
  val: string;
  /**
   * Serves the closing row, which is not a RowItem and so cannot go through onOpen.
   */
  onRowRow1?: () => void;
}

interface Steps {
  steps: readonly StepItem[];
  onStep?: (at: number) => void;
}

interface Choice {
  /**
   * The position among the three segments: 0 earnings, 1 payouts, 2 plans. Reordering the labels
   * in TMan04Pane2Block3 changes what these numbers mean to the caller.
   */
  seg: 0 | 1 | 2;
  onSeg: (at: number) => void;
}

export interface TMan04Detail extends Sums, LastDays, Steps, Choice {
  subPart: string;
  onHeaderDownload?: () => void;
}

const useWords = () => useStrings().convMoney.tMan04;

interface TMan04RowProps extends DesignRowLook {
  row: RowItem;
  onOpen?: OnRow;
  onAction?: OnRow;
}

/**
 * The lead is 40 for a logo and 36 for anything else, a missing lead included. Since look is
 * spread after it, a leadSize from the caller wins; row comes last, so the result of rowOf always
 * stands.
 */
export const TMan04Row = ({ row, ...look }: TMan04RowProps) => (
  <DesignRow
    leadSize={row.lead?.k === 'logo' ? 40 : 36}
    {...look}
    row={rowOf(row, { leads: ['io', 'tile', 'logo'], ends: ['cnt', 'val-in', 'val-out'], action: true })}
  />
);

export const TMan04PaneHeader = (_props: object) => <TabTop title={useWords().titleManage} />;

/**
 * Both handlers are wrapped just when they exist, so a row without an action gets undefined, not a
 * function that does nothing.
 */
export const TMan04PaneBlock2 = ({ rows1, onOpen, onAction }: TMan04List) => (
  <View>
    {rows1.map((row, at) => (
      <TMan04Row
        key={row.key ?? at}
        row={row}
        onOpen={onOpen && (() => onOpen(row))}
        onAction={onAction && (() => onAction(row))}
      />
    ))}
  </View>
);

/**
 * Passes no onBack, unlike the headers of the ManageMoney pages, as this pane stands beside its
 * list.
 */
export function TMan04Pane2Header({ subPart, onHeaderDownload }: TMan04Detail) {
  const words = useWords();
  return (
    <MoneyHead
      title={words.titleEarnings}
      sub={words.subMoney0}
      subPart={subPart}
      action={{ icon: 'download', label: words.labelDownload, onPress: onHeaderDownload }}
    />
  );
}

/**
 * Takes and ignores any props, so the detail record can be spread into it.
 */
export const TMan04Pane2Purpose = (_props: object) => <PurposeLine text={useWords().purposeWhatYouEarned} />;
purposeBlock(TMan04Pane2Purpose);

/**
 * Segmented works with string keys and the record with numbers, so the position is turned into
 * text and back. With seg 1 the value is '1' and payouts is selected; pressing the third segment
 * gives '2', and onSeg receives 2.
 */
export function TMan04Pane2Block3({ seg, onSeg }: Choice) {
  const { titleEarnings, segPayouts, segPlans } = useWords();
  return (
    <Segmented
      options={[titleEarnings, segPayouts, segPlans].map((label, at) => ({ key: String(at), label }))}
      value={String(seg)}
      onChange={(key) => onSeg(Number(key))}
    />
  );
}

interface SumCardProps {
  kicker: string;
  colour: string;
  amount: string;
  meta: string;
}

/**
 * The shared shape of the two sums. The caller chooses the colour, which goes to the kicker alone.
 */
function SumCard({ kicker, colour, amount, meta }: SumCardProps) {
  const { c } = useTheme();
  return (
    <View style={[styles.sum, surfaceOf(c, false)]}>
      <Kicker text={kicker} color={colour} />
      <Text style={typeStyle('stat')}>{amount}</Text>
      <Text tone="meta" style={typeStyle('meta')}>
        {meta}
      </Text>
    </View>
  );
}

/**
 * The text in m replaces the sentence of account and day. An empty m counts as given, because ??
 * falls back just on null and undefined.
 */
export function TMan04Pane2Group1Card({ t20, mPart1, mPart2, m }: Sums) {
  const words = useWords();
  return (
    <SumCard
      kicker={words.kickReadyToPay}
      colour={useTheme().c.primary}
      amount={t20}
      meta={m ?? fmt(words.mPaidTo0, mPart1, mPart2)}
    />
  );
}

export function TMan04Pane2Group1Card2({ t202 }: Sums) {
  const words = useWords();
  return (
    <SumCard
      kicker={words.kickHeld}
      colour={useTheme().c.gold.ink}
      amount={t202}
      meta={words.mUntilDeliveredOr}
    />
  );
}

export const TMan04Pane2Block4 = (props: Sums) => (
  <View style={styles.sums}>
    <TMan04Pane2Group1Card {...props} />
    <TMan04Pane2Group1Card2 {...props} />
  </View>
);

/**
 * The days and their total share one box: the rows first, then a hairline, then the total as a Row
 * of its own. With no days the hairline and total still show.
 */
export function TMan04Pane2Section1(props: LastDays) {
  const { c } = useTheme();
  const words = useWords();
  const { lastDaysTitle, lastDays, onOpen, flush, row1Meta, val, onRowRow1 } = props;
  return (
    <View>
      <SectionLabel text={lastDaysTitle} />
      <View style={[styles.rows, surfaceOf(c, false), !flush && styles.spaced]}>
        {lastDays.map((row, at) => (
          <TMan04Row key={row.key ?? at} row={row} onOpen={onOpen && (() => onOpen(row))} />
        ))}
        <View style={{ height: 1, backgroundColor: c.hairline }} />
        <Row
          leading={<IoMark dir="in" icon="wallet" />}
          title={words.row1Earned}
          meta={row1Meta}
          right={
            <Text tone="success" style={typeStyle('value')}>
              {val}
            </Text>
          }
          onPress={onRowRow1}
        />
      </View>
    </View>
  );
}

/**
 * stepsOf joins the steps with the one handler, and onStep is told a position, not a step. The
 * caller needs the same array to find out which was pressed.
 */
export function TMan04Pane2Section2({ steps, onStep }: Steps) {
  const { c } = useTheme();
  return (
    <View>
      <SectionLabel text={useWords().sectionNextPayouts} />
      <View style={[styles.steps, surfaceOf(c, false)]}>
        <StepLine steps={stepsOf(steps, onStep)} flushEnd />
      </View>
    </View>
  );
}

/** The earnings beside the list of tools, on a tablet. */
export const TMan04Pane2 = (props: TMan04Detail) => (
  <View style={{ gap: 12 }}>
    <TMan04Pane2Header {...props} />
    <TMan04Pane2Purpose {...props} />
    <TMan04Pane2Block3 {...props} />
    <TMan04Pane2Block4 {...props} />
    <TMan04Pane2Section1 {...props} />
    <TMan04Pane2Section2 {...props} />
  </View>
);

/**
 * The sums stand side by side from a width of 412, which is 200 + 12 + 200; on less the second
 * wraps, and flexGrow lets each fill its line. In rows, overflow hidden clips the square rows to
 * the round corners.
 */
const styles = StyleSheet.create({
  sums: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  sum: {
    flexGrow: 1,
    flexBasis: 200,
    minWidth: 0,
    gap: 4,
    padding: 16,
    borderRadius: 18,
    borderCurve: 'continuous',
  },
  rows: { borderRadius: 18, borderCurve: 'continuous', overflow: 'hidden' },
  spaced: { marginBottom: 12 },
  steps: { padding: 16, borderRadius: 18, borderCurve: 'continuous' },
});
