/*
 * Shows the picks page for the community in the path.
 */
import { useLocalSearchParams } from 'expo-router';

import { MyPicks } from '@/features/market-manage/offers/picks/MyPicks';

export default function MyPicksRoute() {
  const { id } = useLocalSearchParams<{ id: string }>();
  return <MyPicks communityId={id} />;
}
