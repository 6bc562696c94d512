import { useQueryClient } from '@tanstack/react-query';

import type { EventAttendee } from '@/contract/event';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { editAnswer } from '@/core/cache/listEdits';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { confirmAction } from '@/core/overlays/confirmAction';
import { eventDashboardKey, eventsKey } from '@/core/queries/events';
import { useMutation } from '@/core/writes/useMutation';
import { reportSaveFailure } from '@/features/studio/saveNotes';
import { showToast } from '@/kit/dialogs/showToast';

import type { EventIds } from '../EventIds';
import { guestName } from './attendeeLine';

/** Asks, then ends a ticket and sends back what was paid for it. */
export function useRefundTicket({ communityId, eventId }: EventIds) {
  const client = useQueryClient();
  const { forms, eventTools } = useStrings();
  const words = eventTools.people;
  const refund = useMutation({
    mutationFn: ({ ticketId }: EventAttendee) =>
      answerOf(
        api.POST('/v1/communities/{communityId}/events/{eventId}/tickets/{ticketId}/refund', {
          params: { path: { communityId, eventId, ticketId } },
          body: { reason: 'Refunded by the organiser' },
        }),
      ),
    networkMode: 'always',
    onSuccess(_, { ticketId, paidPaise }) {
      editAnswer(client, eventDashboardKey(communityId, eventId), (dashboard) => ({
        ...dashboard,
        attendees: dashboard.attendees.filter((each) => each.ticketId !== ticketId),
      }));
      showToast(paidPaise > 0 ? words.refunded : words.ended, { icon: 'check' });
    },
    onError: (error) => reportSaveFailure(error, forms),
    // Its seat may have gone to somebody who waited, and its bed is free.
    onSettled: () => void client.invalidateQueries({ queryKey: eventsKey(communityId) }),
  });
  return (attendee: EventAttendee) => {
    const name = guestName(attendee);
    const question =
      attendee.paidPaise > 0
        ? {
            title: words.refundAsk(name),
            message: words.refundBody(rupees(attendee.paidPaise)),
            confirmLabel: words.refund,
          }
        : { title: words.endAsk(name), message: words.endBody, confirmLabel: words.end };
    confirmAction({ ...question, cancelLabel: words.keep, onConfirm: () => refund.mutate(attendee) });
  };
}
