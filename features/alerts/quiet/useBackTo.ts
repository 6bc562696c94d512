import { useRouter } from 'expo-router';

import { leaveUnlessAsked } from '@/kit/layout/leaveAskers';
import { toHref } from '@/shell/toHref';

/** Back, or on to `path` where a page was opened by its address. */
export function useBackTo(path: string) {
  const router = useRouter();
  return () => (router.canGoBack() ? router.back() : leaveUnlessAsked(() => router.replace(toHref(path))));
}
