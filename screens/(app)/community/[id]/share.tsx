/*
 * Shows the share page for the community named by the route's id.
 */
import { useLocalSearchParams } from 'expo-router';

import { SharePage } from '@/features/growth/share/page/SharePage';

export default function ShareRoute() {
  const { id } = useLocalSearchParams<{ id: string }>();
  return <SharePage communityId={id} />;
}
