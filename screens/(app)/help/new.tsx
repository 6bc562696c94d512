import { useLocalSearchParams } from 'expo-router';

import { NewRequest } from '@/features/help/new/NewRequest';

export default function NewRequestRoute() {
  return <NewRequest {...useLocalSearchParams<{ target?: string; category?: string; subject?: string }>()} />;
}
