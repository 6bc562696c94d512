import { useLocalSearchParams } from 'expo-router';

import { Orders } from '@/features/purchases/orders/Orders';

export default function OrdersRoute() {
  const { pay, invoiced } = useLocalSearchParams<{ pay?: string; invoiced?: string }>();
  return <Orders pay={pay} invoiced={invoiced === '1'} />;
}
