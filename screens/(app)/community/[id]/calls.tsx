/*
 * Gathers a community's name, niche and creator details from two hooks and hands them to the calls
 * offer screen, with the stack header hidden.
 */
import { Stack } from 'expo-router';

import { useCommunity } from '@/core/communities/useCommunity';
import { useMine } from '@/core/communities/useMine';
import { DressedCalls } from '@/features/calls/offer/DressedCalls';
import { publicAssetUrl } from '@/media/publicAssetUrl';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function NicheCalls() {
  const { id } = useCommunityParams();
  // Data may be undefined at first, so the screen renders at once with fallbacks: empty names, a
  // null handle and photo, and an unverified creator.
  const community = useCommunity(id).data;
  const mine = useMine(id);
  return (
    <>
      <Stack.Screen options={{ headerShown: false }} />
      <DressedCalls
        communityId={id}
        communityName={community?.name ?? ''}
        niche={community?.niche}
        creatorName={mine?.creatorName ?? ''}
        creatorHandle={community?.creatorHandle ?? null}
        creatorPhoto={publicAssetUrl(community?.creatorAvatarKey) ?? null}
        creatorVerified={community?.creatorVerified ?? false}
      />
    </>
  );
}
