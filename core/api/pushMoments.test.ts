import { isPushMoment } from './pushMoments';

test.each([
  ['post', '/v1/join/abc', true],
  ['POST', 'https://api.test/v1/communities/1/groups/2/messages?x=1', true],
  ['POST', '/v1/communities/1/join', true],
  ['POST', '/v1/join/abc/preview', false],
  ['GET', '/v1/communities/1/groups/2/messages', false],
  ['POST', 'http://', false],
])('%s %s: %s', (method, url, moment) => {
  expect(isPushMoment(method, url)).toBe(moment);
});
