/*
 * Pins down the rules for players, paging, captions, sharing and likes with small made-up lists.
 * Reels are named by single letters, so a window of players reads as a short word whose order is
 * the order of urgency.
 */
import type { Reel } from '@/contract/reels';

import { captionPlace } from './captionWords';
import { pageAt, planPlayers, playerWindow } from './playerWindow';
import { reelShareTitle, reelShareUrl, toggleReelLike } from './reelActions';

const items = [...'ABCDE'].map((id) => ({ id, url: `film ${id}` }));
const near = (at: number, all: { id: string; url?: string }[] = items) =>
  playerWindow(all, at)
    .map(({ id }) => id)
    .join('');

test('the reel on screen, two ahead and one behind have players', () => {
  // At index 1 that is B itself, then C and D ahead, then A behind. An index outside the list
  // gives no players at all.
  expect([-1, 0, 1, 4, 5].map((at) => near(at))).toEqual(['', 'ABC', 'BCDA', 'ED', '']);
  // C has no film address and is left out; nothing further away takes its place.
  expect(near(1, [items[0]!, items[1]!, { id: 'C' }, items[3]!])).toBe('BDA');
  // Moving from BCDA to CDEB keeps three players and swaps only A for E.
  expect(planPlayers([...near(1)], [...near(2)])).toEqual({ create: ['E'], release: ['A'] });
});

// An offset of 150 over pages of 100 is 1.5 and rounds to 2; 1000 would be page 10 and is held at
// the last, 4. Without a height or pages there is no answer.
test.each([
  [150, 100, 5, 2],
  [1000, 100, 5, 4],
  [-20, 100, 5, 0],
  [50, 0, 5, null],
  [50, 100, 0, null],
])('a pager at %d with pages of %d, %d of them, rests on %s', (offset, height, count, page) =>
  expect(pageAt(offset, height, count)).toBe(page),
);

test('captions go on word by word, and end on time', () => {
  const lines = [
    { text: 'Run slow today', start: 1, end: 4 },
    { text: 'Now', start: 4, end: 4.1 },
  ];
  // A place reads as line, then word. Three words share three seconds, so the second starts at 2.
  // A line's end is no longer part of it: 4 already belongs to the next one.
  expect([0.9, 1.9, 2, 3, 4, 4.1].map((at) => captionPlace(lines, at))).toEqual([
    '',
    '0:0',
    '0:1',
    '0:2',
    '1:0',
    '',
  ]);
});

test('a shared reel has a link and a title', () => {
  // The first line of this caption is blank, which makes the title fall back to the community.
  const reel = {
    id: 'r1',
    caption: ' \nMore',
    community: { handle: 'riverside', name: 'Riverside' },
  } as Reel;
  expect(reelShareUrl('https://web/', reel)).toBe('https://web/riverside?reel=r1');
  expect(reelShareUrl('https://web/', reel, { ref: 'MINE' })).toBe('https://web/riverside?reel=r1&ref=MINE');
  expect(reelShareUrl('https://web/', reel, { joinCode: 'JOIN' })).toBe('https://web/j/JOIN');
  expect(reelShareTitle(reel)).toBe('Riverside');
  expect(reelShareTitle({ ...reel, caption: 'x'.repeat(300) })).toHaveLength(120);
});

test('likes never fall below none', () =>
  expect(toggleReelLike({ likes: 0, viewer: { liked: true } } as Reel)).toMatchObject({
    likes: 0,
    viewer: { liked: false },
  }));
