/*
 * Shows a community's about page with the stack header hidden, taking the community id from the
 * path.
 */
import { Stack, useLocalSearchParams } from 'expo-router';

import { AboutPage } from '@/features/community/about/AboutPage';

export default function AboutRoute() {
  const { id } = useLocalSearchParams<{ id: string }>();
  return (
    <>
      <Stack.Screen options={{ headerShown: false }} />
      <AboutPage communityId={id} />
    </>
  );
}
