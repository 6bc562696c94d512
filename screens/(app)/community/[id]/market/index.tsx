/*
 * Shows the market, handing it the admin page to use for the team.
 */
import { Stack, useLocalSearchParams } from 'expo-router';

import { Market } from '@/features/market/shop/Market';
import { MarketAdmin } from '@/features/market-manage/frame/MarketAdmin';

export default function MarketRoute() {
  // A place of 'first' also forces the member view, so it needs no 'as' param; as=member alone
  // leaves isFirstPlace false.
  const { id, as, place } = useLocalSearchParams<{ id: string; as?: string; place?: string }>();
  return (
    <>
      <Stack.Screen options={{ headerShown: false }} />
      <Market
        communityId={id}
        isFirstPlace={place === 'first'}
        asMember={as === 'member' || place === 'first'}
        forTeam={<MarketAdmin />}
      />
    </>
  );
}
