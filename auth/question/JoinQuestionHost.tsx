import { usePathname } from 'expo-router';
import { lazy, Suspense } from 'react';

import { communityIdOf, useCurrent } from '@/core/communities/useCurrent';
import { useStrings } from '@/core/locale/useStrings';
import { memberQuestionOf } from '@/shell/niche/memberQuestion';
import { useJustJoined } from '@/shell/useJustJoined';

const JoinQuestionSheet = lazy(async () => ({
  default: (await import('./JoinQuestionSheet')).JoinQuestionSheet,
}));

/** Asks new members the question of their community's niche, once. */
export function JoinQuestionHost() {
  const strings = useStrings();
  const here = communityIdOf(usePathname());
  const joined = useJustJoined((state) => state.communityId);
  const community = useCurrent().all.find(({ id }) => id === joined && id === here);
  const question = community?.role === 'member' ? memberQuestionOf(community.niche, strings) : undefined;
  if (!community || !question) return null;
  return (
    <Suspense fallback={null}>
      <JoinQuestionSheet key={community.id} community={community} question={question} />
    </Suspense>
  );
}
