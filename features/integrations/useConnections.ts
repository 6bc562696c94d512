/*
 * Holds the writes behind a community's integrations: connecting, disconnecting and syncing an
 * app, dropping the courier, and choosing which apps learn about buyers. The first four share one
 * pair of handlers, so a failure becomes a toast and the integrations queries are marked stale
 * whatever the outcome. Buyer data takes another path: the cached list is edited by hand and later
 * replaced by the server's. Signing in to the courier is a separate hook that puts the returned
 * connection straight into the cache.
 */
import { useQueryClient } from '@tanstack/react-query';

import type { BuyerDataShare } from '@/contract/administration';
import type { ShiprocketAccount } from '@/contract/marketOrders';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { editAnswer } from '@/core/cache/listEdits';
import { typedKey } from '@/core/cache/typedKey';
import { useOptimisticMutation } from '@/core/cache/useOptimisticMutation';
import { useStrings } from '@/core/locale/useStrings';
import { buyerDataSharesQuery } from '@/core/queries/administration';
import { shiprocketQuery } from '@/core/queries/shiprocket';
import { useMutation } from '@/core/writes/useMutation';
import { showToast } from '@/kit/dialogs/showToast';
import { useAllowWindow } from '@/shell/useAllowWindow';

const APP = '/v1/communities/{communityId}/integrations/{app}';
const SHIPROCKET = '/v1/communities/{communityId}/integrations/shiprocket';

/** Connects apps, disconnects them, and says what they may know of buyers. */
export function useConnections(communityId: string) {
  const client = useQueryClient();
  const allow = useAllowWindow(useStrings().integrations.pressAgain);
  const at = (app: string) => ({ params: { path: { communityId, app } } });
  const shared = {
    onError: (error: Error) => showToast(error, { tone: 'failed' }),
    // Runs after failure as well as success. The promise is dropped, so nothing here waits for the
    // refetch.
    onSettled: () =>
      void client.invalidateQueries({ queryKey: typedKey('communities', communityId, 'integrations') }),
  };
  const connect = useMutation({
    ...shared,
    // The return address comes from allow, so the request can only be built inside its callback.
    mutationFn: (app: string) =>
      allow(app, (returnUrl) => answerOf(api.POST(`${APP}/connect`, { ...at(app), body: { returnUrl } }))),
  });
  const disconnect = useMutation({
    ...shared,
    mutationFn: (app: string) => answerOf(api.DELETE(APP, at(app))),
  });
  const sync = useMutation({
    ...shared,
    mutationFn: (app: string) => answerOf(api.POST(`${APP}/sync`, at(app))),
  });
  const leaveCourier = useMutation({
    ...shared,
    mutationFn: () => answerOf(api.DELETE(SHIPROCKET, { params: { path: { communityId } } })),
  });
  const sharesKey = buyerDataSharesQuery(communityId).queryKey;
  const share = useOptimisticMutation<BuyerDataShare[], Pick<BuyerDataShare, 'app' | 'on'>>({
    mutationFn: async (body) =>
      (
        await answerOf(
          api.PUT('/v1/communities/{communityId}/integrations/buyer-data', {
            params: { path: { communityId } },
            body,
          }),
        )
      ).apps,
    // Quick presses arrive in their order.
    scope: { id: `buyer data ${communityId}` },
    keys: [sharesKey],
    // Only the matching entry is copied with its new value; the others keep their identity. An app
    // that is not in the list changes nothing.
    apply: (_, { app, on }) =>
      editAnswer(client, sharesKey, (all) => all.map((each) => (each.app === app ? { ...each, on } : each))),
    // The server's whole list takes over, so changes to other apps come in with it.
    reconcile: (_, apps) => editAnswer(client, sharesKey, () => apps),
    onError: shared.onError,
  });
  return { connect, disconnect, sync, leaveCourier, share };
}

/** Signs in to the courier. The sheet says what went wrong. */
export function useCourierSignIn(communityId: string, onDone: () => void) {
  const client = useQueryClient();
  return useMutation({
    mutationFn: ({ email, password, pickupLocation }: ShiprocketAccount) =>
      answerOf(
        api.PUT(SHIPROCKET, {
          params: { path: { communityId } },
          body: { email: email.trim(), password, pickupLocation: pickupLocation.trim() },
        }),
      ),
    // The cache is filled before onDone runs, so whatever that opens already finds the new
    // connection.
    onSuccess(connection) {
      client.setQueryData(shiprocketQuery(communityId).queryKey, connection);
      onDone();
    },
  });
}
