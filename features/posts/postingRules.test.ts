/*
 * Checks who may post in a group, who can only read it, when a post counts as archived, and which
 * moderation decisions count as a hold by the AI.
 */
import type { Group } from '@/contract/group';
import type { ModerationRecord } from '@/contract/moderation';

import { canPostIn, isArchivedPost, readsOnly } from './postingRules';
import { aiHoldOf } from './useAiHold';

const group = (type: string, membersCanPost: boolean, membership: string | null, archivedAt: string | null) =>
  ({ type, membership, archivedAt, access: { membersCanPost } }) as Group;

// Each row gives the group, whether the person is staff, and the two expected answers. Both can be
// false: an archived group, a pending member and a missing group allow neither. A broadcast stays
// read-only for members even when `membersCanPost` is true.
test.each([
  [group('public', true, 'active', '2026-01-01'), true, false, false],
  [group('broadcast', false, null, null), true, true, false],
  [group('public', true, 'active', null), false, true, false],
  [group('broadcast', true, 'active', null), false, false, true],
  [group('private', false, 'active', null), false, false, true],
  [group('public', true, 'pending', null), false, false, false],
  [null, true, false, false],
])('%j, staff %s: posts %s, only reads %s', (where, isStaff, posts, reads) => {
  expect([canPostIn(where, isStaff), readsOnly(where, isStaff)]).toEqual([posts, reads]);
});

// The limit is inclusive: a post due at 1000 is archived at 1000 but not yet at 999.
test('a post is archived from its time on', () => {
  const at = new Date(1000).toISOString();
  expect([isArchivedPost(at, 1000), isArchivedPost(at, 999), isArchivedPost(null, 1000)]).toEqual([
    true,
    false,
    false,
  ]);
});

// A hold needs a decision by the model on this very subject, with AI details that do not say it
// was down. With a decision by an account listed ahead of the model's, no hold is expected.
test.each([
  [[{ subjectId: 'p', decidedBy: 'model', ai: {} }], true],
  [[{ subjectId: 'p', decidedBy: 'model', ai: { down: true } }], false],
  [[{ subjectId: 'p', decidedBy: 'model', ai: null }], false],
  [
    [
      { subjectId: 'p', decidedBy: 'account', ai: {} },
      { subjectId: 'p', decidedBy: 'model', ai: {} },
    ],
    false,
  ],
  [[{ subjectId: 'other', decidedBy: 'model', ai: {} }], false],
])('decisions %j are an AI hold: %s', (decisions, isHold) => {
  expect(aiHoldOf({ decisions } as unknown as ModerationRecord, 'p') !== null).toBe(isHold);
});
