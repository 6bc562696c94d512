/*
 * Checks the helpers behind share cards and the catalogue: drawing size, colour transparency, what
 * a card says and the order of published items.
 */
import type { MyProfile } from '@/contract/profile';

import { withAlpha, drawingFactor, DESIGN } from './card/cardFormats';
import { faceOf } from './card/useShareCard';
import { type CatalogueItem, justPublished } from './page/catalogue';

// At three pixels to the point, 360 by 640 points make 1080 by 1920 pixels.
test('a card of three pixels to the point is laid out at 360 by 640', () => {
  const k = drawingFactor('story', 3);
  expect([DESIGN.story.width * k, DESIGN.story.height * k]).toEqual([360, 640]);
});

// Three-digit hex is widened, so #fff reads as 255 three times, and 1B, 22, 36 become 27, 34, 54.
// A colour name or a five-digit value comes back unchanged.
test.each([
  ['#fff', 'rgba(255,255,255,0.5)'],
  ['#1B2236', 'rgba(27,34,54,0.5)'],
  ['white', 'white'],
  ['#12345', '#12345'],
])('%s half seen through', (colour, seen) => expect(withAlpha(colour, 0.5)).toBe(seen));

/**
 * Only the first community has a handle and only the second has a cover, so each case below can be
 * told apart.
 */
const profile: MyProfile = {
  kind: 'creator',
  handle: 'meera',
  displayName: 'Meera',
  qualifications: [],
  verified: true,
  links: [],
  communities: [
    { id: 'a', name: 'Runners', handle: 'riverside', memberCount: 40 },
    { id: 'b', name: 'Maths', memberCount: 2, coverKey: 'board' },
  ],
  bookingTypes: [],
  order: [],
  show: {},
};

// The members are 40 + 2 = 42, and the cover comes from the second community as the first has
// none. Without a handle there is no link, and without communities the count is 0.
test('my own card counts all members; a community’s has its own words and link', () => {
  expect(faceOf(profile, undefined)).toMatchObject({ title: 'Meera', members: 42, coverKey: 'board' });
  expect(faceOf(profile, profile.communities[0])).toMatchObject({ title: 'Runners', members: 40 });
  expect(faceOf(profile, profile.communities[0]).url).toMatch(/\/riverside$/);
  expect(faceOf(profile, profile.communities[1]).url).toBeNull();
  expect(faceOf({ ...profile, communities: [] }, undefined).members).toBe(0);
});

// The items a and d share a date, so a must stay ahead of d; b has no date and drops out.
test('what came out last stands first; what has no time is left out, and equals keep their order', () => {
  const item = (id: string, at: string | null): CatalogueItem => ({
    kind: 'product',
    id,
    title: id,
    meta: null,
    image: null,
    at,
  });
  const items = [item('a', '2026-01-01'), item('b', null), item('c', '2026-03-01'), item('d', '2026-01-01')];
  expect(justPublished(items).map(({ id }) => id)).toEqual(['c', 'a', 'd']);
});
