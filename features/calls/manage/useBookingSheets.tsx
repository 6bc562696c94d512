import { useState } from 'react';

import type { CallBooking } from '@/contract/bookings';

import { isAhead } from '../bookingRules';
import { CancelSheet } from './CancelSheet';
import { NoteSheet } from './NoteSheet';
import { useCallRights } from './useCallRights';

/** What the team does with one booking; the page draws `sheet`. */
export function useBookingSheets(communityId: string) {
  const { isCreator, mayChange } = useCallRights(communityId);
  const [open, setOpen] = useState<{ booking: CallBooking; ahead: boolean; cancels: boolean } | null>(null);

  /** Of a call that is over, helpers read what was told before it, and write to its member. */
  const mayOpen = (booking: CallBooking) =>
    mayChange &&
    (isCreator || isAhead(booking, Date.now()) || !!(booking.intakeAnswerId ?? booking.with.membershipId));

  function show(booking: CallBooking, cancels: boolean) {
    const ahead = isAhead(booking, Date.now());
    if (mayOpen(booking)) setOpen({ booking, ahead, cancels: cancels && ahead });
  }
  const close = () => setOpen(null);
  const sheet =
    open &&
    (open.cancels ? (
      <CancelSheet booking={open.booking} onClose={close} onNote={() => show(open.booking, false)} />
    ) : (
      <NoteSheet
        booking={open.booking}
        onClose={close}
        onCancel={open.ahead ? () => show(open.booking, true) : undefined}
      />
    ));
  return {
    sheet,
    mayChange,
    mayOpen,
    openNote: (booking: CallBooking) => show(booking, false),
    /** A call that is over has only its note to show. */
    askToCancel: (booking: CallBooking) => show(booking, true),
  };
}
