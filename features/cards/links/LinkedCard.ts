import type { SharedItem } from '@/contract/join';
import type { Strings } from '@/strings/Strings';

/** What the card of a linked thing is made with, beside the thing's own record. */
export interface LinkedCard {
  item: SharedItem;
  strings: Strings;
  onOpen: () => void;
}

/** So many steps of a longer list are shown. */
export const SHOWN = 3;

export const shown = <Entry>(list: (Entry | false | null | undefined)[]) =>
  list.filter((each) => !!each) as Entry[];
