/*
 * Checks the addresses of share cards and pages, and how card downloads are shared, retried and
 * remembered. The download is mocked, so no network is needed.
 */
import { downloadFile } from '@/device/files/downloadFile';

import { fetchCard, shortHash } from './fetchCard';
import { handleOfPageUrl, pageShareUrl, type ShareCardRef, shareCardUrl } from './shareCardUrl';

jest.mock('@/device/files/downloadFile', () => ({ downloadFile: jest.fn() }));
const download = jest.mocked(downloadFile);

/**
 * Ends in a slash on purpose: the expected addresses have just one before the path.
 */
const WEB = 'https://zelmora.app/';

// An id's own slash becomes %2F and so stays within one path segment. The last row has both a code
// and a handle: the code wins.
test.each<[ShareCardRef, string]>([
  [{ code: 'RUN 6' }, '/j/RUN%206'],
  [{ handle: '@tadka', slug: 'event', id: 'a/b' }, '/tadka/event/a%2Fb'],
  [{ handle: '@tadka', brands: true }, '/tadka/work-with-me'],
  [{ handle: 'tadka' }, '/tadka'],
  [{ code: 'RUN', handle: 'tadka', slug: 'event', id: '1' } as ShareCardRef, '/j/RUN'],
])('the card of %j', (card, path) => {
  expect(shareCardUrl(card, 'story', 'hi', WEB)).toBe(`https://zelmora.app${path}/card?size=story&lang=hi`);
  expect(shareCardUrl(card, 'link', 'en', WEB, 'light')).toMatch(/\?size=link&lang=en&look=light$/);
});

test('pages of people have an address and give their handle back', () => {
  expect(pageShareUrl('@meera.runs', { webUrl: WEB, brands: true })).toBe(
    'https://zelmora.app/meera.runs/work-with-me',
  );
  expect(handleOfPageUrl('https://zelmora.app/@meera.runs?x=1')).toBe('meera.runs');
  expect(
    [null, 'https://zelmora.app', 'ftp://a/b', 'https://zelmora.app/a%20b'].map(handleOfPageUrl),
  ).toEqual([null, null, null, null]);
});

test('a card is downloaded once for all who ask, three times in vain, and anew after that', async () => {
  // For 'abc' the hash is (97 × 31 + 98) × 31 + 99 = 96354, which is '22ci' in base 36.
  expect([shortHash('abc'), shortHash('')]).toEqual(['22ci', '0']);
  jest.useFakeTimers();
  const url = `${WEB}tadka/card?size=link`;
  download.mockRejectedValue(new Error('No network'));
  const cards = Promise.all([fetchCard(url, 'my card!'), fetchCard(url, 'my card!')]);
  // Tries fall at 0, 1500 and 3000 ms, so one millisecond before the third there are two calls,
  // shared by both askers.
  await jest.advanceTimersByTimeAsync(2999);
  expect(download).toHaveBeenCalledTimes(2);
  await jest.advanceTimersByTimeAsync(1);
  expect(await cards).toEqual([null, null]);

  // The failure was not remembered, so asking again downloads anew; the success is, so the second
  // request adds no call.
  download.mockClear().mockResolvedValue('file:card');
  expect(await fetchCard(url, 'my card!')).toBe('file:card');
  expect(await fetchCard(url, 'my card!')).toBe('file:card');
  expect(download.mock.calls).toEqual([[url, 'share-cards', `mycard-${shortHash(url)}.jpg`]]);
  jest.useRealTimers();
});
