/*
 * Shows the home screen, unless the address's parameters yield a community link, which is followed
 * instead.
 */
import { Redirect, useLocalSearchParams } from 'expo-router';

import { HomeScreen } from '@/features/home/HomeScreen';
import { communityHrefOf } from '@/shell/communities/communityHref';

export default function HomeTab() {
  const target = communityHrefOf(useLocalSearchParams());
  return target ? <Redirect href={target} /> : <HomeScreen />;
}
