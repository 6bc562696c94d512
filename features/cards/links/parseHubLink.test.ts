/*
 * Checks which addresses count as the product's own and what each names, then the YouTube ids and
 * the readers for items and community ids. The tables pair an address with its result, null where
 * it names nothing.
 */
import { isIdLink, parseHubLink, youtubeId } from './parseHubLink';
import { v7cBLinkOf, v7cBUrlOf } from './v7cBLinkOf';

const id = '0a1b2c3d-0000-4000-8000-123456789abc';

test.each([
  [`https://www.ZELMORA.app/COMMUNITIES/${id}/dm`, { t: 'communityId', id }],
  [`https://zelmora.app/communities/${id.slice(1)}`, null],
  ['https://web.test:8080/j/RUN6AM/', { t: 'invite', code: 'RUN6AM' }],
  ['https://zelmora.app/j/', null],
  ['https://zelmora.app/@Asha/', { t: 'handle', handle: 'Asha' }],
  ['https://zelmora.app/Courses', null],
  ['https://zelmora.app/asha/group/g1', { t: 'group', handle: 'asha', id: 'g1' }],
  ['https://zelmora.app/asha/report/r1', { t: 'astrology', handle: 'asha', id: 'r1', slug: 'report' }],
  ['https://zelmora.app/s/aB3xY', null],
  ['ftp://zelmora.app/@asha', null],
  ['https://web.test/@asha', { t: 'web', url: 'https://web.test/@asha', youtube: null }],
])('%s', (url, link) => expect(parseHubLink(url, 'www.web.test:8080')).toEqual(link));

// An id needs six characters, so abcde fails, and a v behind the # is no query.
test.each([
  ['https://m.youtube.com/watch?t=4&v=abc-123&x=1', 'abc-123'],
  ['https://youtube.com/shorts/abcdef', 'abcdef'],
  ['https://youtu.be/abcde', null],
  ['https://youtube.com/watch?t=4#&v=abcdef', null],
  ['https://youtube.com.evil.in/watch?v=abcdef', null],
])('%s is the video %s', (url, video) => expect(youtubeId(url)).toBe(video));

test('links to what takes place at a time, and to a community by its id', () => {
  expect(v7cBLinkOf(`https://zelmora.app/@Asha/batch/${id}`, '')).toEqual({
    handle: 'asha',
    slug: 'batch',
    id,
  });
  expect(v7cBUrlOf(`ftp://zelmora.app/asha/live/${id}`)).toBeNull();
  expect([`https://zelmora.app/communities/${id}`, ''].map((url) => isIdLink(url))).toEqual([true, false]);
});
