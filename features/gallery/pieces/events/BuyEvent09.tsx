/*
 * Shows the offer of a seat that has come free: a header, a card with the deadline and a progress
 * bar, the seat's details, a note on charging, and a bar with decline and pay buttons. One record
 * is spread into the pieces, except the note, which needs nothing but translated text. There is no
 * timer here: the time left and the bar's value are props, so the caller must pass new ones for
 * the display to move.
 */
import { StyleSheet, View } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { buttonOf, type DesignButtons } from '@/kit/design/designProps';
import { DesignRows } from '@/kit/design/DesignRows';
import type { RowItem } from '@/kit/design/RowItem';
import { ProgressBar } from '@/kit/figures/ProgressBar';
import { Kicker } from '@/kit/page/Kicker';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Img } from '@/kit/pictures/Img';
import { Text } from '@/kit/text/Text';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';

/**
 * The button keys name the callbacks. The pay button's wording is a separate field, since it
 * contains the price.
 */
export interface BuyEvent09Record extends DesignButtons<'onNotGoing' | 'onPay15000'> {
  subPart?: string;
  onBack?: () => void;
  imageWellLogo?: string | null;
  kick?: string;
  /** The headline: a label, the date, a separator and the time. */
  t20?: string;
  /**
   * The date, the separator and the time follow the label in `t20`. They are joined by the card,
   * so each is given without spaces around it.
   */
  t202?: string;
  t203?: string;
  t204?: string;
  /** The hours and the minutes left, and what happens then. */
  m?: string;
  m2?: string;
  m3?: string;
  /**
   * The bar's value, 0 when left out. The demo has 0.04 with 23 h 2 min left, so it reads as the
   * share of time used up, not the share remaining.
   */
  barValue?: number;
  yourSeatTitle?: string;
  yourSeat?: readonly RowItem[];
  onOpen?: (row: RowItem) => void;
  /** The title of the button that pays. */
  pay15000?: string;
}

export function BuyEvent09Header({ subPart, onBack }: BuyEvent09Record) {
  const words = useStrings().convEvents.buyEvent09;
  return (
    <SubTop title={words.titleASeatOpened} subtitle={fmt(words.subMyTickets, subPart)} onBack={onBack} />
  );
}

/**
 * JSX drops the line break between `t202` and `t203` but keeps the spaces written within a line.
 * That sets the separator directly after the date: 'Pay by Tue 4 Nov, 9:40 pm'. Putting the four
 * values on one line with spaces would detach the comma.
 */
export function BuyEvent09Card(props: BuyEvent09Record) {
  // `kick` and `barValue` get defaults because they are handed to child components; the remaining
  // texts are placed in the card as they come.
  const { imageWellLogo, kick = '', t20, t202, t203, t204, m, m2, m3, barValue = 0 } = props;
  const { c } = useTheme();
  return (
    <Card>
      <View style={styles.words}>
        <View style={styles.kicker}>
          {imageWellLogo ? <Img uri={imageWellLogo} style={styles.logo} /> : null}
          <View style={styles.grow}>
            <Kicker text={kick} color={c.primary} />
          </View>
        </View>
        <Text variant="t20">
          {t20} {t202}
          {t203} {t204}
        </Text>
        <Text variant="m" numberOfLines={1}>
          {[m, m2, m3].join(' ')}
        </Text>
      </View>
      <ProgressBar value={barValue} />
    </Card>
  );
}

/**
 * The record has no `onAction`, so these rows are wired for opening alone. A row item with an
 * `action` would have no handler from here.
 */
export const BuyEvent09Section1 = ({ yourSeatTitle = '', yourSeat = [], onOpen }: BuyEvent09Record) => (
  <>
    <SectionLabel text={yourSeatTitle} />
    <DesignRows rows={yourSeat} onOpen={onOpen} />
  </>
);

export const BuyEvent09Note = () => (
  <Note kitIcon="info" text={useStrings().convEvents.buyEvent09.noteNothingIsCharged} />
);

/**
 * Paying and declining share one row. The pay title falls back to an empty string, so a record
 * meant for display should supply it along with `onPay15000`.
 */
export function BuyEvent09ActionBar(props: BuyEvent09Record) {
  const words = useStrings().convEvents.buyEvent09;
  return (
    <ActionBar>
      <ButtonRow>
        <Button title={words.actionNotGoing} variant="secondary" {...buttonOf(props, 'onNotGoing')} />
        <Button
          title={props.pay15000 ?? ''}
          kitIcon="lock"
          kitIconSize="s"
          {...buttonOf(props, 'onPay15000')}
        />
      </ButtonRow>
    </ActionBar>
  );
}

/** A seat has come free and is held for the next one on the waitlist. */
export const BuyEvent09 = (record: BuyEvent09Record) => (
  <>
    <BuyEvent09Header {...record} />
    <BuyEvent09Card {...record} />
    <BuyEvent09Section1 {...record} />
    <BuyEvent09Note />
    <BuyEvent09ActionBar {...record} />
  </>
);

/**
 * Sample offer. The dot between the time left and its consequence belongs to `m2`, because the
 * card joins the three parts with plain spaces: '23 h 2 min left · then it goes to the next in
 * line'.
 */
export const buyEvent09Demo: BuyEvent09Record = {
  subPart: 'Still Waters',
  imageWellLogo: 'communities/riverside.webp',
  kick: 'Winter retreat',
  t20: 'Pay by',
  t202: 'Tue 4 Nov',
  t203: ',',
  t204: '9:40 pm',
  m: '23 h',
  m2: '2 min left ·',
  m3: 'then it goes to the next in line',
  barValue: 0.04,
  yourSeatTitle: 'Your seat',
  yourSeat: [
    {
      text: 'Shared room',
      meta: 'Stay, meals and all sessions',
      lead: { k: 'tile', icon: 'ticket', tone: 'teal' },
      ends: [{ k: 'b', text: '₹15,000' }],
    },
    {
      text: '12–14 Dec',
      meta: 'Check-in 2:00 pm, Rishikesh',
      lead: { k: 'tile', icon: 'cal', tone: 'blue' },
    },
  ],
  pay15000: 'Pay ₹15,000',
};

/**
 * The logo is 18 points here, small enough to sit beside the kicker text. `grow` lets that text
 * take the remaining width and shrink when it is long.
 */
const styles = StyleSheet.create({
  words: { gap: 4 },
  kicker: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  logo: { width: 18, height: 18, borderRadius: 6 },
  grow: { flex: 1, minWidth: 0 },
});
