import { useLocalSearchParams } from 'expo-router';

import { Invoice } from '@/features/purchases/invoice/Invoice';

export default function InvoiceRoute() {
  const { orderId } = useLocalSearchParams<{ orderId: string }>();
  return <Invoice key={orderId} orderId={orderId} />;
}
