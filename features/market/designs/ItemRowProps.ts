import type { ReactNode } from 'react';

import type { DesignRowLook } from '@/kit/design/DesignRow';
import type { RowItem } from '@/kit/design/RowItem';

/** One row of a shop design. All else goes to the kit's row and wins there. */
export interface ItemRowProps<Item extends RowItem = RowItem> extends DesignRowLook {
  it: Item;
  /** Drawn in place of the item's meta line. */
  meta?: ReactNode;
  onOpen?: () => void;
  onAction?: () => void;
}
