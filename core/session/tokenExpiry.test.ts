import { expiresSoon, localExpiry } from './tokenExpiry';

const token = (claims: unknown) => {
  const text = btoa(unescape(encodeURIComponent(JSON.stringify(claims))));
  return `head.${text.replaceAll('+', '-').replaceAll('/', '_').replaceAll('=', '')}.end`;
};

test.each([
  [{ iat: 1000, exp: 1900, name: 'आशा ???>>>' }, 900_500],
  [{ iat: 1000, exp: 1000 }, undefined],
  [{ iat: '1000', exp: 1900 }, undefined],
  [null, undefined],
])('a token with %j received now', (claims, expiry) => {
  expect(localExpiry(token(claims), 500)).toBe(expiry);
});

test.each(['', 'no dots', 'head..end', 'head.%%%.end'])('"%s" has no expiry', (text) => {
  expect(localExpiry(text)).toBeUndefined();
});

test('a session without a known end never counts as ending', () => {
  const session = { accessToken: '', refreshToken: '', account: {} as never };
  expect(expiresSoon(null)).toBe(false);
  expect(expiresSoon(session, Infinity)).toBe(false);
  expect(expiresSoon({ ...session, expiresAt: Date.now() + 59_000 })).toBe(true);
  expect(expiresSoon({ ...session, expiresAt: Date.now() + 61_000 })).toBe(false);
});
