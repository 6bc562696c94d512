/*
 * Saves and archives call types, with the cached setup as the state that both writes share. Each
 * write patches that list through `editTypes`, and both take their keys and their `reconcile` from
 * `lists`.
 */
import type { QueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { BookingType } from '@/contract/bookings';
import { screenReads } from '@/core/api/screenReads';
import { editAnswer } from '@/core/cache/listEdits';
import { useOptimisticMutation } from '@/core/cache/useOptimisticMutation';
import { bookingSetupKey, bookingsKey } from '@/core/queries/bookings';
import { offerKey } from '@/core/queries/keys';

import { archiveBookingType, createTypeSaver, type TypeEdit } from './setupCalls';

export function useTypeWrites(communityId: string) {
  const key = bookingSetupKey(communityId);
  const editTypes = (client: QueryClient, edit: (types: BookingType[]) => BookingType[]) =>
    editAnswer(client, key, (setup) => ({ ...setup, types: edit(setup.types) }));
  const patch = (client: QueryClient, id: string | undefined, change: Partial<BookingType>) =>
    editTypes(client, (types) => types.map((type) => (type.id === id ? { ...type, ...change } : type)));
  const lists = {
    keys: [key],
    invalidate: [bookingsKey(communityId), offerKey(communityId)],
    // Adds the saved type only when its id is not in the list yet, so a new one appears once and a
    // patched one keeps its place.
    reconcile(client: QueryClient, saved: BookingType) {
      screenReads.drop();
      editTypes(client, (types) => (types.some(({ id }) => id === saved.id) ? types : [...types, saved]));
    },
  };
  // The lazy initial state keeps one saver through all renders of the component.
  const [saveType] = useState(() => createTypeSaver(communityId));
  const save = useOptimisticMutation<BookingType, TypeEdit>({
    ...lists,
    mutationFn: saveType,
    // A new type has no id, so the patch matches nothing and the list waits for `reconcile`. An
    // empty meeting link gives `hasLink` false.
    apply: (client, { id, typed }) => patch(client, id, { ...typed, hasLink: !!typed.meetingUrl }),
  });
  const archive = useOptimisticMutation<BookingType, string>({
    ...lists,
    mutationFn: (typeId) => archiveBookingType(communityId, typeId),
    apply: (client, typeId) => patch(client, typeId, { archived: true }),
  });
  return { save, archive };
}
