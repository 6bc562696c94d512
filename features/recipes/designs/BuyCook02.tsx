import { StyleSheet, View } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { Chip } from '@/kit/choices/Chip';
import { ChipRow } from '@/kit/choices/ChipRow';
import { DesignRow } from '@/kit/design/DesignRow';
import type { RowItem } from '@/kit/design/RowItem';
import { KitIcon } from '@/kit/icons/KitIcon';
import { purposeBlock } from '@/kit/page/purposeBlocks';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';

export interface BuyCook02Record {
  subPart?: string;
  onBack?: () => void;
  parentGap?: number;
  /** How many recipes can be searched. */
  spanPart?: string;
  chipLabels?: readonly string[];
  chip?: number;
  chipCounts?: readonly (number | undefined)[];
  onChip?: (chip: number) => void;
  rows1?: readonly RowItem[];
  onOpen?: (row: RowItem) => void;
}

export function BuyCook02Header({ subPart, onBack }: BuyCook02Record) {
  const words = useStrings().convNicheB.buyCook02;
  return <SubTop title={words.titleRecipes} subtitle={fmt(words.subBookBuy, subPart)} onBack={onBack} />;
}

export const BuyCook02Purpose = ({ parentGap }: BuyCook02Record) => (
  <PurposeLine parentGap={parentGap} text={useStrings().convNicheB.buyCook02.purposeEveryRecipe} />
);
purposeBlock(BuyCook02Purpose);

/** How the search looks; a page that searches has its own field. */
function BuyCook02Block3({ spanPart }: BuyCook02Record) {
  const { c } = useTheme();
  const { spanSearch0Recipes } = useStrings().convNicheB.buyCook02;
  return (
    <View style={[styles.search, { backgroundColor: c.sheet, boxShadow: c.shadow.soft }]}>
      <KitIcon name="search" size="s" color={c.ink3} />
      <Text style={[typeStyle('body'), { color: c.ink3 }]}>{fmt(spanSearch0Recipes, spanPart)}</Text>
    </View>
  );
}

export const BuyCook02Chips = ({ chipLabels = [], chip, chipCounts = [], onChip }: BuyCook02Record) => (
  <ChipRow>
    {chipLabels.map((label, at) => (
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

export const BuyCook02Card = ({ rows1 = [], onOpen }: BuyCook02Record) => (
  <Card kind="list">
    {rows1.map((row, at) => (
      <DesignRow key={row.key ?? at} row={row} leadSize={52} onOpen={onOpen} />
    ))}
  </Card>
);

/** Recipes of any other community. */
export const BuyCook02 = (record: BuyCook02Record) => (
  <>
    <BuyCook02Header {...record} />
    <BuyCook02Purpose {...record} />
    <BuyCook02Block3 {...record} />
    <BuyCook02Chips {...record} />
    <BuyCook02Card {...record} />
  </>
);

export const buyCook02Demo = {
  subPart: 'Tadka Table',
  spanPart: '38',
  chipLabels: ['All', 'Under 15 min', 'Breakfast', 'Sweets'],
  chip: 0,
  chipCounts: [38, 6, 9, 5],
  rows1: [
    {
      text: 'Masala chai',
      meta: '10 min',
      ends: [{ k: 'tag', text: 'Quick' }],
      lead: { k: 'photo', name: 'Masala chai' },
    },
    { text: 'Kanda poha', meta: '20 min', lead: { k: 'photo', name: 'Kanda poha' } },
    { text: 'Rajma', meta: '1 hour', lead: { k: 'photo', name: 'Rajma' } },
    { text: 'Besan laddoo', meta: '45 min', lead: { k: 'photo', name: 'Besan laddoo' } },
    { text: 'Lemon rice', meta: '15 min', lead: { k: 'photo', name: 'Lemon rice' } },
  ],
} satisfies BuyCook02Record;

const styles = StyleSheet.create({
  search: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 48,
    paddingHorizontal: 14,
    marginBottom: 12,
    borderRadius: 14,
  },
});
