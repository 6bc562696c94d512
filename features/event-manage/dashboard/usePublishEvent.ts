/*
 * Publishes a draft, or sends the organiser to the edit form while its price is unsettled. The
 * decision is made inside the mutation, so the button's loading state covers the local lookup too.
 * A waiting price ends as a success with null, not as an error, and onSuccess branches on that.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import type { Event } from '@/contract/event';
import { useStrings } from '@/core/locale/useStrings';
import { manageEventsKey } from '@/core/queries/events';
import { useMutation } from '@/core/writes/useMutation';
import { heldJson } from '@/features/selling/heldPrices';
import { isUnverifiedError, useAskToVerify } from '@/features/selling/sellGate';
import { showPublished } from '@/features/share/published/showPublished';
import { reportSaveFailure } from '@/features/studio/saveNotes';
import { showToast } from '@/kit/dialogs/showToast';
import { toHref } from '@/shell/toHref';

import { publishEvent } from '../eventCalls';
import { eventToolHref } from '../manageHrefs';
import { showSavedEvent } from '../showSavedEvent';

/** Puts a draft on sale. One whose price still waits would go out for free: it opens in the form instead. */
export function usePublishEvent(event: Event) {
  const router = useRouter();
  const client = useQueryClient();
  const { forms, eventTools } = useStrings();
  const { communityId, id } = event;
  const askToVerify = useAskToVerify(communityId);
  // A failed lookup counts as held: better to open the form once too often than to publish a
  // priced event for free.
  const isHeldHere = () => heldJson('event', id).then(Boolean, () => true);
  return useMutation({
    async mutationFn() {
      // The lookup runs only for a price of 0 that is not already marked as waiting; any other
      // price settles the matter at once.
      const waits = event.priceWaits || (event.pricePaise === 0 && (await isHeldHere()));
      return waits ? null : publishEvent(communityId, id);
    },
    networkMode: 'always',
    onSuccess(published) {
      if (published) {
        showSavedEvent(client, published);
        return showPublished({ slug: 'event', id, groupId: published.hostGroupId });
      }
      router.push(toHref(eventToolHref(event, 'edit')));
      return showToast(eventTools.page.checkPrice, { icon: 'info' });
    },
    // The list of managed events is refetched after any failure, and then exactly one message
    // follows: the request to verify, or the save error.
    onError(error) {
      void client.invalidateQueries({ queryKey: manageEventsKey(communityId) });
      if (!isUnverifiedError(error)) reportSaveFailure(error, forms);
      else askToVerify({ saved: true });
    },
  });
}
