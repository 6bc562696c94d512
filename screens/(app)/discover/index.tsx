import { useLocalSearchParams } from 'expo-router';

import { Discover } from '@/features/discover/Discover';

export default function DiscoverRoute() {
  return (
    <Discover {...useLocalSearchParams<{ tab?: string; q?: string; search?: string; open?: string }>()} />
  );
}
