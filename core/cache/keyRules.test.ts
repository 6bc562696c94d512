import { QueryClient, type QueryKey } from '@tanstack/react-query';

import { manageOrderQuery, manageProductsQuery } from '@/core/queries/market';

import { keysWithNews, ruleOf } from './keyRules';
import { shouldPersistQuery } from './shouldPersistQuery';

test.each([
  [['me', 'payouts', 'statement'], true],
  [['communities', 'c', 'orders', 'paid'], true],
  [['me', 'orders'], undefined],
  [['communities', 'c'], undefined],
  [['me', 'constructor'], undefined],
])('%j is kept off the phone: %s', (key, secret) => {
  expect(ruleOf(key)?.secret).toBe(secret);
});

test('of a shop its products are stored, not where its buyers live', () => {
  const client = new QueryClient();
  const isStored = (queryKey: QueryKey) => {
    client.setQueryData(queryKey, {});
    return shouldPersistQuery(client.getQueryCache().find({ queryKey })!);
  };
  expect(isStored(manageProductsQuery('c').queryKey)).toBe(true);
  expect(isStored(manageOrderQuery('c', 'order').queryKey)).toBe(false);
});

test('a notification makes old what its area names, in its community alone', () => {
  expect(keysWithNews('group', 'c')).toEqual([
    ['me', 'communities'],
    ['me', 'groups'],
    ['communities', 'c', 'access-requests'],
    ['communities', 'c', 'group-requests'],
    ['communities', 'c', 'groups'],
    ['communities', 'c', 'insights'],
    ['public-community'],
  ]);
  expect(keysWithNews('course')).toContainEqual(['courses']);
  expect(keysWithNews('course')).not.toContainEqual(['communities', undefined, 'courses']);
});
