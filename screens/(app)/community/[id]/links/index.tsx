/*
 * Shows the links page for the community in the path.
 */
import { useLocalSearchParams } from 'expo-router';

import { LinksPage } from '@/features/growth/share/links/LinksPage';

export default function LinksRoute() {
  const { id } = useLocalSearchParams<{ id: string }>();
  return <LinksPage communityId={id} />;
}
