/*
 * Tables of paths pin down three pure answers: the panes, the tool and the level of a path. No
 * component is rendered, and the rows lean on near misses, where a similar path must get another
 * answer.
 */
import { wideLayoutOf } from './wideLayoutOf';
import { wideLevelOf } from './wideLevelOf';
import { isWideToolRoot, wideToolOf } from './wideToolOf';

/**
 * Both tests say no, so a level comes from the path's shape alone: `/tickets/new` is 2 through its
 * ending.
 */
const never = { root: () => false, row: () => false };
/**
 * `/community/C/market/manage/products` lies below the first two entries once `?tab=1` is cut off;
 * the longer path wins, hence `grow`. The group `content` is no tool, so reels yield undefined.
 */
const catalogue = [
  { group: 'selling', path: '/community/C/market?tab=1' },
  { group: 'grow', path: '/community/C/market/manage' },
  { group: 'content', path: '/community/C/reels' },
];

test.each([
  ['/', { search: { communityId: 'C' } }, 'none redirect none'],
  ['/', {}, 'none page history'],
  ['/messages', {}, 'chats-list thread none'],
  ['/community/C/', {}, 'none community-page history'],
  ['/community/C/groups/G/', { from: 'messages' }, 'chats-list thread none'],
  ['/community/C/groups/G', {}, 'community-groups thread community-page'],
  ['/community/C/members', { runsHere: true }, 'manage-tools page none'],
  ['/community/C/members/M', { runsHere: true }, 'manage-tools page pane-first-level'],
  ['/community/C/members', {}, 'none page history'],
])('%s %j shows %s', (path, options, expected) => {
  const { left, right, back } = wideLayoutOf(path, options);
  expect([left, right, back].join(' ')).toBe(expected);
});

// `/earningsx` and `/marketing` show that a match must end at a slash or at the path's end.
test.each([
  ['/community/C/manage', undefined, undefined],
  ['/community/C/manage', 'selling', 'selling'],
  ['/community/C/earnings/payouts', undefined, 'money'],
  ['/community/C/earningsx', undefined, undefined],
  ['/community/C/market/manage/products', undefined, 'grow'],
  ['/community/C/marketing', undefined, undefined],
  ['/community/C/reels', undefined, undefined],
])('%s (%s) belongs to %s', (path, group, tool) => expect(wideToolOf(path, group, catalogue)).toBe(tool));

// `live/new` is kept out of the full-screen shapes that take `live/s1`, and `/reels` is immersive
// yet keeps its chrome.
test.each([
  ['/community/C/groups/G/settings', { level: 2 }],
  ['/community/C/groups/G', { level: 1 }],
  ['/community/C', { level: 1, back: true, fullScreen: true }],
  ['/community/C/live/new', { level: 2 }],
  ['/community/C/live/s1', { level: 1, fullScreen: true, chrome: false }],
  ['/reels', { level: 1 }],
  ['/welcome/x', { level: 1, fullScreen: true, chrome: false }],
  ['/tickets/new', { level: 2 }],
])('%s is %j', (path, level) => expect(wideLevelOf(path, never)).toEqual(level));

test('tool roots', () =>
  expect(['/community/C/settings/', '/community/C/settings/theme', '/studio'].map(isWideToolRoot)).toEqual([
    true,
    false,
    true,
  ]));
