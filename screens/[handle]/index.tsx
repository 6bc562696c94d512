import { useLocalSearchParams } from 'expo-router';

import { CommunityLink } from '@/auth/links/CommunityLink';
import { SharedItemLink } from '@/auth/links/SharedItemLink';

export default function CommunityLinkRoute() {
  const { handle, reel } = useLocalSearchParams<{ handle: string; reel?: string }>();
  return reel ? <SharedItemLink handle={handle} slug="reel" id={reel} /> : <CommunityLink handle={handle} />;
}
