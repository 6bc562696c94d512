import type { GroupMember, StoredGroup } from './StoredGroup';
import type { StoredMessage } from './StoredMessage';

/** Who has read the group up to a message, its writer left out. */
export const readersOf = (group: StoredGroup, { publishedAt, authorId }: StoredMessage): GroupMember[] =>
  group.members.filter(
    ({ personId, readUpTo }) => publishedAt && personId !== authorId && readUpTo >= publishedAt,
  );
