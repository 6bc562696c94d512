import { Stack, useRouter } from 'expo-router';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { PageGlow } from '@/kit/page/PageGlow';
import { DmWaiting } from '@/features/dm/talk/DmWaiting';
import { pageX } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';
import { goBack } from '@/shell/goBack';
import { LoadFailed } from '@/shell/LoadFailed';
import { toHref } from '@/shell/toHref';

interface ThreadPageProps {
  title?: string;
  subtitle?: string;
  right?: ReactNode;
  /** The list that the request belongs to. */
  list: string;
  /** Its read, while there is nothing to draw yet. Without it the page itself is still to come. */
  query?: { data: unknown; error: unknown; refetch: () => unknown };
  children?: ReactNode;
}

/** As wide as the composer's bar. */
export const threadColumn = { width: '100%', maxWidth: 784, alignSelf: 'center' } as const;

/** The frame of a request on either side. */
export function ThreadPage({ title, subtitle, right, list, query, children }: ThreadPageProps) {
  const { c } = useTheme();
  const router = useRouter();
  const back = () => goBack(router, toHref(list));
  return (
    <View style={[styles.fill, { backgroundColor: c.canvas }]}>
      <Stack.Screen options={{ headerShown: false }} />
      <PageGlow bottom={false} />
      <View style={threadColumn}>
        <SubTop title={title} subtitle={subtitle} right={right} onBack={back} />
      </View>
      {query?.data ? (
        children
      ) : (
        <View style={[styles.waiting, threadColumn]}>
          {query?.error ? (
            <LoadFailed error={query.error} onBack={back} onRetry={query.refetch} />
          ) : (
            <DmWaiting />
          )}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1, minHeight: 0 },
  waiting: { padding: pageX },
});
