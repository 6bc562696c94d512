import type { ReactNode } from 'react';

import type { KitTileProps } from '../cards/KitTile';
import type { KitIconName } from '../icons/kitIcons';
import type { GroupMarkProps } from '../people/GroupMark';
import type { TypeLineTone } from '../rows/GroupTypeLine';

/** What stands before a row. */
export type RowLead =
  | { k: 'io'; dir: 'in' | 'out'; icon?: KitIconName; danger?: boolean }
  | ({ k: 'tile' } & Pick<KitTileProps, 'icon' | 'letters' | 'tone' | 'art' | 'round'>)
  | { k: 'photo'; name: string; uri?: string | null }
  /** `of`: the community, whose topic and colour stand in for a missing logo. */
  | {
      k: 'logo';
      name: string;
      uri?: string | null;
      of?: { niche?: string | null; theme?: string | null };
    }
  | ({ k: 'mark' } & Pick<GroupMarkProps, 'name' | 'letters' | 'icon' | 'tone' | 'accent' | 'badgeUri'>);

export type EndKind =
  | 'b'
  | 'val'
  | 'val-in'
  | 'val-out'
  | 'cnt'
  | 'tag'
  | 'tag-green'
  | 'tag-gold'
  | 'tag-red'
  | 'type'
  | 'type-green'
  | 'type-red';

export interface EndItem {
  k: EndKind;
  text: string;
}

/** One row of a page that is told what to show: all texts are ready to be read. */
export interface RowItem {
  /** Its place in the list stands in for it. */
  key?: string;
  text: string;
  meta?: string;
  /** Begins the meta line in bold. */
  metaBold?: string;
  /** Coloured words that begin the meta line. */
  metaType?: { text: string; tone?: TypeLineTone; icon?: KitIconName };
  /** Beside the title. */
  tag?: string;
  time?: string;
  lead?: RowLead;
  /** Drawn in place of `lead`. */
  leadNode?: ReactNode;
  ends?: readonly EndItem[];
  action?: { label: string; primary?: boolean };
  /** A switch is drawn whenever this is there. */
  toggle?: boolean;
  chevron?: boolean;
  /** Something is unread; an action takes its place. */
  dot?: boolean;
  count?: number;
  unread?: boolean;
}

export interface RowCallbacks<Item extends RowItem = RowItem> {
  onOpen?: (row: Item) => void;
  onAction?: (row: Item) => void;
  onToggle?: (row: Item, on: boolean) => void;
}
