import { Redirect, useLocalSearchParams } from 'expo-router';

import { toHref } from '@/shell/toHref';

/** The inbox lives in the Messages tab. */
export default function Inbox() {
  const filter = useLocalSearchParams<{ tab?: string }>().tab === 'priority' ? 'priority' : 'members';
  return <Redirect href={toHref(`/(app)/(tabs)/messages?filter=${filter}`)} />;
}
