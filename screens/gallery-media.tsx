import { Redirect, Stack, useLocalSearchParams, useRouter } from 'expo-router';
import { lazy, Suspense } from 'react';

import { buildSettings } from '@/device/buildSettings';

const MediaGallery =
  __DEV__ || buildSettings.showsTestPages
    ? lazy(() => import('@/media/gallery/MediaGallery').then((module) => ({ default: module.MediaGallery })))
    : null;

export default function MediaGalleryRoute() {
  const { sent = '[]' } = useLocalSearchParams<{ sent?: string }>();
  const router = useRouter();
  if (!MediaGallery) return <Redirect href="/" />;
  return (
    <Suspense fallback={null}>
      <Stack.Screen options={{ headerShown: false }} />
      <MediaGallery
        sent={JSON.parse(sent)}
        onSent={(next) => router.setParams({ sent: JSON.stringify(next) })}
      />
    </Suspense>
  );
}
