/*
 * Opens the new discount page for the community in the path.
 */
import { useLocalSearchParams } from 'expo-router';

import { NewDiscount } from '@/features/market-manage/offers/discounts/NewDiscount';

export default function NewDiscountRoute() {
  const { id } = useLocalSearchParams<{ id: string }>();
  return <NewDiscount communityId={id} />;
}
