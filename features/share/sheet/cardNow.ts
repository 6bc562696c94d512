import type { SharedItem } from '@/contract/join';
import { shortHash } from '@/media/sharing/cards/fetchCard';
import type { ShareCardRef } from '@/media/sharing/cards/shareCardUrl';

/** The card of a thing as it is now: its picture tells a day and a price that may have been corrected. */
export function cardNow(card: ShareCardRef, item?: SharedItem): ShareCardRef {
  if (!item) return card;
  const { title, startsAt, city, pricePaise, priceLabel, imageKey } = item;
  return {
    ...card,
    version: shortHash(JSON.stringify([title, startsAt, city, pricePaise, priceLabel, imageKey])),
  };
}
