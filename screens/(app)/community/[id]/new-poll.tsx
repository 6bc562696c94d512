/*
 * Composes a new poll for a community. ComposeRoute wraps the form, and both need the id because
 * neither passes it down here.
 */
import { useLocalSearchParams } from 'expo-router';

import { CommunityNewPoll } from '@/features/niche/compose/CommunityNewPoll';
import { ComposeRoute } from '@/features/niche/compose/ComposeRoute';

export default function NewPollRoute() {
  const { id } = useLocalSearchParams<{ id: string }>();
  return (
    <ComposeRoute communityId={id}>
      <CommunityNewPoll communityId={id} />
    </ComposeRoute>
  );
}
