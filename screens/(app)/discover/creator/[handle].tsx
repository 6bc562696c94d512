import { useLocalSearchParams } from 'expo-router';

import { CreatorProfileView } from '@/features/discover/creator/CreatorProfileView';

export default function CreatorProfile() {
  const { handle } = useLocalSearchParams<{ handle: string }>();
  return <CreatorProfileView handle={handle} />;
}
