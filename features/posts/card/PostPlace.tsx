import { useQuery } from '@tanstack/react-query';
import { createContext, type ReactNode, useContext } from 'react';

import type { ComplianceNotice } from '@/contract/compliance';
import { complianceNoticesQuery } from '@/core/queries/compliance';
import { HubCommunityContext } from '@/features/cards/cardContexts';
import { noticesOfPosts } from '../notices/noticeRules';
import type { PostLanguage } from '../translate/readerLanguage';
import { useReaderLanguage } from '../translate/useReaderLanguage';

import { useCreatorPhoto } from '../author/useCreatorPhoto';

const NONE: ComplianceNotice[] = [];

/** What all posts of one list share. */
interface Place {
  communityId: string;
  creatorPhoto: string | null;
  /** The language that posts can be translated into. */
  reader: PostLanguage | null;
  /** What the rules ask some posts to say. */
  notices: readonly ComplianceNotice[];
}

const PlaceContext = createContext<Place | null>(null);
export const usePostPlace = () => useContext(PlaceContext);

/** Reads what the posts below it share once, so that no row has to. */
export function PostPlace({ communityId, children }: { communityId: string; children: ReactNode }) {
  const creatorPhoto = useCreatorPhoto(communityId);
  const reader = useReaderLanguage();
  const { data: notices = NONE } = useQuery({
    ...complianceNoticesQuery(communityId),
    select: (answer) => noticesOfPosts(answer.notices),
  });
  return (
    <PlaceContext value={{ communityId, creatorPhoto, reader, notices }}>
      <HubCommunityContext value={communityId}>{children}</HubCommunityContext>
    </PlaceContext>
  );
}
