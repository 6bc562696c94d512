import { useLocalSearchParams } from 'expo-router';

import { CommunityLink } from '@/auth/links/CommunityLink';

export default function CommunityLinkRoute() {
  const { handle, reel } = useLocalSearchParams<{ handle: string; reel?: string }>();
  return <CommunityLink handle={handle} reel={reel} />;
}
