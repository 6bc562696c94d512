/*
 * Shows the covers page for the community id in the path.
 */
import { useLocalSearchParams } from 'expo-router';

import { CoversPage } from '@/features/growth/share/covers/CoversPage';

export default function CoversRoute() {
  const { id } = useLocalSearchParams<{ id: string }>();
  return <CoversPage communityId={id} />;
}
