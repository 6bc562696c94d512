import type { Group } from '@/contract/group';
import { byText } from '@/core/format/byText';

/** The group of mine in which something was posted last. */
export const newestOpenGroup = (groups: readonly Group[]): Group | null =>
  groups
    .filter(({ archivedAt, membership }) => !archivedAt && membership === 'active')
    .toSorted((a, b) => byText(b.lastMessageAt ?? '', a.lastMessageAt ?? ''))[0] ?? null;
