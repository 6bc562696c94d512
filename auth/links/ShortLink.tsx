import { useQuery } from '@tanstack/react-query';
import { type Href, Stack, useRouter } from 'expo-router';
import { useEffect } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';

import { useAuth } from '@/core/session/useAuth';
import { Screen } from '@/kit/page/Screen';
import { ReadFailed } from '@/kit/states/ReadFailed';
import { useTheme } from '@/kit/theme/useTheme';

import { appPathFor } from './appPathFor';
import { setPendingLink } from './entryRoute';
import { isGoneLink } from './isGoneLink';
import { communityRoute } from './itemPath';
import { NotFound } from './NotFound';
import { pathOfLink } from './pathOfLink';
import { shareLinkQuery } from './shareLinkQuery';

/** Our other pages stand at the path that was shortened. */
const ownPage = (target: string) => (/^\/(?![/\\])/.test(target) ? target : null);

const isItem = (route: string) => route.startsWith('/open/');

/** Follows a short link to what it stands for. */
export function ShortLink({ code }: { code: string }) {
  const router = useRouter();
  const { c } = useTheme();
  const status = useAuth((auth) => auth.status);
  const link = useQuery(shareLinkQuery(code));
  const target = link.data?.target;
  const route = target ? (appPathFor(target) ?? communityRoute(pathOfLink(target)) ?? ownPage(target)) : null;
  const webPath = target && route && isItem(route) ? pathOfLink(target) : null;

  useEffect(() => {
    if (!route || status === 'loading') return;
    if (isItem(route)) setPendingLink(route);
    router.replace((status === 'signedIn' ? route : (webPath ?? route)) as Href);
  }, [route, status, webPath, router]);

  const isDown = link.isError && !isGoneLink(link.error);
  if (!code || (link.isError && !isDown) || (target && !route)) return <NotFound />;
  return (
    <>
      <Stack.Screen options={{ headerShown: false }} />
      <Screen scroll={false} style={styles.centre}>
        {isDown && !link.isFetching ? (
          <ReadFailed error={link.error} onRetry={link.refetch} />
        ) : (
          <ActivityIndicator color={c.primary} />
        )}
      </Screen>
    </>
  );
}

const styles = StyleSheet.create({ centre: { justifyContent: 'center' } });
