/*
 * Keeps what one open event form needs to save: the event as last stored, the picked included
 * groups and a single saver that lives as long as the form. A save first edits the cached team
 * list through `apply`, then `saver` sends it, and `reconcile` puts the returned event in place of
 * the guess. `stored` decides which guess is made, a new row or a patch.
 */
import { useState } from 'react';

import type { Event } from '@/contract/event';
import type { IncludedGroupPick } from '@/contract/includedGroups';
import { appendItem, patchItem } from '@/core/cache/listEdits';
import { useOptimisticMutation } from '@/core/cache/useOptimisticMutation';
import { useStrings } from '@/core/locale/useStrings';
import { manageEventsKey } from '@/core/queries/events';
import { tempMessageId } from '@/core/realtime/tempMessageId';
import { changedFields } from '@/core/writes/onTopOf';
import { isUnverifiedError, useAskToVerify, useHoldsPrice } from '@/features/selling/sellGate';
import { reportSaveFailure } from '@/features/studio/saveNotes';

import { showSavedEvent } from '../showSavedEvent';
import { createEventSaver, type EventSave, type SavedEvent } from './createEventSaver';
import { eventBody } from './eventBody';
import { type EventValues, valuesOf } from './eventValues';
import { sendingEvent } from './sendingEvent';

/** Saves the form's event, and shows it in the team's list meanwhile. A failure says by itself why. */
export function useEventSave(communityId: string, opened: Event | null) {
  const { forms } = useStrings();
  const askToVerify = useAskToVerify(communityId);
  const [stored, setStored] = useState(opened);
  const [picks, setPicks] = useState<IncludedGroupPick[]>([]);
  // Built in a state initialiser so that re-renders keep the same saver. Its callbacks feed
  // `stored` and empty `picks` once they are attached.
  const [saver] = useState(() =>
    createEventSaver(communityId, opened, { onStored: setStored, onAttached: () => setPicks([]) }),
  );
  // Must stay the same across renders: `apply` adds the row under this id and `reconcile` looks
  // for it by the same id.
  const [id] = useState(tempMessageId);
  const holdsPrice = useHoldsPrice(communityId, stored?.status);
  const key = manageEventsKey(communityId);
  const write = useOptimisticMutation<SavedEvent, EventSave>({
    mutationFn: saver,
    networkMode: 'always',
    keys: [key],
    apply(client, { values }) {
      if (!stored) return appendItem(client, key, sendingEvent(id, communityId, values));
      // Both sides go through `eventBody` with the same `stored`, so a field differs only where
      // the typed values do. `tiers` is taken out before the patch.
      const edit = { opened: eventBody(valuesOf(stored, null), stored), typed: eventBody(values, stored) };
      const { tiers: _, ...changes } = changedFields(edit);
      return patchItem<Event>(client, key, stored.id, changes);
    },
    reconcile(client, { event }) {
      patchItem(client, key, id, () => event);
      showSavedEvent(client, event);
    },
    onError: (error) => (isUnverifiedError(error) ? askToVerify() : reportSaveFailure(error, forms)),
  });
  return {
    /** The event as the platform has it, once it does. */
    stored,
    picks,
    setPicks,
    saving: write.isPending ? write.variables.mode : null,
    save: (mode: EventSave['mode'], values: EventValues, over: EventValues) =>
      write.mutateAsync({ mode, values, picks, holdsPrice, over }),
  };
}
