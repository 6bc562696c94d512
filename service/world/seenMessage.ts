import { refuse } from '../frame/Refusal';
import { isStaff } from './access';
import type { Person } from './Person';
import { messageBy } from './posts';
import type { StoredCommunity } from './StoredCommunity';
import type { StoredGroup } from './StoredGroup';
import type { StoredMessage } from './StoredMessage';

interface Place {
  community: StoredCommunity;
  group: StoredGroup;
}

export const isArchived = ({ archiveAt }: Pick<StoredMessage, 'archiveAt'>) =>
  archiveAt !== null && archiveAt <= new Date().toISOString();

/** Whether someone who may read the group sees this message; nobody in particular sees what all do. */
export function isSeenBy({ community }: Place, message: StoredMessage, reader: Person | null): boolean {
  const { hiddenFor, moderationStatus, authorId, publishedAt } = message;
  if (reader && hiddenFor.includes(reader.id)) return false;
  if (reader && isStaff(community, reader.id)) return true;
  if (!publishedAt || isArchived(message)) return false;
  return moderationStatus === 'approved' || authorId === reader?.id;
}

/** A message of the group, for someone who sees it. */
export function seenMessage(place: Place, messageId: string, reader: Person): StoredMessage {
  const message = messageBy(place.group, messageId);
  return isSeenBy(place, message, reader)
    ? message
    : refuse(404, 'message.not_found', 'This message is no longer there');
}
