import { browsePlace } from './browsePlace';

test.each([
  ['/settings', 'me'],
  ['/settings/abc', undefined],
  ['/community/abc/members', 'studio'],
  ['/community/abc/members/xyz', undefined],
  ['/community/abc/batches', 'community'],
  ['/community/abc/batches/xyz/replays', 'community'],
  ['/community/abc/batches/xyz/sessions/s1', 'community'],
  ['/community/abc/batches/xyz/sessions/new', undefined],
  ['/community/abc/batches/new', undefined],
  ['/community/abc/batches/xyz/manage', 'studio'],
  ['/community/abc/batches/xyz/consent', 'me'],
  ['/community/abc/tests/xyz/ranks', 'community'],
  ['/notifications', 'index'],
  ['/community-banned/abc', 'messages'],
])('%s belongs to %p', (path, place) => expect(browsePlace(path)).toBe(place));
