import { useLocalSearchParams } from 'expo-router';

import { Purchases } from '@/features/purchases/hub/Purchases';

export default function PurchasesRoute() {
  const { segment } = useLocalSearchParams<{ segment?: string }>();
  return <Purchases segment={segment} />;
}
