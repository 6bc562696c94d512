import type { ShoppingItem } from '@/contract/nichePosts';

/** What is still to buy, a line each. */
export const listText = (items: readonly Pick<ShoppingItem, 'name' | 'qty' | 'checked'>[]) =>
  items
    .filter(({ checked }) => !checked)
    .map(({ name, qty }) => (qty ? `${name} – ${qty}` : name))
    .join('\n');
