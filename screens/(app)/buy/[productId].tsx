/*
 * Opens the purchase screen for the product named in the path, with optional query values.
 */
import { useLocalSearchParams } from 'expo-router';

import { Buy } from '@/features/payments/buy/Buy';

export default function BuyRoute() {
  const params = useLocalSearchParams<{
    productId: string;
    communityId?: string;
    handle?: string;
    credits?: string;
    returnTo?: string;
    coupon?: string;
  }>();
  // Spreading hands over each param under its own name, so Buy's prop names must match the URL
  // keys.
  return <Buy {...params} />;
}
