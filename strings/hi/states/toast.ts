/*
 * Holds the Hindi toast shown after adding to the bag.
 */
import type { toast as en } from '../../en/states/toast';
import type { HindiOf } from '../../HindiOf';

export const toast: HindiOf<typeof en> = {
  // The name follows a colon, so the phrase before it stays fixed for every product.
  addedToBag: (name) => `बैग में डाला: ${name}`,
};
