/*
 * Finds the community a card belongs to and reads its creator's name and photo from the community
 * query. All three fields are null until the data is there.
 */
import { useQuery } from '@tanstack/react-query';
import { useLocalSearchParams } from 'expo-router';
import { useContext } from 'react';

import { firstName } from '@/core/format/firstName';
import { useChosen } from '@/core/communities/useCurrent';
import { communityQuery } from '@/core/queries/community';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import { HubCommunityContext } from '../cardContexts';

/** Whose card this is. */
export function useHubCommunityId() {
  // The surrounding context wins, then the route's id, then the community currently chosen.
  const given = useContext(HubCommunityContext);
  const { id } = useLocalSearchParams<{ id?: string }>();
  const { current } = useChosen();
  return given ?? id ?? current?.id ?? null;
}

export interface HubCreator {
  name: string | null;
  first: string | null;
  photo: string | null;
}

export function useHubCreator(): HubCreator {
  const communityId = useHubCommunityId();
  // Without an id the query is switched off, so the empty one is never fetched.
  const { data } = useQuery({ ...communityQuery(communityId ?? ''), enabled: Boolean(communityId) });
  // A blank name becomes null.
  const name = data?.creatorName.trim() || null;
  return { name, first: firstName(name) || null, photo: publicAssetUrl(data?.creatorAvatarKey) };
}
