import { useRouter } from 'expo-router';
import { useEffect } from 'react';

import { completeAuthSession } from '@/device/links/authSession';
import { goBack } from '@/shell/goBack';

completeAuthSession();

/** Where another service returns to once a community is connected with it. */
export default function ConnectedRoute() {
  const router = useRouter();
  useEffect(() => goBack(router), [router]);
  return null;
}
