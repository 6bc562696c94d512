/*
 * Hands `group`, `search` and `at` from the address to the studio, each possibly undefined.
 */
import { useLocalSearchParams } from 'expo-router';

import { ManageTab } from '@/features/studio/ManageTab';

export default function StudioRoute() {
  const { group, search, at } = useLocalSearchParams<{ group?: string; search?: string; at?: string }>();
  return <ManageTab group={group} search={search} at={at} />;
}
