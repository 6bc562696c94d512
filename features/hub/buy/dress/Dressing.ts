import type { ReactElement } from 'react';

import type { NicheKey } from '@/contract/niche';
import type { Strings } from '@/strings/Strings';

import type { HubData } from '../../HubData';
import type { BuyRow, BuySection } from '../BuySection';

export type Dresser = (sections: BuySection[], data: HubData, creatorName: string) => BuySection[];

/** What every builder of a niche's rows is given. */
export interface Dressing {
  communityId: string;
  niche: NicheKey;
  creator: boolean;
  creatorName: string;
  creatorPhoto: string | null;
  data: HubData;
  strings: Strings;
  /** Opens a page of the community. */
  go: (page: string) => void;
}

export type Builder<Given> = (section: BuySection, given: Given) => BuySection | BuySection[];

/** Draws the rows of these items, in the items' order. They are paired by id, so none can open its neighbour. */
export const redrawn = <Item extends { id: string }>(
  { rows }: BuySection,
  items: readonly Item[],
  draw: (item: Item, row: BuyRow) => ReactElement,
): BuyRow[] =>
  items.flatMap((item) => {
    const row = rows.find(({ key }) => key === item.id);
    return row ? { ...row, element: draw(item, row) } : [];
  });

/** A row for something that the plain section does not list. */
export const newRow = (
  { icon, tone }: BuySection,
  key: string,
  title: string,
  onPress: () => void,
  draw: (row: { title: string; onPress: () => void }) => ReactElement,
): BuyRow => ({ key, title, meta: '', verb: '', icon, tone, onPress, element: draw({ title, onPress }) });

/** Without rows, as while their read is on its way, the section stays as it came. */
export const withRows = (
  section: BuySection,
  rows: BuyRow[],
  changes: Partial<BuySection> = {},
): BuySection => (rows.length > 0 ? { ...section, rows, ...changes } : section);
