import { useQuery } from '@tanstack/react-query';
import { createContext, type ReactNode, useContext } from 'react';

import { complianceNoticesQuery } from '@/core/queries/compliance';
import { hasPostNotices } from '@/features/posts/notices/noticeRules';
import type { PostLanguage } from '@/features/posts/translate/readerLanguage';
import { useReaderLanguage } from '@/features/posts/translate/useReaderLanguage';

import { useCreatorPhoto } from './useCreatorPhoto';

/** What all posts of one list share. */
interface Place {
  communityId: string;
  creatorPhoto: string | null;
  /** The language that posts can be translated into. */
  reader: PostLanguage | null;
  /** Some posts need a line that the rules ask for. */
  hasNotices: boolean;
}

const PlaceContext = createContext<Place | null>(null);
export const usePostPlace = () => useContext(PlaceContext);

/** Reads what the posts below it share once, so that no row has to. */
export function PostPlace({ communityId, children }: { communityId: string; children: ReactNode }) {
  const creatorPhoto = useCreatorPhoto(communityId);
  const reader = useReaderLanguage();
  const { data: hasNotices = false } = useQuery({
    ...complianceNoticesQuery(communityId),
    select: ({ notices }) => hasPostNotices(notices),
  });
  return <PlaceContext value={{ communityId, creatorPhoto, reader, hasNotices }}>{children}</PlaceContext>;
}
