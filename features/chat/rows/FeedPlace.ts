import { createContext, useContext } from 'react';

/** What everything inside a chat's list may need to know of the chat. */
export interface FeedPlace {
  /** Brings a message into view. */
  jump: (messageId: string) => void;
  communityId: string;
  groupId: string;
  isStaff: boolean;
}

export const FeedPlaceContext = createContext<FeedPlace | null>(null);
export const useFeedPlace = () => useContext(FeedPlaceContext);
