import type { Group } from '@/contract/group';

/** The group of mine in which something was posted last. */
export const newestOpenGroup = (groups: readonly Group[]): Group | null =>
  groups
    .filter(({ archivedAt, membership }) => !archivedAt && membership === 'active')
    .toSorted((a, b) => (b.lastMessageAt ?? '').localeCompare(a.lastMessageAt ?? ''))[0] ?? null;
