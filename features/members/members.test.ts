/*
 * Checks the member rules, the tenure wording and the batching of bulk removal against one fixed
 * moment, so no result depends on the day of the run. Members are built from a single default with
 * a few fields replaced, and the API is a mock that the last test scripts batch by batch.
 */
import type { CommunityMember, MemberFilter } from '@/contract/members';
import { api } from '@/core/api/api';
import { p17Members as words } from '@/strings/en/p17Members';

import { acted, passes, removalLine } from './memberRules';
import { tenureWords } from './requests/tenureWords';
import { removeMembers } from './useMemberWrites';

// Jest lifts this call above the imports, so the modules under test already receive the mocked
// POST when they load.
jest.mock('@/core/api/api', () => ({ api: { POST: jest.fn() } }));
const post = api.POST as unknown as jest.Mock;

const NOW = Date.parse('2026-12-24T09:00:00Z');
/**
 * A negative number gives a time ahead of NOW: ago(-1) is one day later.
 */
const ago = (days: number) => new Date(NOW - days * 86_400_000).toISOString();
/**
 * Chosen to fit none of the filters tested below: active, not paying and 90 days in. Each case
 * then shows the effect of just the fields it replaces.
 */
const someone = (more: Partial<CommunityMember> = {}): CommunityMember => ({
  membershipId: 'm1',
  displayName: 'Neha Kulkarni',
  alias: 'Neha K',
  avatarKey: null,
  joinedAt: ago(90),
  role: 'member',
  status: 'active',
  mutedUntil: null,
  paying: false,
  ...more,
});

test.each<[string, CommunityMember, MemberFilter[]]>([
  ['an old member', someone(), []],
  ['one who joined 30 days ago', someone({ joinedAt: ago(30) }), ['fresh']],
  ['one who joined earlier', someone({ joinedAt: ago(30.01) }), []],
  ['a muted one', someone({ status: 'muted' }), ['muted', 'held']],
  ['a removed one', someone({ status: 'removed', paying: true }), ['paying', 'banned', 'held']],
])('%s stands in their lists', (_, member, lists) => {
  // 'all' is left out because it passes everybody. The empty set below stands for a platform that
  // named nobody, so 'quiet' and 'expiring' cannot match.
  const all: MemberFilter[] = ['paying', 'fresh', 'quiet', 'expiring', 'muted', 'banned', 'held'];
  expect(all.filter((filter) => passes(member, filter, NOW, new Set()))).toEqual(lists);
});

test('a mute lasts a day, and ends with its time', () => {
  const muted = acted(someone(), 'mute', NOW);
  expect(muted).toMatchObject({ status: 'muted', mutedUntil: ago(-1) });
  // Equality with the untouched default proves that unmuting also puts mutedUntil back to null.
  expect(acted(muted, 'unmute', NOW)).toEqual(someone());
});

// The pairs sit on both sides of each change of unit. 59 days are still weeks, 59 / 7 rounded down
// to 8, while 60 become 60 / 30 = 2 months; 729 / 30 gives 24 months, and 730 / 365 gives 2 years.
test.each([
  [0, 'joined today'],
  [1, '1 day in'],
  [13, '13 days in'],
  [14, '2 weeks in'],
  [59, '8 weeks in'],
  [60, '2 months in'],
  [729, '24 months in'],
  [730, '2 years in'],
])('%i days are "%s"', (days, text) => expect(tenureWords(ago(days), NOW, words.requests.tenure)).toBe(text));

test('many are removed a hundred at a time, and the line names who was left out', async () => {
  const sent: number[] = [];
  post.mockImplementation(async (_: string, { body }: { body: { membershipIds: string[] } }) => {
    sent.push(body.membershipIds.length);
    // The length is read after the push, so the first batch sees 1 and skips an owner, and the two
    // later ones skip somebody already gone. With one removed per batch, the totals come to 3 and
    // 3.
    const reason = sent.length === 1 ? 'owner' : 'not_present';
    const skipped = body.membershipIds.slice(0, 1).map((membershipId) => ({ membershipId, reason }));
    return { data: { removed: ['x'], skipped }, response: { status: 200 } };
  });
  const ids = Array.from({ length: 250 }, (_, at) => `m${at}`);
  const result = await removeMembers('c', ids, '');
  expect(sent).toEqual([100, 100, 50]);
  expect(removalLine(result, words.select)).toBe('Removed 3 members. Skipped 3: the owner, 2 already gone.');
});
