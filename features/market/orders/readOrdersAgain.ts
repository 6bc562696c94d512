import type { QueryClient } from '@tanstack/react-query';

/** An order was made, paid or given up: my lists of orders and the shops' stock are out of date. */
export function readOrdersAgain(client: QueryClient) {
  void client.invalidateQueries({ queryKey: ['me', 'orders'] });
  void client.invalidateQueries({
    queryKey: ['communities'],
    predicate: ({ queryKey: [, , area, part] }) =>
      area === 'market' && (part === 'my-orders' || part === 'shop'),
  });
}
