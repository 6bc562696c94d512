import { useRouter } from 'expo-router';

import { goBack } from '@/shell/goBack';
import { toHref } from '@/shell/toHref';

/** Back, or to the community's consult page when nothing lies behind. */
export function useConsultBack(communityId: string) {
  const router = useRouter();
  return () => goBack(router, toHref(`/community/${communityId}/consult`));
}
