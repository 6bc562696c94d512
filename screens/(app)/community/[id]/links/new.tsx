/*
 * Opens the new link page, bound to the path's community.
 */
import { useLocalSearchParams } from 'expo-router';

import { NewLink } from '@/features/growth/share/links/NewLink';

export default function NewLinkRoute() {
  const { id } = useLocalSearchParams<{ id: string }>();
  return <NewLink communityId={id} />;
}
