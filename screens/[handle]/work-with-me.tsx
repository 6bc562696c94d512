import { useLocalSearchParams } from 'expo-router';

import { WorkWithMeLink } from '@/features/growth/enquiry/WorkWithMeLink';

export default function WorkWithMeRoute() {
  const { handle } = useLocalSearchParams<{ handle: string }>();
  return <WorkWithMeLink handle={handle} />;
}
