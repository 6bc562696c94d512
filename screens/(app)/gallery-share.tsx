import { Redirect, Stack, useLocalSearchParams } from 'expo-router';
import { lazy, Suspense } from 'react';

import { buildSettings } from '@/device/buildSettings';

const ShareGallery =
  __DEV__ || buildSettings.showsTestPages
    ? lazy(() => import('@/features/share/ShareGallery').then((module) => ({ default: module.ShareGallery })))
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
    <Suspense fallback={null}>
      <Stack.Screen options={{ headerShown: false }} />
      <ShareGallery communityId={communityId} item={item} />
    </Suspense>
  );
}
