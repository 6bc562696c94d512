import { screenReads } from '@/core/api/screenReads';
import { queryClient } from '@/core/cache/queryClient';
import { readWhatsOnAgain } from '@/core/queries/whatsOn';

const ROOTS = ['me', 'communities', 'groups', 'courses', 'offers', 'checkout'] as const;

/**
 * A payment is rare and changes much: what is mine, what its community shows and opens, the cards that offer it.
 * Only what is on screen is read at once, the rest when it is next opened.
 */
export function readAgainWhenPaid() {
  // What was read ahead while the payment was open knows nothing of it.
  screenReads.drop();
  for (const root of ROOTS) void queryClient.invalidateQueries({ queryKey: [root] });
  readWhatsOnAgain(queryClient);
}
