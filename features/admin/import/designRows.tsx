/*
 * Turns a MoveItem, a plain description of a row, into the kit's Row, with its lead, its end marks
 * and its press.
 */
import type { EndItem, RowItem } from '@/kit/design/RowItem';
import { KitTile } from '@/kit/cards/KitTile';
import { Tag } from '@/kit/marks/Tag';
import { Row, type RowProps } from '@/kit/rows/Row';

export type MoveItem = Pick<
  RowItem,
  'key' | 'text' | 'meta' | 'lead' | 'leadNode' | 'ends' | 'action' | 'dot'
>;

export interface MoveRowProps extends Partial<Omit<RowProps, 'onPress'>> {
  it: MoveItem;
  onOpen?: (row: MoveItem) => void;
}

/**
 * A ready node wins over a described lead; a lead of a kind other than tile draws nothing.
 */
export const leadOf = ({ leadNode, lead }: MoveItem) =>
  leadNode ?? (lead?.k === 'tile' ? <KitTile icon={lead.icon} tone={lead.tone} size={36} /> : null);

/**
 * Draws tags alone; other kinds of end vanish.
 */
export const MoveEnd = ({ k, text }: EndItem) => (k === 'tag' ? <Tag tone="soft" label={text} /> : null);

/** A row of the link and of the progress of a move. */
export const MoveRow = ({ it, onOpen, ...row }: MoveRowProps) => (
  <Row
    leading={leadOf(it)}
    title={it.text}
    meta={it.meta}
    right={it.ends?.map((end, at) => (
      <MoveEnd key={at} {...end} />
    ))}
    onPress={onOpen && (() => onOpen(it))}
    {...row}
  />
);
