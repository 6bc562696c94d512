/*
 * Shows AI usage for the community in the path.
 */
import { useLocalSearchParams } from 'expo-router';

import { AiUsage } from '@/features/posts/ai/AiUsage';

export default function AiUsageRoute() {
  return <AiUsage communityId={useLocalSearchParams<{ id: string }>().id} />;
}
