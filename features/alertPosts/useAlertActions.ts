/*
 * Gathers what can be done with one alert into a single object for the screens to pass around.
 * Saving and marking as applied write their expected result into the cached alert through apply,
 * without needing the server's answer. A new price is different: the cache is patched from the
 * answer once it arrives. A failure of any of the four mutations ends in the same toast.
 */
import type { AlertEnd, AlertPost } from '@/contract/alertPosts';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';
import { useOptimisticMutation } from '@/core/cache/useOptimisticMutation';
import { momentNow } from '@/core/clock/platformTime';
import { useStrings } from '@/core/locale/useStrings';
import { confirmAction } from '@/core/overlays/confirmAction';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { alertsKey, patchAlert } from '@/core/queries/alertPosts';
import { savePost } from '@/core/queries/posts';
import { useMutation } from '@/core/writes/useMutation';
import { closeAlert } from '@/features/posts/menu/actCalls';
import { toastFailed } from '@/features/posts/menu/actToasts';

import { useAlertGo } from './useAlertGo';
import { useAlertShare } from './useAlertShare';

/**
 * The braces are placeholders that the API client fills from params, so the names there must match
 * these. The applied and price paths are built on it.
 */
const ONE = '/v1/communities/{communityId}/alerts/{messageId}';

const unsave = (id: string) =>
  answerOf(api.DELETE('/v1/me/saves/{kind}/{id}', { params: { path: { kind: 'message', id } } }));

/**
 * Derived from the hook's return value, so a change to the returned object reaches the components
 * that take it as a prop.
 */
export type AlertActionSet = ReturnType<typeof useAlertActions>;

/** What can be done with an alert. */
export function useAlertActions(communityId: string, alert: AlertPost) {
  const router = useWarmRouter();
  const words = useStrings().alertPosts;
  const { messageId, saved, applied } = alert;
  const params = { path: { communityId, messageId } };
  const keys = [alertsKey(communityId)];

  const save = useOptimisticMutation({
    keys,
    // The argument is the state wanted, not a toggle: true saves, false removes the save. The
    // cache patch below uses the same value, so the request and the display agree.
    mutationFn: (on: boolean) => (on ? savePost(messageId) : unsave(messageId)),
    apply: (client, on) => patchAlert(client, communityId, messageId, () => ({ saved: on })),
    invalidate: [typedKey('me', 'saves')],
    onError: toastFailed,
  });
  const mark = useOptimisticMutation({
    keys,
    mutationFn: (on: boolean) =>
      answerOf(on ? api.PUT(`${ONE}/applied`, { params }) : api.DELETE(`${ONE}/applied`, { params })),
    // The count is worked out from the cached alert, not from the one in the props. Marking turns
    // 3 into 4, and unmarking turns it back; the lower bound keeps a cached 0 from becoming -1.
    // Unmarking also clears appliedAt.
    apply: (client, on) =>
      patchAlert(client, communityId, messageId, ({ appliedCount }) => ({
        applied: on,
        appliedAt: on ? momentNow() : undefined,
        appliedCount: Math.max(0, appliedCount + (on ? 1 : -1)),
      })),
    invalidate: keys,
    onError: toastFailed,
  });
  const close = useMutation({
    // Allowing void lets callers close without a result, in which case an empty object is sent.
    // OutcomeCard passes a result instead.
    mutationFn: (end: AlertEnd | void) => closeAlert(communityId, messageId, end ?? {}),
    onError: toastFailed,
  });
  const price = useMutation({
    mutationFn: (pricePaise: number) => answerOf(api.PATCH(`${ONE}/price`, { params, body: { pricePaise } })),
    // Takes the fields from the server's answer, so what is shown is the price as the server
    // returned it, along with any other fields in that answer.
    onSuccess: (changed, _pricePaise, _started, { client }) =>
      patchAlert(client, communityId, messageId, () => changed),
    onError: toastFailed,
  });
  const go = useAlertGo(communityId, alert);

  // The mutate functions for save and applied take no argument and flip the state of the alert
  // given to the hook. This wrapping lets a button use them directly as onPress, since the press
  // event is ignored and cannot be mistaken for the wanted state.
  return {
    open: () =>
      router.push({
        pathname: '/(app)/community/[id]/alerts/[messageId]',
        params: { id: communityId, messageId },
      }),
    save: { isPending: save.isPending, mutate: () => save.mutate(!saved) },
    applied: { isPending: mark.isPending, mutate: () => mark.mutate(!applied) },
    share: useAlertShare(communityId, alert),
    close,
    // Only opens the question; the mutation starts from onConfirm. It passes no result, so a
    // market note closed this way can still be given one later through OutcomeCard.
    confirmClose: () =>
      confirmAction({
        title: words.closeTitle,
        message: words.closeBody,
        confirmLabel: words.closeNow,
        cancelLabel: words.notNow,
        onConfirm: () => close.mutate(),
      }),
    price,
    go,
  };
}
