import { createContext, type ReactNode, useContext } from 'react';

const PinnedCommunity = createContext<string | null>(null);
export const usePinnedCommunity = () => useContext(PinnedCommunity);

/** Names the community of a screen that is drawn outside of its own route. */
export const CommunityIdProvider = ({ id, children }: { id: string; children: ReactNode }) => (
  <PinnedCommunity.Provider value={id}>{children}</PinnedCommunity.Provider>
);
