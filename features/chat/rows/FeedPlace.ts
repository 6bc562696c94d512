import { createContext, useContext } from 'react';

import type { GroupMessage } from '@/contract/groupMessage';

/** What everything inside a chat's list may need to know of the chat. */
export interface FeedPlace {
  /** Brings a message into view. */
  jump: (messageId: string) => void;
  communityId: string;
  groupId: string;
  isStaff: boolean;
  /** Tells who has read up to a post. */
  showSeen?: (post: GroupMessage) => void;
}

export const FeedPlaceContext = createContext<FeedPlace | null>(null);
export const useFeedPlace = () => useContext(FeedPlaceContext);
