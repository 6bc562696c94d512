import type { IncludedGroupPick } from '@/contract/includedGroups';

import { attachIncludedGroups } from './attachIncludedGroups';

/** What a form has made: the thing itself, and the product that it is sold as. */
export interface SavedItem {
  id: string;
  productId: string | null;
}

interface ItemSave<Item extends SavedItem> {
  create: () => Promise<Item>;
  change: (item: Item) => Promise<unknown>;
  /** The groups that come with it. */
  picks: readonly IncludedGroupPick[];
}

/**
 * Saves a new thing for sale; a form keeps one of these for as long as it is open. When a later step fails the thing
 * exists already: the next save changes it instead of selling it twice.
 */
export function createItemSaver<Item extends SavedItem>(communityId: string) {
  let item: Item | null = null;
  return async ({ create, change, picks }: ItemSave<Item>) => {
    if (item) await change(item);
    else item = await create();
    await attachIncludedGroups(communityId, item.productId, picks);
    return item;
  };
}
