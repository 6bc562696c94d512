/*
 * Draws a titled card of sale rows, shared by ManageMoney18 and ManageMoney19, and hands a pressed
 * row back through onOpen.
 */
import { View } from 'react-native';

import { Card } from '@/kit/cards/Card';
import { DesignRow, type DesignRowLook } from '@/kit/design/DesignRow';
import type { RowItem } from '@/kit/design/RowItem';
import { SectionLabel } from '@/kit/page/SectionLabel';

import { rowOf } from '../../designs/rowOf';

interface SaleRowProps extends DesignRowLook {
  row: RowItem;
  onOpen?: (row: RowItem) => void;
}

/**
 * Names a single kind of end, val-in, where the rows of ManageMoney01 also name val-out.
 */
export const SaleRow = ({ row, ...look }: SaleRowProps) => (
  <DesignRow {...look} row={rowOf(row, { leads: ['io'], ends: ['val-in'] })} />
);

export interface RecentSalesProps {
  recentTitle: string;
  recent: readonly RowItem[];
  /**
   * Left out, the rows get no handler at all. Rows without a key fall back to their position.
   */
  onOpen?: (row: RowItem) => void;
}

/** What came in lately, while payouts wait. */
export const RecentSales = ({ recentTitle, recent, onOpen }: RecentSalesProps) => (
  <View>
    <SectionLabel text={recentTitle} />
    <Card kind="list">
      {recent.map((row, at) => (
        <SaleRow key={row.key ?? at} row={row} onOpen={onOpen && (() => onOpen(row))} />
      ))}
    </Card>
  </View>
);
