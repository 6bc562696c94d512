import { useState } from 'react';

import type { CallBooking } from '@/contract/bookings';

import { platformTime } from '@/core/clock/platformTime';
import { isAhead } from '../bookingRules';
import { CancelSheet } from './CancelSheet';
import { NoteSheet } from './NoteSheet';
import { useCallRights } from './useCallRights';

/** What the team does with one booking; the page draws `sheet`. */
export function useBookingSheets(communityId: string) {
  const { isCreator, mayChange } = useCallRights(communityId);
  const [open, setOpen] = useState<{ booking: CallBooking; edits: boolean; cancels: boolean } | null>(null);

  /** Its link, and whether it takes place. */
  const mayEdit = (booking: CallBooking) => mayChange && isAhead(booking, platformTime());
  /** Whoever takes a call reads what was told before it, and writes to its member. */
  const mayOpen = (booking: CallBooking) =>
    isCreator || mayEdit(booking) || !!(booking.intakeAnswerId ?? booking.with.membershipId);

  function show(booking: CallBooking, cancels: boolean) {
    const edits = mayEdit(booking);
    if (mayOpen(booking)) setOpen({ booking, edits, cancels: cancels && edits });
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
        onCancel={open.edits ? () => show(open.booking, true) : undefined}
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
