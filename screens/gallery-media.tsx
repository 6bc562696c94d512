import { Redirect, Stack, useLocalSearchParams, useRouter } from 'expo-router';

import { lazyPart } from '@/core/boot/lazyPart';
import { buildSettings } from '@/device/buildSettings';

const MediaGallery =
  __DEV__ || buildSettings.showsTestPages
    ? lazyPart(async () => (await import('@/media/gallery/MediaGallery')).MediaGallery)
    : null;

export default function MediaGalleryRoute() {
  const { sent = '[]' } = useLocalSearchParams<{ sent?: string }>();
  const router = useRouter();
  if (!MediaGallery) return <Redirect href="/" />;
  return (
    <>
      <Stack.Screen options={{ headerShown: false }} />
      <MediaGallery
        sent={JSON.parse(sent)}
        onSent={(next) => router.setParams({ sent: JSON.stringify(next) })}
      />
    </>
  );
}
