import { Redirect, Stack, useLocalSearchParams, useRouter } from 'expo-router';

import { lazyPart } from '@/core/boot/lazyPart';
import type { GallerySettings } from '@/kit/gallery/Gallery';

// Left out of what people get: both are constants there, and the whole branch is dropped.
const Gallery =
  __DEV__ || process.env.EXPO_PUBLIC_TEST_PAGES === '1'
    ? lazyPart(async () => {
        await import('@/shell/gallery/shellSections');
        await import('@/features/gallery/featureSections');
        return (await import('@/kit/gallery/Gallery')).Gallery;
      })
    : null;

export default function GalleryRoute() {
  const settings = useLocalSearchParams() as GallerySettings;
  const router = useRouter();
  if (!Gallery) return <Redirect href="/" />;
  return (
    <>
      <Stack.Screen options={{ headerShown: false }} />
      <Gallery settings={settings} onChange={(next) => router.setParams({ ...next })} />
    </>
  );
}
