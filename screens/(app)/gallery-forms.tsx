import { Redirect, useLocalSearchParams } from 'expo-router';

import { lazyPart } from '@/core/boot/lazyPart';
import { buildSettings } from '@/device/buildSettings';

const FormsGallery =
  __DEV__ || buildSettings.showsTestPages
    ? lazyPart(async () => (await import('@/features/gallery/FormsGallery')).FormsGallery)
    : null;

export default function FormsGalleryRoute() {
  const { communityId } = useLocalSearchParams<{ communityId: string }>();
  return FormsGallery ? <FormsGallery communityId={communityId} /> : <Redirect href="/" />;
}
