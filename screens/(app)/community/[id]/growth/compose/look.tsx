/*
 * Renders the look composer in the compose wrapper, with the target group left undefined if the
 * link omits it.
 */
import { useLocalSearchParams } from 'expo-router';

import { ComposeRoute } from '@/features/niche/compose/ComposeRoute';
import { LookCompose } from '@/features/niche/look/LookCompose';

export default function LookComposeRoute() {
  const { id, groupId } = useLocalSearchParams<{ id: string; groupId?: string }>();
  return (
    <ComposeRoute communityId={id}>
      <LookCompose communityId={id} groupId={groupId} />
    </ComposeRoute>
  );
}
