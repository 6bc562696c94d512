import { Redirect } from 'expo-router';

import { PLACE_HREF } from '@/shell/tabs/tabRoutes';

export default function ReelsTab() {
  return <Redirect href={PLACE_HREF.feed} />;
}
