import { useLocalSearchParams } from 'expo-router';

import { PaymentFailed } from '@/features/purchases/plans/PaymentFailed';

export default function PaymentFailedRoute() {
  const { subscriptionId } = useLocalSearchParams<{ subscriptionId?: string }>();
  return <PaymentFailed subscriptionId={subscriptionId} />;
}
