import { StyleSheet, View } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { surfaceOf } from '@/kit/cards/surfaceOf';
import { Chip } from '@/kit/choices/Chip';
import { ChipRow } from '@/kit/choices/ChipRow';
import { DesignRow, type DesignRowLook } from '@/kit/design/DesignRow';
import type { RowItem } from '@/kit/design/RowItem';
import { purposeBlock } from '@/kit/page/purposeBlocks';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { MoneyHead } from '../../designs/MoneyHead';
import { rowOf } from '../../designs/rowOf';
import { MetaLine } from '../MetaLine';

type OnRow = (row: RowItem) => void;

interface Next {
  /** How much, and when. */
  t20: string;
  mPart: string;
}

interface Filter {
  chip: number;
  chipCounts: readonly (number | null)[];
  onChip: (at: number) => void;
}

interface Month {
  novemberTitle: string;
  november: readonly RowItem[];
  onOpen?: OnRow;
  flush?: boolean;
}

export interface ManageMoney15Record extends Next, Filter, Month {
  subPart: string;
  onBack?: () => void;
  onHeaderDownload?: () => void;
  purposePart1: string;
  purposePart2: string;
  octoberTitle: string;
  october: readonly RowItem[];
}

const useWords = () => useStrings().convMoney.manageMoney15;

export function ManageMoney15Header({ subPart, onBack, onHeaderDownload }: ManageMoney15Record) {
  const words = useWords();
  return (
    <MoneyHead
      title={words.titlePayouts}
      sub={words.subMoney0}
      subPart={subPart}
      onBack={onBack}
      action={{ icon: 'download', label: words.labelDownload, onPress: onHeaderDownload }}
    />
  );
}

export const ManageMoney15Purpose = ({ purposePart1, purposePart2 }: ManageMoney15Record) => (
  <PurposeLine text={fmt(useWords().purposeEveryTransferZelmora, purposePart1, purposePart2)} />
);
purposeBlock(ManageMoney15Purpose);

export function ManageMoney15Card({ t20, mPart }: Next) {
  const { c } = useTheme();
  const words = useWords();
  return (
    <View style={[styles.next, surfaceOf(c, false)]}>
      <Text tone="meta" style={typeStyle('meta')}>
        {words.kickNextPayout}
      </Text>
      <Text style={typeStyle('title')}>{t20}</Text>
      <MetaLine text={fmt(words.mTo0, mPart)} />
    </View>
  );
}

export function ManageMoney15Chips({ chip, chipCounts, onChip }: Filter) {
  const { chipAll, chipPaid, chipNeedsYou, chipOnTheWay } = useWords();
  return (
    <ChipRow>
      {[chipAll, chipPaid, chipNeedsYou, chipOnTheWay].map((label, at) => (
        <Chip
          key={label}
          variant="filter"
          label={label}
          selected={chip === at}
          count={chipCounts[at] ?? undefined}
          onPress={() => onChip(at)}
        />
      ))}
    </ChipRow>
  );
}

interface ManageMoney15RowProps extends DesignRowLook {
  row: RowItem;
  onOpen?: OnRow;
}

export const ManageMoney15Row = ({ row, ...look }: ManageMoney15RowProps) => (
  <DesignRow
    style={styles.row}
    {...look}
    row={rowOf(row, { leads: ['io'], ends: ['tag', 'tag-gold', 'tag-green', 'tag-red'] })}
  />
);

const Rows = ({ rows, onOpen }: { rows: readonly RowItem[]; onOpen?: OnRow }) => (
  <Card kind="list" divided>
    {rows.map((row, at) => (
      <ManageMoney15Row key={row.key ?? at} row={row} onOpen={onOpen && (() => onOpen(row))} />
    ))}
  </Card>
);

/** The payouts of one month. */
export const ManageMoney15Section1 = ({ novemberTitle, november, onOpen, flush }: Month) => (
  <View style={flush ? undefined : styles.pulled}>
    <SectionLabel text={novemberTitle} />
    <Rows rows={november} onOpen={onOpen} />
  </View>
);

export const ManageMoney15Section2 = ({ octoberTitle, october, onOpen }: ManageMoney15Record) => (
  <View>
    <SectionLabel text={octoberTitle} />
    <Rows rows={october} onOpen={onOpen} />
  </View>
);

/** Every transfer to a creator, the next one first. */
export const ManageMoney15 = (props: ManageMoney15Record) => (
  <View style={{ gap: 12 }}>
    <ManageMoney15Header {...props} />
    <ManageMoney15Purpose {...props} />
    <ManageMoney15Card {...props} />
    <ManageMoney15Chips {...props} />
    <ManageMoney15Section1 {...props} />
    <ManageMoney15Section2 {...props} />
  </View>
);

const styles = StyleSheet.create({
  next: { gap: 2, padding: 16, borderRadius: 18, borderCurve: 'continuous' },
  row: { paddingVertical: 17 },
  pulled: { marginTop: -16 },
});
