import { Stack } from 'expo-router';

import { useTheme } from '@/kit/theme/useTheme';
import { useStackOptions } from '@/shell/stackOptions';

export default function AuthLayout() {
  const options = useStackOptions(useTheme().c);
  return <Stack screenOptions={{ ...options, headerShown: false }} />;
}
