import type { ReactNode } from 'react';

import type { KitIconName } from '@/kit/icons/kitIcons';
import { IoMark } from '@/kit/marks/IoMark';
import { KitTile, type KitTileProps } from '@/kit/cards/KitTile';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Row, type RowProps } from '@/kit/rows/Row';

/** What stands before a row: money that came or went, an icon on a tile, or a person. */
type Lead =
  | { k: 'io'; dir: 'in' | 'out'; icon?: KitIconName }
  | { k: 'tile'; icon: KitIconName; tone?: KitTileProps['tone'] }
  | { k: 'photo'; name: string; uri?: string | null };

/** One row of a list on a page that is told what to show. */
export interface ToldRow {
  key?: string;
  text: string;
  meta?: string;
  time?: string;
  lead?: Lead;
  /** Drawn in place of `lead`. */
  leadNode?: ReactNode;
}

function leadOf(lead: Lead | undefined) {
  switch (lead?.k) {
    case 'io':
      return <IoMark dir={lead.dir} icon={lead.icon} />;
    case 'tile':
      return <KitTile icon={lead.icon} tone={lead.tone} size={36} />;
    case 'photo':
      return <PersonPhoto name={lead.name} uri={lead.uri} size={40} />;
    default:
      return undefined;
  }
}

interface DesignRowProps extends Omit<RowProps, 'title' | 'meta' | 'leading'> {
  row: ToldRow;
  onOpen?: (row: ToldRow) => void;
}

export const DesignRow = ({ row, onOpen, ...rest }: DesignRowProps) => (
  <Row
    {...rest}
    title={row.text}
    meta={row.meta}
    leading={row.leadNode ?? leadOf(row.lead)}
    onPress={onOpen && (() => onOpen(row))}
  />
);
