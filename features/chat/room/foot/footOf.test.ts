/*
 * Runs footOf over a table of situations and compares the one foot it picks for each. The rows
 * reach every value of Foot as well as null, so a new foot needs a row of its own. Each row gives
 * only the fields that matter to it.
 */
import type { Group } from '@/contract/group';

import { footOf } from './footOf';

/**
 * The spread is shallow: access: {} in the paid row replaces the whole object, so membersCanPost
 * is gone there, not true.
 */
const group = (more: object) =>
  ({
    id: 'g',
    type: 'public',
    archivedAt: null,
    membership: 'active',
    access: { membersCanPost: true },
    ...more,
  }) as Group;
/**
 * Keeps membersCanPost true, so its reader rows also expect that a broadcast group gives them no
 * composer.
 */
const channel = group({ type: 'broadcast' });
const talkGroup = { id: 'talk' };

test.each([
  ['a member of an open group', { group: group({}) }, 'composer'],
  ['a muted member', { group: group({}), mutedUntil: '2030-01-01' }, 'muted'],
  ['the team in a channel', { group: channel, isStaff: true }, 'composer'],
  [
    'the team in an archived group',
    { group: group({ archivedAt: '2026-01-01' }), isStaff: true },
    'archived',
  ],
  ['somebody who has not joined', { group: group({ membership: 'none' }) }, null],
  ['a reader in a pane', { group: channel, inPane: true }, 'pane'],
  ['a reader who can talk elsewhere', { group: channel, talkGroup }, 'plain'],
  ['a reader who cannot', { group: channel }, 'channel'],
  ['a cook with a dish to show', { group: channel, niche: 'cooking' as const, talkGroup }, 'photos'],
  ['a patient with a question', { group: channel, niche: 'health_nutrition' as const }, 'ask'],
  ['a reader of a paid group', { group: group({ type: 'premium', access: {} }) }, 'locked'],
])('what stands below the chat for %s', (_, given, foot) => {
  expect(footOf({ isStaff: false, inPane: false, mutedUntil: null, ...given })).toBe(foot);
});
