import { useLocalSearchParams } from 'expo-router';

import { HoroscopeFromNotes } from '@/features/niche/horoscope/HoroscopeFromNotes';

export default function HoroscopeFromNotesRoute() {
  const { id, groupId } = useLocalSearchParams<{ id: string; groupId?: string }>();
  return <HoroscopeFromNotes key={id} communityId={id} groupId={groupId} />;
}
