export type GiftRecipient = { toPhone: string } | { toAlias: string };

/** A market order of one plan, for somebody else. Without `deliverAt` it is handed over once it is paid. */
export interface NewGiftOrder {
  items: { productId: string; months: number; quantity: 1 }[];
  gift: GiftRecipient & { message?: string; deliverAt?: string };
}
