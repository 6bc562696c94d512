import { useState } from 'react';

import type { AlertPost } from '@/contract/alertPosts';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useOptimisticMutation } from '@/core/cache/useOptimisticMutation';
import { alertsKey, patchAlert } from '@/core/queries/alertPosts';
import { marketKey } from '@/core/queries/market';
import { toastFailed } from '@/features/posts/menu/actToasts';

interface Change {
  alert: AlertPost;
  on: boolean;
}

/** Price alerts of deals. They belong to the pick behind each deal, which the market shows, too. */
export function usePriceAlerts(communityId: string) {
  const [busy, setBusy] = useState<readonly string[]>([]);
  /** The one that was just turned on. */
  const [last, setLast] = useState<AlertPost | null>(null);
  const change = useOptimisticMutation({
    keys: [alertsKey(communityId)],
    mutationFn: ({ alert, on }: Change) => {
      const path = '/v1/communities/{communityId}/market/picks/{pickId}/alert';
      const at = { params: { path: { communityId, pickId: alert.deal?.pickId ?? '' } } };
      return answerOf(on ? api.POST(path, at) : api.DELETE(path, at));
    },
    apply: (client, { alert, on }) =>
      patchAlert(client, communityId, alert.messageId, ({ priceAlerts }) => ({
        priceAlert: on,
        priceAlerts: Math.max(0, priceAlerts + (on ? 1 : -1)),
      })),
    invalidate: [marketKey(communityId, 'picks')],
    onSuccess: (_, { alert, on }) => setLast(on ? alert : null),
    onError: toastFailed,
    onSettled: (_, _error, { alert }) => setBusy((ids) => ids.filter((id) => id !== alert.messageId)),
  });
  return {
    last,
    forget: () => setLast(null),
    isBusy: ({ messageId }: AlertPost) => busy.includes(messageId),
    change(alert: AlertPost, on: boolean) {
      setBusy((ids) => [...ids, alert.messageId]);
      change.mutate({ alert, on });
    },
  };
}
