import { DesignRow, type DesignRowLook } from './DesignRow';
import type { RowCallbacks, RowItem } from './RowItem';
import { Card } from '../cards/Card';
import { CARD_BLOCKS } from '../contexts';

interface DesignRowsProps<Item extends RowItem> extends DesignRowLook, RowCallbacks<Item> {
  rows: readonly Item[];
}

/** A card of rows. All but `rows` goes to each of them. */
export function DesignRows<Item extends RowItem>({ rows, ...each }: DesignRowsProps<Item>) {
  return (
    <Card kind="list">
      {rows.map((row, at) => (
        <DesignRow key={row.key ?? at} row={row} {...each} />
      ))}
    </Card>
  );
}
CARD_BLOCKS.add(DesignRows);
