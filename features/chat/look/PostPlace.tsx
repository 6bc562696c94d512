import { createContext, type ReactNode, useContext } from 'react';

import { useCreatorPhoto } from './useCreatorPhoto';

/** What all posts of one list share. */
interface Place {
  communityId: string;
  creatorPhoto: string | null;
}

const PlaceContext = createContext<Place | null>(null);
export const usePostPlace = () => useContext(PlaceContext);

/** Reads what the posts below it share once, so that no row has to. */
export function PostPlace({ communityId, children }: { communityId: string; children: ReactNode }) {
  const creatorPhoto = useCreatorPhoto(communityId);
  return <PlaceContext value={{ communityId, creatorPhoto }}>{children}</PlaceContext>;
}
