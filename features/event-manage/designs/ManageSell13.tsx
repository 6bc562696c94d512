/*
 * Holds the pieces of an event sales screen and puts them together, along with sample data for it.
 * The pieces share one record of props, so the whole can be spread into each and a piece takes
 * just what it needs. Values arrive as finished strings and handlers come from the caller; nothing
 * is fetched or calculated here. Labels come from the strings, under manageSell13.
 */
import { View } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { TopButton } from '@/kit/buttons/TopButton';
import { StatTiles } from '@/kit/cards/StatTiles';
import { buttonOf, type DesignButtons } from '@/kit/design/designProps';
import { DesignRows } from '@/kit/design/DesignRows';
import type { RowItem } from '@/kit/design/RowItem';
import { SubTop } from '@/kit/top/SubTop';

/**
 * Nearly everything is optional, so that a piece can be used alone with a few props.
 */
export interface ManageSell13Record extends DesignButtons<'onShareTrip' | 'onCancelTrip'> {
  title?: string;
  /**
   * Filled into the subtitle's pattern by fmt, not shown as it is.
   */
  subPart?: string;
  onBack?: () => void;
  /**
   * Left out, the header has no edit button.
   */
  onHeaderEdit?: () => void;
  /**
   * This and the next two are shown as given: format numbers and money before passing them.
   */
  bookedValue?: string;
  seatsLeftValue?: string;
  collectedValue?: string;
  rows1?: readonly RowItem[];
  onOpen?: (row: RowItem) => void;
  onAction?: (row: RowItem) => void;
}

export function ManageSell13Header({ title = '', subPart, onBack, onHeaderEdit }: ManageSell13Record) {
  const words = useStrings().convEventsManage.manageSell13;
  return (
    <SubTop
      title={title}
      subtitle={fmt(words.subTrips0, subPart)}
      onBack={onBack}
      right={onHeaderEdit && <TopButton kitIcon="edit" label={words.labelEdit} onPress={onHeaderEdit} />}
    />
  );
}

/**
 * EventPhone uses this piece by itself, as SeatsAndMoney, so a change here shows on the live
 * manage page as well. A value that isn't passed leaves its tile with an empty string.
 */
export function ManageSell13Block2(props: ManageSell13Record) {
  const { bookedValue = '', seatsLeftValue = '', collectedValue = '' } = props;
  const words = useStrings().convEventsManage.manageSell13;
  return (
    <StatTiles
      stats={[
        { label: words.statBooked, value: bookedValue },
        { label: words.statSeatsLeft, value: seatsLeftValue },
        { label: words.statCollected, value: collectedValue },
      ]}
    />
  );
}

export const ManageSell13Block3 = () => <View style={{ height: 12 }} />;

/**
 * Without rows the list gets an empty array, not undefined.
 */
export const ManageSell13Card = ({ rows1 = [], onOpen, onAction }: ManageSell13Record) => (
  <DesignRows rows={rows1} onOpen={onOpen} onAction={onAction} />
);

/**
 * The titles are set before the spread, so whatever buttonOf returns for a handler name can
 * override them.
 */
export function ManageSell13Block5(props: ManageSell13Record) {
  const words = useStrings().convEventsManage.manageSell13;
  return (
    <ButtonRow>
      <Button variant="secondary" title={words.actionShareTrip} {...buttonOf(props, 'onShareTrip')} />
      <Button variant="danger" title={words.actionCancelTrip} {...buttonOf(props, 'onCancelTrip')} />
    </ButtonRow>
  );
}

/** One event's sales, and the ways to its tools. */
export const ManageSell13 = (record: ManageSell13Record) => (
  <>
    <ManageSell13Header {...record} />
    <ManageSell13Block2 {...record} />
    <ManageSell13Block3 />
    <ManageSell13Card {...record} />
    <ManageSell13Block5 {...record} />
  </>
);

/**
 * Sample figures typed by hand. They are not worked out from one another, so changing the booked
 * count means editing the rows' texts too.
 */
export const manageSell13Demo: ManageSell13Record = {
  title: 'Spiti in June',
  subPart: 'High Roads',
  bookedValue: '36',
  seatsLeftValue: '14',
  collectedValue: '₹6.4L',
  rows1: [
    {
      text: 'Bookings',
      meta: '28 bookings · 36 people',
      lead: { k: 'tile', icon: 'users', tone: 'blue' },
      action: { label: 'See all' },
    },
    {
      text: 'Tickets and rooms',
      meta: '3 tickets · 6 twin-share places left',
      lead: { k: 'tile', icon: 'ticket', tone: 'violet' },
      chevron: true,
    },
    {
      text: 'Check-in at pickup',
      meta: 'Scan tickets on 12 Jun',
      lead: { k: 'tile', icon: 'qr', tone: 'teal' },
      action: { label: 'Scan', primary: true },
    },
    {
      text: 'Message everyone booked',
      meta: 'Sent to their chats',
      lead: { k: 'tile', icon: 'mega', tone: 'orange' },
      action: { label: 'Write' },
    },
  ],
};
