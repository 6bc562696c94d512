import { useLocalSearchParams } from 'expo-router';

import { SubscriptionDetail } from '@/features/purchases/plans/SubscriptionDetail';

export default function SubscriptionRoute() {
  const { subscriptionId } = useLocalSearchParams<{ subscriptionId: string }>();
  return <SubscriptionDetail key={subscriptionId} subscriptionId={subscriptionId} />;
}
