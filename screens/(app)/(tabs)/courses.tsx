import { Redirect } from 'expo-router';

import { PLACE_HREF } from '@/shell/tabs/tabRoutes';

export default function CoursesTab() {
  return <Redirect href={PLACE_HREF.community} />;
}
