/*
 * Shows the comparisons page for the community whose id is in the path.
 */
import { useLocalSearchParams } from 'expo-router';

import { ComparisonsPage } from '@/features/market-manage/offers/comparisons/ComparisonsPage';

export default function ComparisonsRoute() {
  const { id } = useLocalSearchParams<{ id: string }>();
  return <ComparisonsPage communityId={id} />;
}
