/*
 * Puts the horoscope composer inside the compose wrapper and passes on a group id when the link
 * carries one.
 */
import { useLocalSearchParams } from 'expo-router';

import { ComposeRoute } from '@/features/niche/compose/ComposeRoute';
import { HoroscopeCompose } from '@/features/niche/horoscope/HoroscopeCompose';

export default function HoroscopeComposeRoute() {
  const { id, groupId } = useLocalSearchParams<{ id: string; groupId?: string }>();
  return (
    <ComposeRoute communityId={id}>
      <HoroscopeCompose communityId={id} groupId={groupId} />
    </ComposeRoute>
  );
}
