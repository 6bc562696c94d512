import type { Group } from '@/contract/group';
import type { StoredMessage } from './StoredMessage';

/** Worked out for each reader. */
type ReaderFields =
  | 'communityId'
  | 'memberCount'
  | 'membership'
  | 'mutedUntil'
  | 'unreadCount'
  | 'flaggedCount'
  | 'postCount'
  | 'lastPostAt'
  | `lastMessage${string}`;

export interface GroupMember {
  personId: string;
  status: 'active' | 'pending';
  joinedAt: string;
  /** Came in past the group's usual door, by a link of the team. */
  invited?: boolean;
  /**
   * Is in for nothing: through an open door, by the team's yes to a request, or since a trip has begun. As an invite, it
   * outlasts plans and purchases. Members from before this mark need it, too, unless something they have paid for has them
   * in: or they would be out once a later purchase ends.
   */
  letInFree?: boolean;
  /** Came in as one of the team, and leaves a closed group with it. Teams from before this mark need it, too. */
  withTeam?: boolean;
  /** The member wants no alerts until then. */
  mutedUntil: string | null;
  /** The time of the newest post that the member has read. */
  readUpTo: string;
}

export interface StoredGroup extends Omit<Group, ReaderFields> {
  /** The price of a paid group whose creator has not switched paid access on yet. */
  waitingPricePaise?: number;
  /** Which of a niche's starter groups it is. */
  starterKey?: string;
  members: GroupMember[];
  /** Posts and comments, oldest first. */
  messages: StoredMessage[];
}
