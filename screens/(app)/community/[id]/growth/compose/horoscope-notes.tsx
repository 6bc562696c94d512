/*
 * Wraps composing a horoscope from notes in the shared compose wrapper. The group id is optional,
 * so the page can open without one.
 */
import { useLocalSearchParams } from 'expo-router';

import { ComposeRoute } from '@/features/niche/compose/ComposeRoute';
import { HoroscopeFromNotes } from '@/features/niche/horoscope/HoroscopeFromNotes';

export default function HoroscopeFromNotesRoute() {
  const { id, groupId } = useLocalSearchParams<{ id: string; groupId?: string }>();
  return (
    <ComposeRoute communityId={id}>
      <HoroscopeFromNotes communityId={id} groupId={groupId} />
    </ComposeRoute>
  );
}
