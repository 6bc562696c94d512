/*
 * Shows a creator's profile by handle, passing the optional via value along unchanged.
 */
import { useLocalSearchParams } from 'expo-router';

import { CreatorProfileView } from '@/features/discover/creator/CreatorProfileView';

export default function CreatorProfile() {
  const { handle, via } = useLocalSearchParams<{ handle: string; via?: string }>();
  return <CreatorProfileView handle={handle} via={via} />;
}
