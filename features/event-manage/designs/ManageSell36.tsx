/*
 * Draws a rooms screen: header, purpose line, a chip for each stop, guests without a room, and the
 * rooms. As in the sales design, one record of optional props is spread into every piece. The
 * chosen stop lives with the caller: chip comes in, onChip reports a press, and nothing here
 * filters the rows to match. Callers must therefore pass the guests and rooms that belong to the
 * chosen stop.
 */
import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { TopButton } from '@/kit/buttons/TopButton';
import { Chip } from '@/kit/choices/Chip';
import { ChipRow } from '@/kit/choices/ChipRow';
import { DesignRows } from '@/kit/design/DesignRows';
import type { RowItem } from '@/kit/design/RowItem';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { SubTop } from '@/kit/top/SubTop';

export interface ManageSell36Record {
  subPart?: string;
  onBack?: () => void;
  onHeaderPlus?: () => void;
  /** The trip's dates. */
  purposePart?: string;
  /** In place of the design's own three. */
  stops?: readonly string[];
  /**
   * Position of the selected stop, counted from 0. Left out, no chip is selected.
   */
  chip?: number;
  /**
   * Matched to the stops by position, so keep both arrays in the same order; null stands for a
   * stop with no count.
   */
  chipCounts?: readonly (number | null)[];
  onChip?: (at: number) => void;
  /**
   * Complete heading, count included: it is not derived from the rows below it.
   */
  notPlacedTitle?: string;
  notPlaced?: readonly RowItem[];
  roomsTitle?: string;
  rooms?: readonly RowItem[];
  onOpen?: (row: RowItem) => void;
  /**
   * Reaches the guests without a room only; the rooms list is not given it.
   */
  onAction?: (row: RowItem) => void;
}

export function ManageSell36Header({ subPart, onBack, onHeaderPlus }: ManageSell36Record) {
  const words = useStrings().convEventsManage.manageSell36;
  return (
    <SubTop
      title={words.titleRooms}
      subtitle={fmt(words.subTrips0, subPart)}
      onBack={onBack}
      right={onHeaderPlus && <TopButton kitIcon="plus" label={words.labelAdd} onPress={onHeaderPlus} />}
    />
  );
}

/**
 * The dates are set into a translated sentence by fmt.
 */
export const ManageSell36Purpose = ({ purposePart }: ManageSell36Record) => (
  <PurposeLine text={fmt(useStrings().convEventsManage.manageSell36.purposeWhoSleepsWhere, purposePart)} />
);

/**
 * The three built-in names step in only when stops is missing; an empty array is kept and draws no
 * chips. Keys are positions, not labels, so a trip that halts twice in the same town causes no
 * clash.
 */
export function ManageSell36Chips({ stops, chip, chipCounts, onChip }: ManageSell36Record) {
  const words = useStrings().convEventsManage.manageSell36;
  return (
    <ChipRow>
      {(stops ?? [words.chipShimla, words.chipKalpa, words.chipKaza]).map((label, at) => (
        <Chip
          key={at}
          variant="filter"
          label={label}
          selected={chip === at}
          count={chipCounts?.[at]}
          onPress={() => onChip?.(at)}
        />
      ))}
    </ChipRow>
  );
}

/**
 * The heading is drawn even when there are no rows, so an empty list still has its label.
 */
export const ManageSell36Section1 = ({
  notPlacedTitle = '',
  notPlaced = [],
  onOpen,
  onAction,
}: ManageSell36Record) => (
  <>
    <SectionLabel text={notPlacedTitle} />
    <DesignRows rows={notPlaced} onOpen={onOpen} onAction={onAction} />
  </>
);

/**
 * Rows here are set to wrap, unlike those of the section above.
 */
export const ManageSell36Section2 = ({ roomsTitle = '', rooms = [], onOpen }: ManageSell36Record) => (
  <>
    <SectionLabel text={roomsTitle} />
    <DesignRows wrap rows={rooms} onOpen={onOpen} />
  </>
);

/** Who sleeps where, stop by stop. */
export const ManageSell36 = (record: ManageSell36Record) => (
  <>
    <ManageSell36Header {...record} />
    <ManageSell36Purpose {...record} />
    <ManageSell36Chips {...record} />
    <ManageSell36Section1 {...record} />
    <ManageSell36Section2 {...record} />
  </>
);

/**
 * Shared by both sample rooms. The const assertion keeps 'tile' and the others as literal types,
 * which RowItem's lead would not accept as plain strings.
 */
const house = { k: 'tile', icon: 'home', tone: 'teal' } as const;

/**
 * Chip 1 is the second stop, and its count of 2 agrees with the two guests listed and with the
 * number in their heading. All three are written by hand and need changing together.
 */
export const manageSell36Demo: ManageSell36Record = {
  subPart: 'Spiti in June',
  purposePart: '12 to 19 Jun',
  chip: 1,
  chipCounts: [null, 2, null],
  notPlacedTitle: 'No room yet · 2',
  notPlaced: ['Tara Menon', 'Nikhil Bose'].map((name) => ({
    text: name,
    meta: 'Twin share',
    lead: { k: 'photo', name },
    action: { label: 'Place', primary: true },
  })),
  roomsTitle: 'Rooms · 2',
  rooms: [
    {
      text: 'Apple Lodge, room 1',
      meta: 'Twin share · Asha, Ritu',
      lead: house,
      ends: [{ k: 'tag-green', text: 'Full' }],
    },
    {
      text: 'Apple Lodge, room 2',
      meta: 'Triple share · Karan',
      lead: house,
      ends: [{ k: 'tag-gold', text: '2 free' }],
    },
  ],
};
