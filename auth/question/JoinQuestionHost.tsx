import { usePathname } from 'expo-router';
import { useEffect } from 'react';

import { useLoadedPart } from '@/core/boot/useLoadedPart';
import { communityIdOf, useCurrent } from '@/core/communities/useCurrent';
import { useJustJoined } from '@/shell/useJustJoined';

const loadSheet = () => import('./JoinQuestionSheet');

/** Asks new members the question of their community's niche, once. */
export function JoinQuestionHost() {
  const path = usePathname();
  const here = communityIdOf(path);
  // The community's own page asks it on a card.
  const isAsked = path === `/community/${here}`;
  const joined = useJustJoined((state) => state.communityId);
  const isAskedThere = isAsked && joined === here;
  useEffect(() => {
    if (isAskedThere) useJustJoined.getState().clear();
  }, [isAskedThere]);
  const community = useCurrent().all.find(
    ({ id, role }) => id === joined && id === here && !isAsked && role === 'member',
  );
  const part = useLoadedPart(community !== undefined, loadSheet);
  return community && part ? <part.JoinQuestionSheet key={community.id} community={community} /> : null;
}
