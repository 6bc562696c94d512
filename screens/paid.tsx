import { Redirect } from 'expo-router';

import { completeAuthSession } from '@/device/authSession';

completeAuthSession();

/** Where the payment page returns to. */
export default function PaidRoute() {
  return <Redirect href="/(app)/(tabs)" />;
}
