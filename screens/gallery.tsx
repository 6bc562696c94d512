import { Redirect, Stack, useLocalSearchParams, useRouter } from 'expo-router';
import { lazy, Suspense } from 'react';

import type { GallerySettings } from '@/kit/gallery/Gallery';

// Left out of what people get: the whole branch is dropped from their build.
const Gallery = __DEV__
  ? lazy(async () => {
      await import('@/shell/gallery/shellSections');
      await import('@/features/gallery/featureSections');
      return { default: (await import('@/kit/gallery/Gallery')).Gallery };
    })
  : null;

export default function GalleryRoute() {
  const settings = useLocalSearchParams() as GallerySettings;
  const router = useRouter();
  if (!Gallery) return <Redirect href="/" />;
  return (
    <Suspense fallback={null}>
      <Stack.Screen options={{ headerShown: false }} />
      <Gallery settings={settings} onChange={(next) => router.setParams({ ...next })} />
    </Suspense>
  );
}
