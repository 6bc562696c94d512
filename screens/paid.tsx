import { Redirect } from 'expo-router';

import { completeAuthSession } from '@/device/links/authSession';
import { closeOwnWindow } from '@/device/window/closeOwnWindow';

completeAuthSession();
closeOwnWindow();

/** Where the payment page returns to. */
export default function PaidRoute() {
  return <Redirect href="/(app)/(tabs)" />;
}
