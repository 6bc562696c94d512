/*
 * Keeps which call type is being edited and hands the page a function to open the form and the
 * sheet to draw. The type shown comes from the setup query, looked up by the id kept in state.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import type { BookingType } from '@/contract/bookings';
import { useAhead } from '@/core/launch/useAhead';
import { bookingSetupQuery } from '@/core/queries/bookings';
import { lateSheet } from '@/kit/sheet/lateSheet';

import { useCallRights } from '../manage/useCallRights';

const loadSheet = async () => (await import('./TypeSheet')).TypeSheet;
const TypeSheet = lateSheet(loadSheet, () => true);

/** `openForm` is there for who may change calls; the page draws `sheet`. `onAdded` goes on from a new call. */
export function useTypeForm(communityId: string, onAdded?: () => void) {
  // Null means closed. An object without an id is an open form for a new type, which `shown` turns
  // into null.
  const [edited, setEdited] = useState<{ id?: string } | null>(null);
  const { mayChange } = useCallRights(communityId);
  useAhead(loadSheet);
  const types = useQuery(bookingSetupQuery(communityId)).data?.types;
  const shown = types?.find(({ id }) => id === edited?.id) ?? null;
  return {
    openForm: mayChange ? (type: BookingType | null) => setEdited({ id: type?.id }) : undefined,
    sheet: edited && (
      <TypeSheet communityId={communityId} type={shown} onClose={() => setEdited(null)} onAdded={onAdded} />
    ),
  };
}
