/*
 * Draws the subscribers page in parts: a header, filter chips, the list of rows and a legend for
 * two of the statuses. ManageMoney14 stacks them all from one record, while Subscribers.tsx takes
 * the chips, the list and the legend singly and brings its own header and state. Nothing is
 * filtered here: the chips report a position, and the caller answers with new rows.
 */
import { View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Chip } from '@/kit/choices/Chip';
import { ChipRow } from '@/kit/choices/ChipRow';
import type { EndItem, RowItem } from '@/kit/design/RowItem';
import { Tag } from '@/kit/marks/Tag';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Row, type RowProps } from '@/kit/rows/Row';

import { MoneyHead } from '../../designs/MoneyHead';

type OnRow = (row: RowItem) => void;

/**
 * All three speak in positions: chipCounts[3] belongs to the chip that `chip` 3 selects and for
 * which onChip gets 3. A count may be undefined.
 */
interface Chips {
  chip: number;
  chipCounts: readonly (number | undefined)[];
  onChip?: (at: number) => void;
}

/**
 * The first callback belongs to the past due row and the second to the grace row.
 */
interface Legend {
  onRowRow1?: () => void;
  onRowRow2?: () => void;
}

interface Subscribers {
  rows1: readonly RowItem[];
  onOpen?: OnRow;
}

export interface ManageMoney14Record extends Chips, Legend, Subscribers {
  subPart: string;
  onBack?: () => void;
  onHeaderDownload?: () => void;
}

const useWords = () => useStrings().convMoney.manageMoney14;

export function ManageMoney14Header({ subPart, onBack, onHeaderDownload }: ManageMoney14Record) {
  const { titleSubscribers, subPlans0, labelDownload } = useWords();
  return (
    <MoneyHead
      title={titleSubscribers}
      sub={subPlans0}
      subPart={subPart}
      onBack={onBack}
      action={{ icon: 'download', label: labelDownload, onPress: onHeaderDownload }}
    />
  );
}

/**
 * The order of this array is what callers rely on. A chip that is added or moved here has to be
 * added or moved in the caller's filters as well, or a press would show the rows of another
 * status. Labels serve as keys, so no two may be the same.
 */
export function ManageMoney14Chips({ chip, chipCounts, onChip }: Chips) {
  const { chipAll, chipActive, chipTrial, chipPastDue, chipGrace, chipPaused } = useWords();
  return (
    <ChipRow>
      {[chipAll, chipActive, chipTrial, chipPastDue, chipGrace, chipPaused].map((label, at) => (
        <Chip
          key={label}
          variant="filter"
          label={label}
          selected={chip === at}
          count={chipCounts[at]}
          onPress={onChip && (() => onChip(at))}
        />
      ))}
    </ChipRow>
  );
}

/**
 * Partial on purpose: a kind without an entry gives undefined, and ManageMoney14End then draws
 * nothing.
 */
const TONES: Partial<Record<EndItem['k'], 'mint' | 'soft' | 'danger' | 'gold'>> = {
  'tag-green': 'mint',
  tag: 'soft',
  'tag-red': 'danger',
  'tag-gold': 'gold',
};

export function ManageMoney14End({ k, text }: EndItem) {
  const tone = TONES[k];
  return tone ? <Tag label={text} tone={tone} style={{ alignSelf: 'center' }} /> : null;
}

/**
 * The omitted props are built from the RowItem; what remains is spread last onto the Row and wins.
 */
interface ManageMoney14RowProps extends Omit<RowProps, 'title' | 'meta' | 'leading' | 'right'> {
  row: RowItem;
  onOpen?: OnRow;
}

export function ManageMoney14Row({ row, onOpen, ...rest }: ManageMoney14RowProps) {
  // The action of a RowItem is not read here, so these rows show tags and no button. A tile may
  // carry letters as well as an icon. Missing and empty `ends` both leave the right side
  // undefined.
  const { text, meta, lead, leadNode, ends } = row;
  return (
    <Row
      title={text}
      meta={meta}
      leading={
        leadNode ??
        (lead?.k === 'photo' ? (
          <PersonPhoto name={lead.name} uri={lead.uri} size={40} />
        ) : lead?.k === 'tile' ? (
          <KitTile round size={40} icon={lead.icon} letters={lead.letters} tone={lead.tone} />
        ) : undefined)
      }
      right={ends?.length ? ends.map((end, at) => <ManageMoney14End key={at} {...end} />) : undefined}
      onPress={onOpen && (() => onOpen(row))}
      {...rest}
    />
  );
}

/**
 * The position stands in for a missing key; Subscribers.tsx gives each row the subscription's id,
 * which onOpen needs.
 */
export const ManageMoney14Card = ({ rows1, onOpen }: Subscribers) => (
  <Card kind="list">
    {rows1.map((row, at) => (
      <ManageMoney14Row wrap key={row.key ?? at} row={row} onOpen={onOpen} />
    ))}
  </Card>
);

/** Explains the two words that ask for something. */
export function ManageMoney14Section1({ onRowRow1, onRowRow2 }: Legend) {
  // The tags take the same words as the chips, so the legend cannot drift from what it explains.
  const words = useWords();
  return (
    <View>
      <SectionLabel text={words.sectionWhatEachWord} />
      <Card kind="list">
        <Row
          wrap
          leading={<Tag label={words.chipPastDue} tone="danger" />}
          title={words.row1APaymentFailed}
          meta={words.row1MetaWeRetryThey}
          onPress={onRowRow1}
        />
        <Row
          wrap
          leading={<Tag label={words.chipGrace} tone="gold" />}
          title={words.row2RetriesAreOver}
          meta={words.row2MetaExtraDaysBefore}
          onPress={onRowRow2}
        />
      </Card>
    </View>
  );
}

/** Who pays for the plans of a community. */
export const ManageMoney14 = (props: ManageMoney14Record) => (
  <View style={{ gap: 12 }}>
    <ManageMoney14Header {...props} />
    <ManageMoney14Chips {...props} />
    <ManageMoney14Card {...props} />
    <ManageMoney14Section1 {...props} />
  </View>
);
