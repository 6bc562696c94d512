import type { QueryClient } from '@tanstack/react-query';
import { typedKey } from '@/core/cache/typedKey';

/** An order was made, changed, paid or given up: my lists of orders, the last address and the shops' stock are old. */
export function readOrdersAgain(client: QueryClient) {
  void client.invalidateQueries({ queryKey: typedKey('me', 'orders') });
  void client.invalidateQueries({
    queryKey: ['communities'],
    predicate: ({ queryKey: [, , area, part] }) =>
      area === 'market' && (part === 'my-orders' || part === 'last-address' || part === 'shop'),
  });
}
