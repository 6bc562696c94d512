import { useLocalSearchParams } from 'expo-router';

import { NewRequest } from '@/features/help/new/NewRequest';

export default function NewRequestRoute() {
  type Asked = { target?: string; category?: string; subject?: string; orderId?: string };
  return <NewRequest {...useLocalSearchParams<Asked>()} />;
}
