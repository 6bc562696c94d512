import { Platform } from 'react-native';

import type { AlertPost } from '@/contract/alertPosts';
import { api } from '@/core/api/api';
import { useMutation } from '@/core/writes/useMutation';
import { openInBrowser } from '@/device/links/openInBrowser';

const GO = '/v1/communities/{communityId}/alerts/{messageId}/go';

type Target = Pick<AlertPost, 'messageId' | 'jobAlert' | 'deal'>;

/** Leads on to the employer or the shop. */
export function useAlertGo(communityId: string, { messageId, jobAlert, deal }: Target) {
  const url = jobAlert?.applyUrl ?? deal?.url ?? '';
  const go = useMutation({
    // It opens a page: one that waited for the network would come when nobody expects it.
    networkMode: 'always',
    mutationFn: async () =>
      (await api.POST(GO, { params: { path: { communityId, messageId } } })).data?.url ?? url,
    onSuccess: (known) => (Platform.OS === 'web' ? undefined : void openInBrowser(known)),
  });
  return {
    isPending: go.isPending,
    mutate() {
      // Browsers block a tab that opens after a wait.
      if (Platform.OS === 'web') void openInBrowser(url);
      go.mutate();
    },
  };
}
