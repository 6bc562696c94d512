import type { Account } from '@/contract/account';

import { ownRoute } from './ownRoute';
import { landingPath, needsPasswordScreen, routeOf, signInDestination } from './signInDestination';

test.each([
  // An invite wins, with the group only when the same invite opened the app.
  ['AB12', '/join/AB12?ref=x&group=g7', false, '/join/AB12?group=g7'],
  ['AB12', '/join/AB12?subgroup=g7', false, '/join/AB12'],
  ['AB12', '/join/CD34?group=g7', true, '/join/AB12'],
  // Then the page that the app was opened at, unless it was a page on the way in.
  [null, '/community/c1/?tab=2', true, '/community/c1/?tab=2'],
  [null, '/joined', false, '/joined'],
  [null, '/sign-in/', false, '/(app)/(tabs)'],
  [null, '/verify?x=1', true, '/(app)/welcome'],
  [null, '/join/AB12', false, '/(app)/(tabs)'],
  [null, '//?x', false, '/(app)/(tabs)'],
  [null, null, true, '/(app)/welcome'],
])('invite %s and entry %s (new: %s) lead to %s', (pendingJoinCode, entryRoute, isNewAccount, route) => {
  expect(routeOf(signInDestination({ pendingJoinCode, entryRoute, isNewAccount }), entryRoute)).toBe(route);
});

test.each([
  [{ hasPassword: false }, {}, true],
  [{ hasPassword: false }, { passwordOptional: true }, false],
  [{ hasPassword: false, google: { email: 'a@b.c' } }, {}, false],
  [{ hasPassword: true }, {}, false],
  [{ hasPassword: true }, { reset: true, passwordOptional: true }, true],
])('%j with %j needs a password: %s', (account, need, needed) => {
  expect(needsPasswordScreen(account as Account, need)).toBe(needed);
});

test('a new person picks topics, or sets up the community that they came to start', () => {
  expect(landingPath('/(app)/welcome', true)).toBe('/(app)/create-community');
  expect(landingPath('/(app)/welcome', false)).toBe('/(app)/topics?then=%2F(app)%2F(tabs)');
  expect(landingPath('/join/AB12', true)).toBe('/join/AB12');
});

test.each(['https://evil.example', '//evil.example', '/\\evil.example', 'community', undefined])(
  '%s in an address is not followed',
  (next) => expect(ownRoute(next, '/')).toBe('/'),
);
