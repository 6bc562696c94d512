import { useState } from 'react';

import type { BookingType } from '@/contract/bookings';

import { useCallRights } from '../manage/useCallRights';
import { TypeSheet } from './TypeSheet';

/** `openForm` is there for who may change calls; the page draws `sheet`. */
export function useTypeForm(communityId: string) {
  const [edited, setEdited] = useState<{ type: BookingType | null } | null>(null);
  const { mayChange } = useCallRights(communityId);
  return {
    openForm: mayChange ? (type: BookingType | null) => setEdited({ type }) : undefined,
    sheet: edited && (
      <TypeSheet communityId={communityId} type={edited.type} onClose={() => setEdited(null)} />
    ),
  };
}
