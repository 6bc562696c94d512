import { Redirect, Stack, useLocalSearchParams } from 'expo-router';

import { lazyPart } from '@/core/boot/lazyPart';
import { buildSettings } from '@/device/buildSettings';

const ShareGallery =
  __DEV__ || buildSettings.showsTestPages
    ? lazyPart(async () => (await import('@/features/gallery/ShareGallery')).ShareGallery)
    : null;

export default function ShareGalleryRoute() {
  const { communityId, ...item } = useLocalSearchParams<{
    communityId: string;
    slug: string;
    id: string;
    title: string;
  }>();
  if (!ShareGallery) return <Redirect href="/" />;
  return (
    <>
      <Stack.Screen options={{ headerShown: false }} />
      <ShareGallery communityId={communityId} item={item} />
    </>
  );
}
