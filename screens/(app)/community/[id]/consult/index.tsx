/*
 * Shows the consult place for the community whose id is in the path.
 */
import { useLocalSearchParams } from 'expo-router';

import { ConsultPlace } from '@/features/consults/hub/ConsultPlace';

export default function ConsultRoute() {
  const { id } = useLocalSearchParams<{ id: string }>();
  return <ConsultPlace communityId={id} />;
}
