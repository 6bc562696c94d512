/*
 * Lays out the page of an event whose sale has not begun, as a header, two cards, a list of
 * tickets and a bottom bar. One record is spread into all five parts, and each reads just the
 * fields it needs, so they share no state and can also be drawn singly. Fixed wording comes from
 * the strings, into which `fmt` puts the record's values.
 */
import { StyleSheet, View } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { TopButton } from '@/kit/buttons/TopButton';
import { KitTile } from '@/kit/cards/KitTile';
import { buttonOf, type DesignButtons } from '@/kit/design/designProps';
import { DesignRows } from '@/kit/design/DesignRows';
import type { RowItem } from '@/kit/design/RowItem';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Tag } from '@/kit/marks/Tag';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Text } from '@/kit/text/Text';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';

import { FactCard, FactRow } from '../facts/FactRow';
import { SummaryCard } from '../states/SummaryCard';

export { DesignEnd as BuyEvent15End } from '@/kit/design/DesignEnd';
export { DesignRow as BuyEvent15Row } from '@/kit/design/DesignRow';

/**
 * Each field declared here is optional, so a part has to draw with its values absent. Dates,
 * prices and counts arrive as finished text and nothing is computed from them.
 */
export interface BuyEvent15Record extends DesignButtons<'onRemindMe'> {
  title?: string;
  subPart?: string;
  imageWellCover?: string;
  t17?: string;
  /** The days, and the number of seats. */
  m?: string;
  mPart?: string;
  /** The day and the time at which tickets open. */
  hPart1?: string;
  hPart2?: string;
  ticketsTitle?: string;
  tickets?: readonly RowItem[];
  /** The host's short name. */
  spanPart?: string;
  onBack?: () => void;
  onHeaderShare?: () => void;
  onOpen?: (row: RowItem) => void;
}

/**
 * This is a hook, so call it at the top of a component and never behind a condition.
 */
const useWords = () => useStrings().convEvents.buyEvent15;

export function BuyEvent15Header({ title, subPart, onBack, onHeaderShare }: BuyEvent15Record) {
  const words = useWords();
  // With no handler `share` is undefined and the right side of the header stays empty, instead of
  // showing a button that does nothing.
  const share = onHeaderShare && (
    <TopButton kitIcon="shareArrow" label={words.labelShare} onPress={onHeaderShare} />
  );
  return <SubTop title={title} subtitle={fmt(words.subEvents0, subPart)} onBack={onBack} right={share} />;
}

export function BuyEvent15Card({ imageWellCover, m, t17, mPart }: BuyEvent15Record) {
  const words = useWords();
  return (
    <SummaryCard
      cover={imageWellCover}
      tag={<Tag label={words.tagNotOnSale} tone="soft" />}
      line={m}
      title={t17}
    >
      <Text variant="m">{fmt(words.mThreeDaysOf, mPart)}</Text>
    </SummaryCard>
  );
}

/**
 * Both parts fill one title, in this order: the demo gives "Mon 7 Sep", then "10 am". `FactRow`
 * draws `leading` in place of its icon, but its type still requires `icon`.
 */
export function BuyEvent15Card2({ hPart1, hPart2 }: BuyEvent15Record) {
  const words = useWords();
  return (
    <FactCard>
      <FactRow
        icon="clock"
        leading={<KitTile round icon="clock" tone="teal" />}
        title={fmt(words.hTicketsOpen0, hPart1, hPart2)}
        meta={words.mMembersGetA}
      />
    </FactCard>
  );
}

/**
 * The defaults give the label a string and the list an array when the record has neither. The
 * label is drawn even when there are no rows.
 */
export const BuyEvent15Section1 = ({ ticketsTitle = '', tickets = [], onOpen }: BuyEvent15Record) => (
  <View>
    <SectionLabel text={ticketsTitle} />
    <DesignRows rows={tickets} onOpen={onOpen} leadSize={36} />
  </View>
);

/**
 * The props stay whole here because `buttonOf` picks the button's own props out of the record by
 * the key `onRemindMe`.
 */
export function BuyEvent15ActionBar(props: BuyEvent15Record) {
  const words = useWords();
  const { c } = useTheme();
  return (
    <ActionBar>
      <ButtonRow>
        <View style={styles.ask}>
          <KitIcon name="chat" size={18} color={c.meta} />
          <Text variant="m">{fmt(words.spanAsk0, props.spanPart)}</Text>
        </View>
        <Button kitIcon="bell" title={words.actionRemindMe} {...buttonOf(props, 'onRemindMe')} />
      </ButtonRow>
    </ActionBar>
  );
}

/** An event whose tickets open later. */
export const BuyEvent15 = (record: BuyEvent15Record) => (
  <>
    <BuyEvent15Header {...record} />
    <BuyEvent15Card {...record} />
    <BuyEvent15Card2 {...record} />
    <BuyEvent15Section1 {...record} />
    <BuyEvent15ActionBar {...record} />
  </>
);

export const buyEvent15Demo: BuyEvent15Record = {
  title: 'Valley walk',
  subPart: 'Hill People',
  t17: 'Valley walk',
  m: 'Fri 9 – Sun 11 Oct',
  mPart: '16',
  hPart1: 'Mon 7 Sep',
  hPart2: '10 am',
  ticketsTitle: 'Tickets',
  tickets: [
    {
      text: 'Shared tent',
      lead: { k: 'tile', icon: 'ticket', tone: 'blue' },
      ends: [{ k: 'b', text: '₹7,500' }],
    },
  ],
  spanPart: 'Kabir',
};

/**
 * `flex: 1` lets the question take the width that the button leaves.
 */
const styles = StyleSheet.create({ ask: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8 } });
