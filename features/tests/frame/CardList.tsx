import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { CardCell } from '@/kit/cards/CardCell';
import { useSafeBottom } from '@/kit/layout/safeBottom';
import { List } from '@/kit/list/List';
import { Stack } from '@/kit/page/Stack';
import { Hair } from '@/kit/rows/Hair';
import { pageX } from '@/kit/theme/sizes';

export interface CardListProps<Item> {
  rows: readonly Item[];
  keyOf: (row: Item) => string;
  draw: (row: Item) => ReactNode;
  /** Its page leaves it the room at its sides. */
  padded?: boolean;
  /** What stands above the card. */
  children?: ReactNode;
}

/** A page that ends with one card of a thousand members, or of a year's quizzes: those in sight are drawn. */
export function CardList<Item>({ rows, keyOf, draw, padded = false, children }: CardListProps<Item>) {
  const paddingBottom = useSafeBottom() + 28;
  return (
    <List
      rows={rows}
      keyOf={keyOf}
      rowStyle={padded && styles.row}
      contentStyle={{ paddingTop: padded ? 12 : 0, paddingBottom }}
      head={<Stack>{children}</Stack>}
      draw={(row) => (
        <CardCell first={row === rows[0]} last={row === rows.at(-1)}>
          {row === rows[0] ? null : <Hair />}
          {draw(row)}
        </CardCell>
      )}
    />
  );
}

const styles = StyleSheet.create({ row: { paddingHorizontal: pageX } });
