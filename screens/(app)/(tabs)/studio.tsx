import { useLocalSearchParams } from 'expo-router';

import { StudioTab } from '@/features/studio/StudioTab';

export default function StudioRoute() {
  const { group, search, at } = useLocalSearchParams<{ group?: string; search?: string; at?: string }>();
  return <StudioTab group={group} search={search} at={at} />;
}
