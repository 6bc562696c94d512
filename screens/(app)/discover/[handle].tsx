/*
 * Shows a community's public page by handle, with an optional event and referral code.
 */
import { type Href, Redirect, Stack, useLocalSearchParams } from 'expo-router';

import { PublicCommunityView } from '@/auth/community/PublicCommunityView';
import { openRoute } from '@/auth/links/itemPath';

export default function PublicCommunityRoute() {
  const { handle, event, reel, ref } = useLocalSearchParams<{
    handle: string;
    event?: string;
    reel?: string;
    ref?: string;
  }>();
  // A reel wins over an event: the redirect drops event but keeps ref, so the referral code
  // survives.
  if (reel) return <Redirect href={openRoute({ handle, slug: 'reel', id: reel }, ref) as Href} />;
  return (
    <>
      <Stack.Screen options={{ headerShown: false }} />
      <PublicCommunityView handle={handle} eventId={event} refCode={ref} />
    </>
  );
}
