/*
 * Shows a community's enquiry page with the stack header hidden, taking the community id from the
 * path.
 */
import { Stack, useLocalSearchParams } from 'expo-router';

import { CommunityEnquiry } from '@/features/growth/enquiry/CommunityEnquiry';

export default function EnquiryRoute() {
  const { id } = useLocalSearchParams<{ id: string }>();
  return (
    <>
      <Stack.Screen options={{ headerShown: false }} />
      <CommunityEnquiry communityId={id} />
    </>
  );
}
