/*
 * Creates a community, or redirects to the index place once ready holds any non-empty value, even
 * '0'.
 */
import { Redirect, useLocalSearchParams } from 'expo-router';

import { CreateCommunity } from '@/features/studio/create/CreateCommunity';
import { PLACE_HREF } from '@/shell/tabs/tabRoutes';

export default function CreateCommunityRoute() {
  const { ready } = useLocalSearchParams();
  return ready ? <Redirect href={PLACE_HREF.index} /> : <CreateCommunity />;
}
