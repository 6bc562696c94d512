import { Stack } from 'expo-router';

import { useAuth } from '@/core/session/useAuth';
import { useTheme } from '@/kit/theme/useTheme';
import { SessionPending } from '@/shell/SessionPending';
import { useStackOptions } from '@/shell/stackOptions';

export default function AppLayout() {
  const signedIn = useAuth((auth) => auth.status === 'signedIn');
  const options = useStackOptions(useTheme().c);
  if (!signedIn) return <SessionPending />;
  return <Stack screenOptions={{ ...options, headerShown: false }} />;
}
