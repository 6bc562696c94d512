import { Stack } from 'expo-router';
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { DeletionScheduledHost } from '@/features/me/deletion/DeletionScheduledHost';
import { useAccountTheme } from '@/kit/theme/useCommunityTheme';
import { useTheme } from '@/kit/theme/useTheme';
import { stackScreenLayout } from '@/shell/push/stackScreenLayout';
import { useStackOptions } from '@/shell/stackOptions';

const layout = stackScreenLayout as ComponentProps<typeof Stack>['screenLayout'];

/** Whoever comes in by another page still finds the start page behind it. */
export const unstable_settings = { anchor: 'start' };

/** The way in, and the notice that a sign-in may be met with. */
export default function AuthLayout() {
  const { c } = useTheme();
  const options = useStackOptions(c);
  useAccountTheme();
  return (
    <View style={[styles.fill, { backgroundColor: c.bg }]}>
      <Stack screenOptions={{ ...options, headerShown: false }} screenLayout={layout} />
      <DeletionScheduledHost />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
