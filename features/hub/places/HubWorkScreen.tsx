import { useQuery } from '@tanstack/react-query';
import { Redirect } from 'expo-router';

import { communityQuery } from '@/core/queries/community';
import { WorkWithMeEditor } from '@/features/growth/media-kit/WorkWithMeEditor';

import { OfMyCommunity, type PlaceCommunity } from './OfMyCommunity';

function WorkWithMePlace({ communityId, communityName, onBack }: PlaceCommunity) {
  const community = useQuery(communityQuery(communityId)).data;
  return <WorkWithMeEditor communityName={communityName} members={community?.memberCount} onBack={onBack} />;
}

/**
 * For a member, work means what the creator makes to order. Whoever is in no community finds some to join: brands would
 * be shown one that does not exist.
 */
export const HubWorkScreen = () => (
  <OfMyCommunity>
    {(community) =>
      community.creator ? (
        <WorkWithMePlace {...community} />
      ) : (
        <Redirect
          href={{ pathname: '/(app)/community/[id]/made-to-order', params: { id: community.communityId } }}
        />
      )
    }
  </OfMyCommunity>
);
