import type { Group } from '@/contract/group';

import { latestOf, liveGroups } from './liveGroups';

const group = (id: string, more: Partial<Group> = {}) =>
  ({ id, archivedAt: null, membership: 'active', unreadCount: 1, ...more }) as Group;

const groups = [
  group('quiet'),
  group('old', { lastMessageAt: '2026-03-01T08:00:00Z', lastMessagePreview: 'Hello' }),
  group('new', { lastMessageAt: '2026-03-02T08:00:00Z', lastMessagePreview: null }),
  group('closed', { lastMessageAt: '2026-03-03T08:00:00Z', archivedAt: '2026-03-04T08:00:00Z' }),
  group('other', { lastMessageAt: '2026-03-03T08:00:00Z', lastMessagePreview: 'Hi', membership: null }),
];

test('my open groups stand in the order of their newest messages', () => {
  expect(liveGroups(groups).map(({ id }) => id)).toEqual(['new', 'old', 'quiet']);
  expect(liveGroups(groups, true).map(({ id }) => id)).toEqual(['other', 'new', 'old', 'quiet']);
});

test('a group without a preview counts, but is not shown as the latest', () => {
  expect(latestOf(groups)).toEqual({ top: groups[1], unread: 3 });
  expect(latestOf(undefined)).toEqual({ top: null, unread: 0 });
});
