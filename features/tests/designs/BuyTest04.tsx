/*
 * Draws the ranks of a test as four blocks: header, purpose line, the reader's own place and a
 * list of the top rows. `BuyTest04` spreads one record into all of them, and each block picks out
 * the fields it needs. Fixed wording comes from the strings, into which `fmt` puts the record's
 * parts. The list goes from section to row to end, and `onOpen` is passed down the same way.
 */
import { StyleSheet, View } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { DesignRow } from '@/kit/design/DesignRow';
import type { EndItem, RowItem } from '@/kit/design/RowItem';
import { KitIcon } from '@/kit/icons/KitIcon';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Grad } from '@/kit/pictures/Grad';
import { Img } from '@/kit/pictures/Img';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';

/**
 * Every field is optional, so a block can also be used alone with just its own part of the record.
 * Numbers arrive as ready text.
 */
export interface BuyTest04Record {
  subPart?: string;
  onBack?: () => void;
  purposePart1?: string;
  purposePart2?: string;
  /** The reader's own rank. */
  b?: string;
  imageYou?: string | null;
  h?: string;
  mPart1?: string;
  mPart2?: string;
  mPart3?: string;
  topTitle?: string;
  top?: readonly RowItem[];
  onOpen?: (row: RowItem) => void;
}

const useWords = () => useStrings().convTests.buyTest04;

export function BuyTest04Header({ subPart, onBack }: BuyTest04Record) {
  const words = useWords();
  return <SubTop title={words.titleRanks} subtitle={fmt(words.subPrelimsMock0, subPart)} onBack={onBack} />;
}

export const BuyTest04Purpose = ({ purposePart1, purposePart2 }: BuyTest04Record) => (
  <PurposeLine text={fmt(useWords().purpose0PeopleTook, purposePart1, purposePart2)} />
);

/** Where the reader stands. */
export function BuyTest04Block3({ b, imageYou, h, mPart1, mPart2, mPart3 }: BuyTest04Record) {
  const { c } = useTheme();
  const words = useWords();
  // White instead of a theme colour, because the text lies on the `c.select` gradient.
  const bold = [typeStyle('row'), styles.white];
  return (
    <View style={[styles.mine, { boxShadow: c.shadow.button }]}>
      <Grad colors={c.select} radius={14} />
      <Text style={[bold, styles.rank]}>{b}</Text>
      {imageYou ? <Img uri={imageYou} w={36} h={36} style={styles.photo} /> : null}
      <View style={styles.words}>
        <Text numberOfLines={1} style={bold}>
          {h}
        </Text>
        <Text numberOfLines={1} style={[typeStyle('meta'), styles.line]}>
          {fmt(words.m0Marks, mPart1, mPart2, mPart3)}
        </Text>
      </View>
    </View>
  );
}

/** A trophy for the best; other ends are not drawn here. */
export function BuyTest04End({ k }: EndItem) {
  // The hook has to run before the early return, so that the order of hooks is the same for every
  // `k`.
  const { c } = useTheme();
  if (k !== 'tag-gold') return null;
  return (
    <View style={[styles.trophy, { backgroundColor: c.gold.tint }]}>
      <KitIcon name="trophy" size="xs" color={c.gold.ink} />
    </View>
  );
}

interface BuyTest04RowProps extends Pick<BuyTest04Record, 'onOpen'> {
  row: RowItem;
}

/**
 * Takes `ends` out of the row and draws them through `BuyTest04End` as `right`; `DesignRow` gets
 * the remaining fields. A row without ends gets an empty array.
 */
export const BuyTest04Row = ({ row: { ends = [], ...row }, onOpen }: BuyTest04RowProps) => (
  <DesignRow
    row={row}
    onOpen={onOpen}
    right={ends.map((end, at) => (
      <BuyTest04End key={at} {...end} />
    ))}
  />
);

/**
 * Rows without a key of their own fall back to their position, which holds as long as such rows
 * aren't reordered.
 */
export const BuyTest04Section1 = ({ topTitle = '', top = [], onOpen }: BuyTest04Record) => (
  <>
    <SectionLabel text={topTitle} />
    <Card kind="list">
      {top.map((row, at) => (
        <BuyTest04Row key={row.key ?? at} row={row} onOpen={onOpen} />
      ))}
    </Card>
  </>
);

/** The ranks of a test. */
export const BuyTest04 = (record: BuyTest04Record) => (
  <>
    <BuyTest04Header {...record} />
    <BuyTest04Purpose {...record} />
    <BuyTest04Block3 {...record} />
    <BuyTest04Section1 {...record} />
  </>
);

/**
 * Sample data for the whole page. It has no `imageYou`, so no photo is drawn, and no handlers. Of
 * the five rows only the first has a 'tag-gold' end, so it alone shows a trophy.
 */
export const buyTest04Demo: BuyTest04Record = {
  subPart: 'Chalk & Talk Maths',
  purposePart1: '128',
  purposePart2: 'Sunday',
  b: '12',
  h: 'You',
  mPart1: '42',
  mPart2: '50',
  mPart3: '91',
  topTitle: 'Best five',
  top: [
    { text: 'Shabnam', meta: '49 marks', ends: [{ k: 'tag-gold', text: '' }] },
    { text: 'Kabir', meta: '48 marks' },
    { text: 'Neha', meta: '47 marks' },
    { text: 'Dev', meta: '45 marks' },
    { text: 'Divya', meta: '44 marks' },
  ],
};

/**
 * In `words`, `minWidth: 0` lets the column shrink below the width of its text, so that long lines
 * are cut instead of pushing the card wider.
 */
const styles = StyleSheet.create({
  mine: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 12,
    paddingHorizontal: 14,
    borderRadius: 14,
  },
  white: { color: '#FFFFFF' },
  rank: { width: 40 },
  photo: { width: 36, height: 36, borderRadius: 18, flexShrink: 0 },
  words: { flex: 1, minWidth: 0 },
  line: { color: 'rgba(255, 255, 255, 0.88)' },
  trophy: { width: 30, height: 22, borderRadius: 7, alignItems: 'center', justifyContent: 'center' },
});
