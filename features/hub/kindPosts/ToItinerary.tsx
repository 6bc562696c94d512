/*
 * Finds an itinerary by its message id among the gathered posts and redirects to that post, whose
 * address also needs the group id that only the post itself can tell.
 */
import { Redirect } from 'expo-router';

import { usePaneBack } from '@/shell/usePaneBack';

import { PlaceFailed } from '../places/PlaceFailed';
import { PlaceLoading } from '../places/PlaceLoading';
import { kindPostHref } from './kindPostHref';
import { useHubKindPosts } from './useHubKindPosts';

/** An itinerary has no page of its own: its address leads on to its post. */
export function ToItinerary({ communityId, messageId }: { communityId: string; messageId: string }) {
  const onBack = usePaneBack();
  const { itineraries, loading, refreshing, error, refetch } = useHubKindPosts(communityId, {
    itineraries: true,
  });
  const post = itineraries.find(({ id }) => id === messageId);
  if (post) return <Redirect href={kindPostHref(communityId, post)} />;
  // A refresh counts as waiting too: the post may be absent from cached data and arrive with the
  // fetch under way.
  if (loading || refreshing) return <PlaceLoading onBack={onBack} />;
  return <PlaceFailed error={error} onRetry={refetch} />;
}
