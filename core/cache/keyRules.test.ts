import { keysWithNews, ruleOf } from './keyRules';

test.each([
  [['me', 'payouts', 'statement'], true],
  [['communities', 'c', 'orders', 'paid'], true],
  [['me', 'orders'], undefined],
  [['communities', 'c'], undefined],
  [['me', 'constructor'], undefined],
])('%j is kept off the phone: %s', (key, secret) => {
  expect(ruleOf(key)?.secret).toBe(secret);
});

test('a notification makes old what its area names, in its community alone', () => {
  expect(keysWithNews('group', 'c')).toEqual([
    ['me', 'communities'],
    ['me', 'groups'],
    ['communities', 'c', 'access-requests'],
    ['communities', 'c', 'group-requests'],
    ['communities', 'c', 'groups'],
    ['communities', 'c', 'insights'],
  ]);
  expect(keysWithNews('course')).toContainEqual(['courses']);
  expect(keysWithNews('course')).not.toContainEqual(['communities', undefined, 'courses']);
});
