/*
 * Draws the two columns of a wide money page. WManage02Lcol shows the community and the rows of
 * tools; WManage02Dcol shows the statement on one side, and the ready amount with the next payout
 * on the other. Each takes one record and spreads it into its blocks. The chosen segment and chip
 * live with the caller, who gets positions back through onSeg and onChip and supplies the matching
 * rows.
 */
import { StyleSheet, View } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { TopButton } from '@/kit/buttons/TopButton';
import { Card } from '@/kit/cards/Card';
import { MoneyCard } from '@/kit/cards/MoneyCard';
import { surfaceOf } from '@/kit/cards/surfaceOf';
import { Chip } from '@/kit/choices/Chip';
import { ChipRow } from '@/kit/choices/ChipRow';
import { Segmented } from '@/kit/choices/Segmented';
import { buttonOf, type DesignButtons, stepsOf } from '@/kit/design/designProps';
import { DesignRow, type DesignRowLook } from '@/kit/design/DesignRow';
import type { RowItem } from '@/kit/design/RowItem';
import { purposeBlock } from '@/kit/page/purposeBlocks';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { GroupMark } from '@/kit/people/GroupMark';
import { Img } from '@/kit/pictures/Img';
import { type StepItem, StepLine } from '@/kit/rows/StepLine';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';
import { TabTop } from '@/kit/top/TabTop';

import { CardLine } from '../../designs/CardLine';
import { rowOf } from '../../designs/rowOf';

type OpenRow = (row: RowItem) => void;

/**
 * Two handlers with like names: onOpen belongs to the button on the community card, onOpen2 to the
 * rows below it.
 */
export interface WManage02List extends DesignButtons<'onOpen'> {
  onHeaderSearch?: () => void;
  /**
   * Null, undefined and an empty string all lead to the GroupMark drawn from logoName, which is
   * therefore required.
   */
  imageAstroLogo?: string | null;
  logoName: string;
  h: string;
  m: string;
  rows1: readonly RowItem[];
  onOpen2?: OpenRow;
}

export interface WManage02Next extends DesignButtons<'onChangePayoutAccount'> {
  /** The day of the next payout. */
  t17Part: string;
  steps: readonly StepItem[];
  onStep?: (at: number) => void;
  /**
   * Removes the margin around the steps, leaving the gap of the card.
   */
  flush?: boolean;
}

interface Ready extends DesignButtons<'onEarnings'> {
  moneyAmount: string;
  /** The account, and when the money reaches it. */
  divPart1: string;
  divPart2: string;
  /** In place of both. */
  div?: string;
  /**
   * Put between the sentence and the line of earnings as it comes; left out, it takes no room.
   */
  moneySpark?: React.ReactNode;
  /** What was earned, and in how many days. */
  spanPart1: string;
  spanPart2: string | number;
}

/**
 * Choosing a segment or chip does not filter rows2 here. The caller has to pass other rows along
 * with the new position.
 */
interface Lines {
  seg: number;
  onSeg: (at: number) => void;
  chipLabels: readonly string[];
  /**
   * The position in chipLabels of the selected chip. A number outside the list, such as -1,
   * selects none.
   */
  chip: number;
  onChip: (at: number) => void;
  /**
   * WManage02Next has a flag of the same name, so in the joined detail record one value governs
   * both the chips and the steps.
   */
  flush?: boolean;
  rows2: readonly RowItem[];
  onOpen2?: OpenRow;
  /** Only these rows lead anywhere; all, unless given. */
  opens2?: (row: RowItem) => boolean;
}

export interface WManage02Detail extends WManage02Next, Ready, Lines {
  subPart: string;
  /**
   * Both parents bring their own buttons type for their own handler. An interface cannot inherit
   * two differing types under one name, so it is declared again as the intersection, which suits
   * either block.
   */
  buttons?: WManage02Next['buttons'] & Ready['buttons'];
}

const useWords = () => useStrings().convMoney.wManage02;

interface WManage02RowProps extends DesignRowLook {
  row: RowItem;
  onOpen?: OpenRow;
}

/**
 * Sets chevron for rowOf, which the rows of the other designs do not. Whatever else comes in, such
 * as wrap and onOpen, goes on to DesignRow.
 */
export const WManage02Row = ({ row, ...look }: WManage02RowProps) => (
  <DesignRow
    {...look}
    row={rowOf(row, { leads: ['io', 'tile'], ends: ['cnt', 'val-in', 'val-out'], chevron: true })}
  />
);

interface RowsProps {
  rows: readonly RowItem[];
  onOpen?: OpenRow;
  opens?: (row: RowItem) => boolean;
}

/**
 * A row gets a handler if onOpen exists and opens accepts the row. The default accepts all, and it
 * also applies when opens is passed as undefined. With three rows and an opens that refuses the
 * second, the first and third can be pressed.
 */
const Rows = ({ rows, onOpen, opens = () => true }: RowsProps) => (
  <Card kind="list">
    {rows.map((row, at) => (
      <WManage02Row
        wrap
        key={row.key ?? at}
        row={row}
        onOpen={onOpen && opens(row) ? () => onOpen(row) : undefined}
      />
    ))}
  </Card>
);

/**
 * TopButton gets a function even when onHeaderSearch is missing; the press then does nothing.
 */
export function WManage02LcolHeader({ onHeaderSearch }: WManage02List) {
  const words = useWords();
  return (
    <TabTop
      title={words.titleManage}
      right={<TopButton kitIcon="search" label={words.labelSearch} onPress={() => onHeaderSearch?.()} />}
    />
  );
}

export const WManage02LcolPurpose = (_props: object) => <PurposeLine text={useWords().purposeOnlyYouAnd} />;
purposeBlock(WManage02LcolPurpose);

/**
 * The words take the room between logo and button, and both lines are cut at one. Image and
 * GroupMark are both 40 in size, so the layout is the same with either.
 */
export function WManage02LcolCard(props: WManage02List) {
  const { c } = useTheme();
  const { imageAstroLogo, logoName, h, m } = props;
  return (
    <View style={[styles.community, surfaceOf(c, false)]}>
      {imageAstroLogo ? (
        <Img uri={imageAstroLogo} style={styles.logo} />
      ) : (
        <GroupMark name={logoName} size={40} />
      )}
      <View style={styles.words}>
        <Text numberOfLines={1} style={typeStyle('name')}>
          {h}
        </Text>
        <Text tone="meta" numberOfLines={1} style={typeStyle('meta')}>
          {m}
        </Text>
      </View>
      <Button
        variant="mini"
        miniTone="soft"
        on="card"
        title={useWords().actionOpen}
        {...buttonOf(props, 'onOpen')}
      />
    </View>
  );
}

export const WManage02LcolCard2 = ({ rows1, onOpen2 }: WManage02List) => (
  <Rows rows={rows1} onOpen={onOpen2} />
);

export const WManage02Lcol = (props: WManage02List) => (
  <View style={styles.column}>
    <WManage02LcolHeader {...props} />
    <WManage02LcolPurpose {...props} />
    <WManage02LcolCard {...props} />
    <WManage02LcolCard2 {...props} />
  </View>
);

/**
 * The order of labels fixes the meaning of seg: 0 all, 1 sales, 2 payouts, 3 refunds. Keys are
 * these positions as text, so pressing refunds gives '3' and onSeg receives 3.
 */
export function WManage02DcolCol1Block1({ seg, onSeg }: Pick<Lines, 'seg' | 'onSeg'>) {
  const words = useWords();
  const labels = [words.segAll, words.segSales, words.segPayouts, words.segRefunds];
  return (
    <Segmented
      options={labels.map((label, at) => ({ key: String(at), label }))}
      value={String(seg)}
      onChange={(key) => onSeg(Number(key))}
    />
  );
}

/**
 * Labels serve as keys and so must differ from one another. Selection goes by position, and so
 * does the check icon, which belongs to index 3: a new chip placed before it would move the icon
 * to another label.
 */
export const WManage02DcolCol1Chips = ({
  chipLabels,
  chip,
  onChip,
  flush,
}: Pick<Lines, 'chipLabels' | 'chip' | 'onChip' | 'flush'>) => (
  <ChipRow style={flush ? undefined : styles.spaced}>
    {chipLabels.map((label, at) => (
      <Chip
        key={label}
        variant="filter"
        label={label}
        selected={chip === at}
        icon={at === 3 ? 'check' : undefined}
        onPress={() => onChip(at)}
      />
    ))}
  </ChipRow>
);

/**
 * An undefined opens2 is passed on as such, and Rows then lets all rows open.
 */
export const WManage02DcolCol1Card = ({
  rows2,
  onOpen2,
  opens2,
}: Pick<Lines, 'rows2' | 'onOpen2' | 'opens2'>) => <Rows rows={rows2} onOpen={onOpen2} opens={opens2} />;

/**
 * As in the other money cards, div replaces the sentence built from its two parts, even when
 * empty. The line of earnings takes the free width, which keeps the button at the end of the row.
 */
export function WManage02DcolCol2Block1(props: Ready) {
  const words = useWords();
  const { moneyAmount, divPart1, divPart2, div, moneySpark, spanPart1, spanPart2 } = props;
  return (
    <MoneyCard kicker={words.moneyKickerReadyToPay} amount={moneyAmount}>
      <CardLine text={div ?? fmt(words.divReachesYourBank, divPart1, divPart2)} />
      {moneySpark}
      <View style={styles.earned}>
        <View style={styles.words}>
          <CardLine text={fmt(words.span0Earned, spanPart1, spanPart2)} />
        </View>
        <Button
          variant="mini"
          miniTone="soft"
          title={words.titleEarnings}
          {...buttonOf(props, 'onEarnings')}
        />
      </View>
    </MoneyCard>
  );
}

/**
 * The steps have a margin of 8 on top of the gap of 8, so 16 separates them from heading and
 * button; with flush it is 8.
 */
export function WManage02DcolCol2Card(props: WManage02Next) {
  const { c } = useTheme();
  const words = useWords();
  const { t17Part, steps, onStep, flush } = props;
  return (
    <View style={[styles.next, surfaceOf(c, false)]}>
      <Text role="heading" style={typeStyle('heading')}>
        {fmt(words.t17NextPayout, t17Part)}
      </Text>
      <View style={flush ? undefined : styles.spaced}>
        <StepLine steps={stepsOf(steps, onStep)} flushEnd />
      </View>
      <Button
        small
        variant="secondary"
        title={words.actionChangePayoutAccount}
        {...buttonOf(props, 'onChangePayoutAccount')}
      />
    </View>
  );
}

/**
 * Both columns have flex 1 and minWidth 0, so they share the width equally and long content cannot
 * widen one at the other's cost.
 */
export function WManage02Dcol(props: WManage02Detail) {
  const words = useWords();
  return (
    <View>
      <SubTop title={words.titleEarnings} subtitle={fmt(words.subMoney0, props.subPart)} />
      <View style={styles.beside}>
        <View style={[styles.column, styles.words]}>
          <WManage02DcolCol1Block1 {...props} />
          <WManage02DcolCol1Chips {...props} />
          <WManage02DcolCol1Card {...props} />
        </View>
        <View style={[styles.column, styles.words]}>
          <WManage02DcolCol2Block1 {...props} />
          <WManage02DcolCol2Card {...props} />
        </View>
      </View>
    </View>
  );
}

/**
 * The margins in spaced add to the gap of the parent: around the chips that makes 12 + 8 = 20.
 */
const styles = StyleSheet.create({
  column: { gap: 12 },
  beside: { flexDirection: 'row', gap: 16, paddingTop: 16 },
  words: { flex: 1, minWidth: 0 },
  community: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 14,
    borderRadius: 18,
    borderCurve: 'continuous',
  },
  logo: { width: 40, height: 40, borderRadius: 12 },
  spaced: { marginVertical: 8 },
  earned: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  next: { gap: 8, padding: 16, borderRadius: 18, borderCurve: 'continuous' },
});
