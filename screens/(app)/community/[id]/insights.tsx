/*
 * Shows insights for the community whose id is in the path.
 */
import { useLocalSearchParams } from 'expo-router';

import { Insights } from '@/features/growth/insights/Insights';

export default function InsightsRoute() {
  const { id } = useLocalSearchParams<{ id: string }>();
  return <Insights communityId={id} />;
}
