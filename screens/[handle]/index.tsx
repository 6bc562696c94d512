import { useLocalSearchParams } from 'expo-router';

import { CommunityLink } from '@/auth/links/CommunityLink';
import { SharedItemLink } from '@/auth/links/SharedItemLink';

export default function CommunityLinkRoute() {
  const { handle, reel, ref } = useLocalSearchParams<{ handle: string; reel?: string; ref?: string }>();
  return reel ? (
    <SharedItemLink handle={handle} slug="reel" id={reel} refCode={ref} />
  ) : (
    <CommunityLink handle={handle} />
  );
}
