/*
 * Checks afterAction as a pure function, with no server or cache: each row starts from a wall
 * holding just photo "a" and names the photos and the count that must be left.
 */
import type { WallPhoto } from '@/contract/photoWall';

import { afterAction } from './useActOnPhoto';

const photo = (id: string, more: Partial<WallPhoto> = {}): WallPhoto => ({
  id,
  assetId: null,
  width: null,
  height: null,
  furtherIds: [],
  caption: null,
  alias: 'Arjun',
  reactionCount: 0,
  approved: false,
  pick: false,
  ...more,
});

// The second row keeps the count from falling below 0; the fourth rejects an id that is not on the
// wall, which must change neither photos nor count.
test.each([
  ['approve', 'a', 2, [photo('a', { approved: true })], 1],
  ['approve', 'a', 0, [photo('a', { approved: true })], 0],
  ['reject', 'a', 1, [], 0],
  ['reject', 'elsewhere', 1, [photo('a')], 1],
  ['pick', 'a', 1, [photo('a', { pick: true })], 1],
] as const)('%s %s with %i waiting', (action, id, pendingCount, photos, left) =>
  expect(afterAction({ photos: [photo('a')], pendingCount }, id, action)).toEqual({
    photos,
    pendingCount: left,
  }),
);
