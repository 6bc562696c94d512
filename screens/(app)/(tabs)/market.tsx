import { Redirect } from 'expo-router';

import { PLACE_HREF } from '@/shell/tabs/tabRoutes';

export default function MarketTab() {
  return <Redirect href={PLACE_HREF.community} />;
}
