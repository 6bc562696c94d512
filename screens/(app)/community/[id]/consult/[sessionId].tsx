/*
 * Shows one consult session; rate=1 in the URL sets rateNow, while a missing or different value
 * leaves it false.
 */
import { useLocalSearchParams } from 'expo-router';

import { ConsultSessionScreen } from '@/features/consults/chat/ConsultSessionScreen';

export default function ConsultSessionRoute() {
  const { id, sessionId, rate } = useLocalSearchParams<{ id: string; sessionId: string; rate?: string }>();
  return <ConsultSessionScreen communityId={id} sessionId={sessionId} rateNow={rate === '1'} />;
}
