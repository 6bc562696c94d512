/*
 * Draws the list of sent work from one record: a header, filter chips, a card of rows and a note.
 * The parts are exported one by one as well as joined in ManageSell48, which spreads the same
 * record into the first three, and each picks the fields it needs. Nothing is fetched, filtered or
 * remembered here: whoever renders it chooses the chip, supplies the matching rows and answers the
 * callbacks.
 */
import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { TopButton } from '@/kit/buttons/TopButton';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { Chip } from '@/kit/choices/Chip';
import { ChipRow } from '@/kit/choices/ChipRow';
import { DesignRow } from '@/kit/design/DesignRow';
import type { RowItem } from '@/kit/design/RowItem';
import { SubTop } from '@/kit/top/SubTop';

/**
 * All fields are optional, so a part can be drawn with just what it uses. A missing list counts as
 * empty.
 */
export interface ManageSell48Record {
  subPart?: string;
  onBack?: () => void;
  onHeaderFilter?: () => void;
  /** 0 to review, 1 begun, 2 given back, 3 late. */
  chip?: number;
  /**
   * By the same positions as chip. They are shown as given, not counted from rows1, and a gap
   * leaves that chip without a count.
   */
  chipCounts?: readonly (number | undefined)[];
  /**
   * Gets the position of the pressed chip. The look changes only once the new number comes back as
   * chip.
   */
  onChip?: (chip: number) => void;
  rows1?: readonly RowItem[];
  onOpen?: (row: RowItem) => void;
  onAction?: (row: RowItem) => void;
}

const useWords = () => useStrings().convTests.manageSell48;

/**
 * The filter button appears only when there is a handler for it.
 */
export function ManageSell48Header({ subPart, onBack, onHeaderFilter }: ManageSell48Record) {
  const words = useWords();
  return (
    <SubTop
      title={words.titleSubmissions}
      subtitle={fmt(words.subPracticeTasks, subPart)}
      onBack={onBack}
      right={
        onHeaderFilter && <TopButton kitIcon="filter" label={words.labelFilter} onPress={onHeaderFilter} />
      }
    />
  );
}

/**
 * The order of the labels is what gives each chip its number, so moving one changes what chip,
 * chipCounts and onChip mean. Labels also serve as keys and must differ from each other. With no
 * chip given, none is selected.
 */
export function ManageSell48Chips({ chip, chipCounts = [], onChip }: ManageSell48Record) {
  const { chipToReview, chipReviewing, chipReturned, chipLate } = useWords();
  return (
    <ChipRow>
      {[chipToReview, chipReviewing, chipReturned, chipLate].map((label, at) => (
        <Chip
          key={label}
          variant="filter"
          label={label}
          count={chipCounts[at]}
          selected={at === chip}
          onPress={() => onChip?.(at)}
        />
      ))}
    </ChipRow>
  );
}

/**
 * Takes the two callbacks from the record, so their types cannot drift apart from it.
 */
interface ManageSell48RowProps extends Pick<ManageSell48Record, 'onOpen' | 'onAction'> {
  row: RowItem;
}

export const ManageSell48Row = (props: ManageSell48RowProps) => <DesignRow wrap leadSize={40} {...props} />;

/**
 * A row without a key falls back to its position, so rows that can be reordered or removed should
 * bring their own key.
 */
export const ManageSell48Card = ({ rows1 = [], onOpen, onAction }: ManageSell48Record) => (
  <Card kind="list" divided>
    {rows1.map((row, at) => (
      <ManageSell48Row key={row.key ?? at} row={row} onOpen={onOpen} onAction={onAction} />
    ))}
  </Card>
);

/**
 * Takes nothing from the record; its title is the same word as on the first chip.
 */
export function ManageSell48Note() {
  const { chipToReview, noteNewReviewing } = useWords();
  return <Note kitIcon="info" title={chipToReview} text={noteNewReviewing} />;
}

/** Sent work that waits for its reviewers. */
export const ManageSell48 = (record: ManageSell48Record) => (
  <>
    <ManageSell48Header {...record} />
    <ManageSell48Chips {...record} />
    <ManageSell48Card {...record} />
    <ManageSell48Note />
  </>
);

/**
 * Sample content with no callbacks, so the header has no filter button and pressing a chip does
 * nothing. The counts go by position: 2 to review, 1 begun, 8 given back, 1 late.
 */
export const manageSell48Demo: ManageSell48Record = {
  subPart: 'Riverside Runners',
  chip: 0,
  chipCounts: [2, 1, 8, 1],
  rows1: [
    {
      text: 'Neha',
      meta: 'Film ten seconds of your stride · 2 h',
      unread: true,
      lead: { k: 'tile', letters: 'N', tone: 'green', round: true },
      action: { label: 'Review', primary: true },
    },
    {
      text: 'Dev',
      meta: 'Film ten seconds of your stride · Try 2',
      lead: { k: 'tile', letters: 'D', tone: 'blue', round: true },
      action: { label: 'Open' },
    },
    {
      text: 'Shabnam',
      meta: 'A full mock · Sent late',
      lead: { k: 'tile', letters: 'S', tone: 'orange', round: true },
      action: { label: 'Review', primary: true },
    },
    {
      text: 'Kabir',
      meta: 'A full mock · 5 h',
      lead: { k: 'tile', letters: 'K', tone: 'violet', round: true },
      action: { label: 'Review', primary: true },
    },
    {
      text: 'Divya',
      meta: 'Your full paper · Paid review',
      lead: { k: 'tile', letters: 'D', tone: 'red', round: true },
      action: { label: 'Review', primary: true },
    },
  ],
};
