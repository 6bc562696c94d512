import type { IntakeOwner } from '@/contract/intake';

/** The products whose questions a buyer of these things answers. */
export const askedFor = (items: readonly { productId: string }[]): IntakeOwner[] =>
  [...new Set(items.map(({ productId }) => productId))].map((ownerId) => ({ ownerType: 'product', ownerId }));
