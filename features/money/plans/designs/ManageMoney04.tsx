/*
 * Draws a plan's page from values and callbacks that are handed in: a header, a purpose line, a
 * card of figures, two lists of rows and a note. ManageMoney04 stacks these parts and spreads its
 * whole record into each, but each is exported and can stand alone. Both lists run through Rows
 * into ManageMoney04Row, which turns a RowItem into a Row of the kit. No state is kept here; fixed
 * words come from useWords and colours from the theme.
 */
import { StyleSheet, View } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { StatTiles } from '@/kit/cards/StatTiles';
import { InCardContext } from '@/kit/contexts';
import { buttonOf, type DesignButtons } from '@/kit/design/designProps';
import type { RowItem } from '@/kit/design/RowItem';
import { PlainMark } from '@/kit/money/PlainMark';
import { purposeBlock } from '@/kit/page/purposeBlocks';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Row, type RowProps } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';

import { MoneyHead } from '../../designs/MoneyHead';

type OnRow = (row: RowItem) => void;

/**
 * The figures arrive as finished text, so rounding and currency are the caller's work.
 * DesignButtons adds what buttonOf reads for the edit button.
 */
export interface PlanCardRecord extends DesignButtons<'onEdit'> {
  /** The plan's name. */
  h: string;
  /**
   * Both parts are put into the m0MonthOpens text by fmt, this one first.
   */
  mPart1: string;
  mPart2: string;
  payingValue: string;
  aMonthValue: string;
  overdueValue: string;
}

interface OverdueRecord {
  overdueTitle: string;
  overdue: readonly RowItem[];
  onOpen?: OnRow;
  onAction?: OnRow;
}

/**
 * One record for the whole page. Its onOpen serves both lists, so a handler has to tell the rows
 * apart itself, while onAction reaches the overdue rows alone.
 */
export interface ManageMoney04Record extends PlanCardRecord, OverdueRecord {
  subPart: string;
  onBack?: () => void;
  onHeaderPlus?: () => void;
  rows1: readonly RowItem[];
}

/**
 * A hook like the one it wraps, so it has to be called while a component renders.
 */
const useWords = () => useStrings().convMoney.manageMoney04;

export function ManageMoney04Header({ subPart, onBack, onHeaderPlus }: ManageMoney04Record) {
  const { titlePlansAndPricing, subMoney0, labelAdd } = useWords();
  return (
    <MoneyHead
      title={titlePlansAndPricing}
      sub={subMoney0}
      subPart={subPart}
      onBack={onBack}
      action={{ icon: 'plus', label: labelAdd, onPress: onHeaderPlus }}
    />
  );
}

/**
 * Takes props that it does not read, so that ManageMoney04 can spread its record into it like into
 * the other parts.
 */
export const ManageMoney04Purpose = (_props: object) => <PurposeLine text={useWords().purposeWhoPaysYou} />;
// Runs once, when the module loads, and so before the component is first rendered.
purposeBlock(ManageMoney04Purpose);

/** A plan and its figures. Without anything to press for it, the edit button is left out. */
export function ManageMoney04Card(props: PlanCardRecord) {
  const { c } = useTheme();
  const words = useWords();
  // Spread last onto the button below, so a value in it wins over the icon and title set there.
  const edit = buttonOf(props, 'onEdit');
  // The theme says 'none' where it has no shadow; the style then gets undefined in its place.
  const shadow = c.shadow.soft === 'none' ? undefined : c.shadow.soft;
  return (
    <View style={[styles.card, { backgroundColor: c.sheet, boxShadow: shadow }]}>
      <InCardContext.Provider value>
        <View style={styles.head}>
          <View style={styles.words}>
            <Text numberOfLines={1} style={[styles.name, { color: c.ink }]}>
              {props.h}
            </Text>
            <Text numberOfLines={1} style={[typeStyle('meta'), styles.price, { color: c.meta }]}>
              {fmt(words.m0MonthOpens, props.mPart1, props.mPart2)}
            </Text>
          </View>
          {edit.onPress ? (
            <Button variant="mini" miniTone="soft" kitIcon="edit" title={words.actionEdit} {...edit} />
          ) : null}
        </View>
        <StatTiles
          stats={[
            { value: props.payingValue, label: words.statPaying },
            { value: props.aMonthValue, label: words.statAMonth },
            { value: props.overdueValue, label: words.statOverdue },
          ]}
        />
      </InCardContext.Provider>
    </View>
  );
}

/**
 * The omitted props are those that the row works out from its RowItem. The others are spread last,
 * so an onPress passed here would replace the one made from onOpen.
 */
interface ManageMoney04RowProps extends Omit<RowProps, 'title' | 'meta' | 'leading' | 'right' | 'chevron'> {
  row: RowItem;
  onOpen?: OnRow;
  onAction?: OnRow;
}

export function ManageMoney04Row({ row, onOpen, onAction, ...rest }: ManageMoney04RowProps) {
  // A leadNode wins over `lead`. A tile without an icon draws nothing, and neither does a lead of
  // another kind than tile or photo. The button's spoken label joins the action and the row's
  // text, because the same action may stand on several rows.
  const { text, meta, lead, leadNode, chevron, action } = row;
  return (
    <Row
      big
      title={text}
      meta={meta}
      chevron={chevron}
      leading={
        leadNode ??
        (lead?.k === 'tile' && lead.icon ? (
          <PlainMark icon={lead.icon} />
        ) : lead?.k === 'photo' ? (
          <PersonPhoto name={lead.name} uri={lead.uri} size={48} />
        ) : undefined)
      }
      right={
        action ? (
          <Button
            variant="mini"
            on="card"
            miniTone={action.primary ? 'p' : 'soft'}
            title={action.label}
            aria-label={`${action.label}, ${text}`}
            onPress={onAction && (() => onAction(row))}
          />
        ) : undefined
      }
      onPress={onOpen && (() => onOpen(row))}
      {...rest}
    />
  );
}

/**
 * Apart from the rows, everything here is handed unchanged to each row.
 */
interface RowsProps extends Pick<ManageMoney04RowProps, 'onOpen' | 'onAction' | 'wrap'> {
  rows: readonly RowItem[];
}

/**
 * A row without a key falls back on its position, so rows that can move or vanish should bring a
 * key of their own.
 */
const Rows = ({ rows, ...each }: RowsProps) => (
  <Card kind="list" divided>
    {rows.map((row, at) => (
      <ManageMoney04Row key={row.key ?? at} row={row} {...each} />
    ))}
  </Card>
);

export const ManageMoney04Card2 = ({ rows1, onOpen }: { rows1: readonly RowItem[]; onOpen?: OnRow }) => (
  <Rows rows={rows1} onOpen={onOpen} />
);

/**
 * The title comes from the caller, not from useWords. Label and card are drawn for an empty list
 * too, so leaving the section out is the caller's choice.
 */
export const ManageMoney04Section1 = ({ overdueTitle, overdue, onOpen, onAction }: OverdueRecord) => (
  <View>
    <SectionLabel text={overdueTitle} />
    <Rows wrap rows={overdue} onOpen={onOpen} onAction={onAction} />
  </View>
);

export function ManageMoney04Note(_props: object) {
  const { noteTitleGracePeriod, noteStillIn } = useWords();
  return <Note kitIcon="info" title={noteTitleGracePeriod} text={noteStillIn} />;
}

/** One plan: who pays, who is late, and what those are offered who want to leave. */
export const ManageMoney04 = (props: ManageMoney04Record) => (
  <View style={{ gap: 12 }}>
    <ManageMoney04Header {...props} />
    <ManageMoney04Purpose {...props} />
    <ManageMoney04Card {...props} />
    <ManageMoney04Card2 {...props} />
    <ManageMoney04Section1 {...props} />
    <ManageMoney04Note {...props} />
  </View>
);

/**
 * In `words`, minWidth 0 lets the column shrink below the width of its text, so a long name is cut
 * to one line and does not push the edit button out. In `name`, fontFamily comes after the spread
 * so that it wins.
 */
const styles = StyleSheet.create({
  card: { gap: 12, padding: 14, borderRadius: 18, borderCurve: 'continuous' },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  words: { flex: 1, minWidth: 0, gap: 2 },
  name: { ...typeStyle('body'), fontFamily: font.rn.bold },
  price: { fontFamily: font.rn.medium },
});
