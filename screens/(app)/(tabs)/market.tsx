/*
 * Shows the chosen community's shop in its colours, or leads to the community tab when none is
 * chosen.
 */
import { Redirect } from 'expo-router';

import { useChosen } from '@/core/communities/useCurrent';
import { PhoneShop } from '@/features/market/shop/PhoneShop';
import { useShellHue } from '@/shell/communities/shellHue';
import { PLACE_HREF } from '@/shell/tabs/tabRoutes';

export default function MarketTab() {
  const { current, query } = useChosen();
  useShellHue(current?.theme ?? null);
  // The key mounts a fresh shop when the community changes.
  if (current) return <PhoneShop key={current.id} communityId={current.id} inTab />;
  return query.isLoading ? null : <Redirect href={PLACE_HREF.community} />;
}
