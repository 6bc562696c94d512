import type { Href } from 'expo-router';

import { goToPageBefore } from '@/device/window/pageBefore';
import { leaveUnlessAsked } from '@/kit/layout/leaveAskers';

interface Back {
  canGoBack: () => boolean;
  back: () => void;
  replace: (href: Href) => void;
}

/** Goes back, or home when nothing lies behind this page. After a reload only the browser knows what does. */
export function goBack(router: Back, fallback: Href = '/(app)/(tabs)') {
  if (router.canGoBack()) router.back();
  else leaveUnlessAsked(() => goToPageBefore() || router.replace(fallback));
}
