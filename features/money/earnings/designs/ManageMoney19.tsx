/*
 * Draws the earnings page of a creator whose money is held until verification. The card on top
 * shows the held amount with the button that starts verifying, and the card below shows how far
 * that has come. Three figures and the recent sales follow. The record joins the props of these
 * blocks, and ManageMoney19 spreads it into them from top to bottom, keeping no state of its own.
 */
import { StyleSheet, View } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { MoneyCard } from '@/kit/cards/MoneyCard';
import { StatTiles } from '@/kit/cards/StatTiles';
import { surfaceOf } from '@/kit/cards/surfaceOf';
import { buttonOf, type DesignButtons } from '@/kit/design/designProps';
import { ProgressBar } from '@/kit/figures/ProgressBar';
import { Tag } from '@/kit/marks/Tag';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { CardLine } from '../../designs/CardLine';
import { MoneyHead } from '../../designs/MoneyHead';
import { RecentSales, type RecentSalesProps, SaleRow } from './RecentSales';

/**
 * DesignButtons is keyed by the handler's name, and the same name is passed to buttonOf below.
 * Rename both together.
 */
interface Held extends DesignButtons<'onVerifyNow'> {
  moneyAmount: string;
  /** The day before which verifying brings the money with the next payout. */
  spanPart: string;
}

interface Progress {
  /** How much is left to do. */
  hPart: string;
  /** About how many minutes it takes. */
  tagPart: string | number;
  /**
   * Reaches ProgressBar unchanged, so it must already be on the scale that component expects. It
   * is separate from hPart, and the caller has to keep the bar and the text in step.
   */
  barValue: number;
}

/**
 * Finished texts for the tiles. The heldValue here is independent of moneyAmount in the card
 * above, so the caller must see that the two agree.
 */
interface Stats {
  readyValue: string;
  heldValue: string;
  salesValue: string;
}

export interface ManageMoney19Record extends Held, Progress, Stats, RecentSalesProps {
  subPart: string;
  onBack?: () => void;
  onHeaderDownload?: () => void;
}

const useWords = () => useStrings().convMoney.manageMoney19;

export function ManageMoney19Header({ subPart, onBack, onHeaderDownload }: ManageMoney19Record) {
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
 * The text beside the button has a fixed white instead of a theme colour, so it does not follow a
 * change of theme. It may shrink, which makes a long sentence wrap and leaves the button its room.
 */
export function ManageMoney19Block2(props: Held) {
  const words = useWords();
  return (
    <MoneyCard kicker={words.moneyKickerHeldUntilYou} amount={props.moneyAmount}>
      <CardLine text={words.divGetVerifiedAnd} />
      <View style={[styles.apart, { marginTop: 12 }]}>
        <Text style={[typeStyle('type'), styles.by, { color: '#FFFFFF' }]}>
          {fmt(words.spanVerifyBefore0, props.spanPart)}
        </Text>
        <Button
          variant="mini"
          miniTone="soft"
          kitIcon="shield"
          title={words.actionVerifyNow}
          {...buttonOf(props, 'onVerifyNow')}
        />
      </View>
    </MoneyCard>
  );
}

/**
 * The heading is held to one line and may shrink, so the tag with the minutes stays visible beside
 * a long one. The line at the bottom is fixed wording and does not change with progress.
 */
export function ManageMoney19Card({ hPart, tagPart, barValue }: Progress) {
  const { c } = useTheme();
  const words = useWords();
  return (
    <View style={[styles.box, surfaceOf(c, false)]}>
      <View style={styles.apart}>
        <Text numberOfLines={1} style={[typeStyle('name'), { flexShrink: 1 }]}>
          {fmt(words.h0ToVerify, hPart)}
        </Text>
        <Tag tone="soft" label={fmt(words.tagAbout0Min, tagPart)} />
      </View>
      <View style={{ marginTop: 8 }}>
        <ProgressBar value={barValue} />
      </View>
      <Text tone="meta" style={[typeStyle('meta'), { marginTop: 12 }]}>
        {words.mPANASelfie}
      </Text>
    </View>
  );
}

/**
 * The tiles follow the order of the array: ready, held, sales. They differ from those of
 * ManageMoney18, so the two Stats types are not interchangeable.
 */
export function ManageMoney19Block4({ readyValue, heldValue, salesValue }: Stats) {
  const words = useWords();
  return (
    <StatTiles
      stats={[
        { label: words.statReady, value: readyValue },
        { label: words.statHeld, value: heldValue },
        { label: words.statSales, value: salesValue },
      ]}
    />
  );
}

export const ManageMoney19Row = SaleRow;
/**
 * Shared with ManageMoney18: its title, rows and onOpen come from RecentSalesProps, which the
 * record extends.
 */
export const ManageMoney19Section1 = RecentSales;

/** Money waits until its creator is verified. */
export const ManageMoney19 = (props: ManageMoney19Record) => (
  <View style={{ gap: 12 }}>
    <ManageMoney19Header {...props} />
    <ManageMoney19Block2 {...props} />
    <ManageMoney19Card {...props} />
    <ManageMoney19Block4 {...props} />
    <ManageMoney19Section1 {...props} />
  </View>
);

/**
 * The top margin of box adds to the gap of the page, as margins do not collapse here: 12 + 12 puts
 * 24 between the money card and this one.
 */
const styles = StyleSheet.create({
  apart: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  by: { flexShrink: 1 },
  box: { marginTop: 12, padding: 14, borderRadius: 18, borderCurve: 'continuous' },
});
