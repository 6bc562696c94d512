import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import type { BookingType } from '@/contract/bookings';
import { bookingSetupQuery } from '@/core/queries/bookings';

import { useCallRights } from '../manage/useCallRights';
import { TypeSheet } from './TypeSheet';

/** `openForm` is there for who may change calls; the page draws `sheet`. `onAdded` goes on from a new call. */
export function useTypeForm(communityId: string, onAdded?: () => void) {
  const [edited, setEdited] = useState<{ id?: string } | null>(null);
  const { mayChange } = useCallRights(communityId);
  const types = useQuery(bookingSetupQuery(communityId)).data?.types;
  const shown = types?.find(({ id }) => id === edited?.id) ?? null;
  return {
    openForm: mayChange ? (type: BookingType | null) => setEdited({ id: type?.id }) : undefined,
    sheet: edited && (
      <TypeSheet communityId={communityId} type={shown} onClose={() => setEdited(null)} onAdded={onAdded} />
    ),
  };
}
