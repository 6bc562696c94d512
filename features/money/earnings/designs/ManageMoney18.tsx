/*
 * Draws the earnings page for a time when payouts pause after a change of account. A pressable
 * banner gives the length of the pause and offers help, then come the amount ready to pay, three
 * figures and the recent sales. One flat record extends the props of these blocks, so
 * ManageMoney18 can spread it into them in turn. Values arrive finished, and presses leave through
 * the record's handlers.
 */
import { StyleSheet, View } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { MoneyCard } from '@/kit/cards/MoneyCard';
import { StatTiles } from '@/kit/cards/StatTiles';
import { surfaceOf } from '@/kit/cards/surfaceOf';
import { buttonOf, type DesignButtons } from '@/kit/design/designProps';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { CardLine } from '../../designs/CardLine';
import { MoneyHead } from '../../designs/MoneyHead';
import { RecentSales, type RecentSalesProps, SaleRow } from './RecentSales';

interface Pause extends DesignButtons<'onNotMeGetHelp'> {
  /**
   * Belongs to the banner as a whole; the small button inside it has its own handler,
   * onNotMeGetHelp.
   */
  onBanner?: () => void;
  /** For how many days payouts pause, and until when. */
  hPart1: string | number;
  hPart2: string;
  /** When the account was changed. */
  mPart: string;
}

interface Ready {
  moneyAmount: string;
  /** The day of the payout, and the account. */
  divPart1: string;
  /**
   * Day first, account second, the reverse of ManageMoney01. Both are strings, so the compiler
   * would not notice a swap.
   */
  divPart2: string;
}

interface Stats {
  in30DaysValue: string;
  /**
   * Fills the label of the first tile, not its value. It must name the same span that
   * in30DaysValue was summed over: with 30 the label speaks of 30 days, whatever the value covers.
   */
  statPart: string | number;
  heldValue: string;
  paidOutValue: string;
}

/**
 * Being flat, the record needs names that do not clash between its parents: a name used in two of
 * them would have to mean the same thing in both.
 */
export interface ManageMoney18Record extends Pause, Ready, Stats, RecentSalesProps {
  subPart: string;
  onBack?: () => void;
  onHeaderDownload?: () => void;
}

const useWords = () => useStrings().convMoney.manageMoney18;

export function ManageMoney18Header({ subPart, onBack, onHeaderDownload }: ManageMoney18Record) {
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
 * The props stay whole because buttonOf looks up the button by its handler's name. Its result is
 * spread last, so whatever it returns overrides the attributes written before it.
 */
export function ManageMoney18Block2(props: Pause) {
  const { c } = useTheme();
  const words = useWords();
  const { onBanner, hPart1, hPart2, mPart } = props;
  return (
    <Press role="button" feel="wide" onPress={onBanner} style={[styles.banner, surfaceOf(c, false)]}>
      <KitIcon name="clock" size="s" color={c.primary} />
      <View style={styles.words}>
        <Text style={typeStyle('name')}>{fmt(words.hPayoutsPauseFor, hPart1, hPart2)}</Text>
        <Text tone="meta" style={typeStyle('meta')}>
          {fmt(words.mYouChangedYour, mPart)}
        </Text>
        <View style={styles.act}>
          <Button
            variant="mini"
            miniTone="soft"
            on="card"
            title={words.actionNotMeGet}
            {...buttonOf(props, 'onNotMeGetHelp')}
          />
        </View>
      </View>
    </Press>
  );
}

export function ManageMoney18Block3({ moneyAmount, divPart1, divPart2 }: Ready) {
  const words = useWords();
  return (
    <MoneyCard kicker={words.moneyKickerReadyToPay} amount={moneyAmount}>
      <CardLine text={fmt(words.divGoesOutOn, divPart1, divPart2)} />
    </MoneyCard>
  );
}

/**
 * The tiles appear in the order of this array. Labels come from the string table, and just the
 * first one takes a number.
 */
export function ManageMoney18Block4({ in30DaysValue, statPart, heldValue, paidOutValue }: Stats) {
  const words = useWords();
  return (
    <StatTiles
      stats={[
        { label: fmt(words.statIn0Days, statPart), value: in30DaysValue },
        { label: words.statHeld, value: heldValue },
        { label: words.statPaidOut, value: paidOutValue },
      ]}
    />
  );
}

/**
 * The same component as in ManageMoney19 under a local name, so a change to SaleRow shows on both
 * pages.
 */
export const ManageMoney18Row = SaleRow;
export const ManageMoney18Section1 = RecentSales;

/** Payouts pause, because the account was changed. */
export const ManageMoney18 = (props: ManageMoney18Record) => (
  <View style={{ gap: 12 }}>
    <ManageMoney18Header {...props} />
    <ManageMoney18Block2 {...props} />
    <ManageMoney18Block3 {...props} />
    <ManageMoney18Block4 {...props} />
    <ManageMoney18Section1 {...props} />
  </View>
);

/**
 * The words take the width left by the icon, and minWidth 0 lets them become narrower than their
 * content. The row in act keeps the button at its own width; in a plain column it would stretch
 * across.
 */
const styles = StyleSheet.create({
  banner: { flexDirection: 'row', gap: 12, padding: 16, borderRadius: 18, borderCurve: 'continuous' },
  words: { flex: 1, minWidth: 0, gap: 2 },
  act: { flexDirection: 'row', marginTop: 8 },
});
