import { useLocalSearchParams } from 'expo-router';

import { HoroscopeCompose } from '@/features/niche/horoscope/HoroscopeCompose';

export default function HoroscopeComposeRoute() {
  const { id, groupId } = useLocalSearchParams<{ id: string; groupId?: string }>();
  return <HoroscopeCompose key={id} communityId={id} groupId={groupId} />;
}
