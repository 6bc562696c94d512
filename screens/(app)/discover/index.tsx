import { useLocalSearchParams } from 'expo-router';

import { Discover } from '@/features/discover/Discover';

export default function DiscoverRoute() {
  const { q } = useLocalSearchParams<{ q?: string }>();
  return <Discover initialQ={q} />;
}
