import { Stack, useLocalSearchParams } from 'expo-router';

import { Market } from '@/features/market/shop/Market';
import { MarketAdmin } from '@/features/market-manage/frame/MarketAdmin';

export default function MarketRoute() {
  const { id, as } = useLocalSearchParams<{ id: string; as?: string }>();
  return (
    <>
      <Stack.Screen options={{ headerShown: false }} />
      <Market communityId={id} asMember={as === 'member'} forTeam={<MarketAdmin />} />
    </>
  );
}
