/*
 * Takes a link to one item and shows the screen that fits how far its reading has come.
 * useItemLanding gives a landing with a kind, and Landed maps that kind to the item's page, the
 * screen for a gone item, an error screen or placeholders. The link's own parts are passed along,
 * so that handle and slug can be shown before, or without, an item.
 */
import { Stack, useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useErrorText } from '@/core/api/useErrorText';
import { WEB_URL } from '@/core/api/webUrl';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { EmptyState } from '@/kit/states/EmptyState';
import { ONE_COLUMN_MAX } from '@/kit/layout/windowKind';
import { Screen } from '@/kit/page/Screen';
import { SubTop } from '@/kit/top/SubTop';
import { goBack } from '@/shell/goBack';
import { goToTab } from '@/shell/goToTab';

import { isShareSlug } from '../links/itemKinds';
import { GoneLink } from './GoneLink';
import {
  Share21Block1 as CloseBar,
  Share21Block2 as OpeningAddress,
  Share21Card as ItemSkeleton,
  Share21Card2 as DetailsSkeleton,
} from './Share21';
import { SharedItemPage } from './SharedItemPage';
import { type LinkedItem, useItemLanding } from './useItemLanding';

/** Where every link to one thing arrives. */
export function OpenSharedItem(link: LinkedItem) {
  const landing = useItemLanding(link);
  return (
    <>
      <Stack.Screen options={{ headerShown: false }} />
      <Landed link={link} landing={landing} />
    </>
  );
}

/**
 * The switch has no default. A kind added to useItemLanding needs its own case here, or the
 * function would return undefined for it.
 */
function Landed({ link, landing }: { link: LinkedItem; landing: ReturnType<typeof useItemLanding> }) {
  const { slug, id, handle, refCode } = link;
  switch (landing.kind) {
    case 'page':
      return <SharedItemPage item={landing.item} refCode={refCode} />;
    case 'gone':
      // The slug is a plain string from the link, while GoneLink looks up a noun by it. An unknown
      // slug is passed as undefined and gets the general title.
      return (
        <GoneLink handle={handle} slug={isShareSlug(slug) ? slug : undefined} id={id} refCode={refCode} />
      );
    case 'failed':
      return <Failed handle={handle} error={landing.error} />;
    case 'opening':
      return <Opening slug={slug} handle={handle} />;
  }
}

/**
 * The subtitle appears only when the link held a handle. Home is offered below the message as a
 * way on besides going back.
 */
function Failed({ handle, error }: { handle?: string; error: Error }) {
  const router = useRouter();
  const { shareItem, offline } = useStrings();
  const explain = useErrorText();
  const top = (
    <SubTop
      maxWidth={ONE_COLUMN_MAX}
      title={shareItem.linkTitle}
      subtitle={handle ? `@${handle}` : undefined}
      onBack={() => goBack(router)}
    />
  );
  return (
    <Screen bar={top}>
      <View style={styles.failed}>
        <EmptyState icon="wifi-off" title={offline.couldntLoad} body={explain(error)} />
        <Button variant="secondary" title={shareItem.home} onPress={() => goToTab('/(app)/(tabs)')} />
      </View>
    </Screen>
  );
}

/**
 * Screen gets no bar here, unlike in Failed, so the content itself keeps clear of the status bar:
 * the safe-area inset plus 8.
 */
function Opening({ slug, handle }: { slug: string; handle?: string }) {
  const router = useRouter();
  const { top } = useSafeAreaInsets();
  // filter(Boolean) drops a missing handle, so that host and slug join as host/event and not as
  // host//event.
  const address = [new URL(WEB_URL).host, handle, slug].filter(Boolean).join('/');
  return (
    <Screen>
      <View style={{ paddingTop: top + 8 }}>
        <CloseBar onHeaderX={() => goBack(router)} />
        <OpeningAddress mPart={address} label={useStrings().shareItem.opening} />
        <ItemSkeleton />
        <DetailsSkeleton />
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({ failed: { paddingTop: 16, gap: 12 } });
