import { QueryClient } from '@tanstack/react-query';

import { applyFreshStateRule, isAlwaysRefetchKey, isFreshStateKey } from './freshState';

test.each([
  [['me', 'orders'], true],
  [['me', 'profile'], false],
  [['credits'], true],
  [[{ root: 'credits' }], false],
  [['communities', 'c1', 'events'], true],
  [['communities', 'c1'], false],
  [['communities', 'c1', 'work', 'inbox'], true],
  [['communities', 'c1', 'work', 'orders'], false],
  [['communities', 'c1', 'courses', 'x1', 'invoices'], true],
  [['communities', 'c1', 'courses', 'x1', 'lessons', 'l1', 'invoices'], false],
  [['communities', 'c1', 'market', 'shop'], false],
])('%j needs fresh answers: %s', (key, fresh) => {
  expect(isFreshStateKey(key)).toBe(fresh);
});

test('the shop page is read again like money, the lists below it are not', () => {
  expect(isAlwaysRefetchKey(['communities', 'c1', 'market', 'shop'])).toBe(true);
  expect(isAlwaysRefetchKey(['communities', 'c1', 'market', 'shop', 'page'])).toBe(false);
});

test('a read can ask for more than the rule, never for less', () => {
  const client = applyFreshStateRule(new QueryClient());
  const asked = { staleTime: Infinity, refetchOnReconnect: false };
  expect(client.defaultQueryOptions({ queryKey: ['me', 'orders'], ...asked })).toMatchObject({
    staleTime: 15_000,
    refetchOnReconnect: 'always',
  });
  expect(client.defaultQueryOptions({ queryKey: ['me', 'profile'], ...asked })).toMatchObject(asked);
  const stricter = { queryKey: ['me', 'orders'], staleTime: 0, refetchOnMount: 'always' } as const;
  expect(client.defaultQueryOptions(stricter)).toMatchObject(stricter);
});
