import type { EventAttendee } from '@/contract/event';
import type { CheckInResult } from '@/contract/eventTools';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { reasonOf } from '@/core/api/errorText';
import { isUnclear } from '@/core/api/isUnclear';
import { editAnswer } from '@/core/cache/listEdits';
import { useOptimisticMutation } from '@/core/cache/useOptimisticMutation';
import { momentNow } from '@/core/clock/platformTime';
import { shortDateTime } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { confirmAction } from '@/core/overlays/confirmAction';
import { eventDashboardKey } from '@/core/queries/events';
import { patchMemberTicket } from '@/core/queries/memberEvents';
import { keyFor, sendOnce } from '@/core/writes/sendOnce';
import { showToast } from '@/kit/dialogs/showToast';

import type { EventIds } from '../EventIds';
import { guestName } from './attendeeLine';
import { markedIn, markedOut, withCheckIn } from './checkInEdits';

/** Without an answer the guest may be in already: the next scan of their ticket here lets them in, not "already in". */
export function checkIn(path: EventIds, scan: { code: string }) {
  const clientKey = keyFor(['check-in', path.eventId], scan);
  const send = () =>
    answerOf(
      api.POST('/v1/communities/{communityId}/events/{eventId}/check-in', {
        params: { path },
        body: { ...scan, clientKey },
      }),
    );
  return sendOnce(clientKey, send, async () => []);
}

/** Checks a ticket in by its code. Several may be on their way at once; each tells how it went. */
export function useCheckIn({ communityId, eventId }: EventIds) {
  const { failed } = useStrings().eventTools.scan;
  const key = eventDashboardKey(communityId, eventId);
  const { mutateAsync } = useOptimisticMutation<CheckInResult, { code: string }>({
    mutationFn: (scan) => checkIn({ communityId, eventId }, scan),
    networkMode: 'always',
    keys: [key],
    apply: (client, { code }) =>
      editAnswer(client, key, (dashboard) => markedIn(dashboard, code, momentNow())),
    reconcile(client, result) {
      const { ticketId, checkedInAt } = result.attendee;
      patchMemberTicket(client, communityId, eventId, ticketId, { checkedInAt });
      editAnswer(client, key, (dashboard) => withCheckIn(dashboard, result));
    },
  });
  return (code: string): Promise<CheckInResult | { problem: string }> =>
    mutateAsync({ code }).catch((error: unknown) => ({
      problem: (isUnclear(error) ? null : reasonOf(error)) ?? failed,
    }));
}

/** Asks, then takes back that a guest has come: the real one would be turned away as "already in". */
export function useTakeBackCheckIn({ communityId, eventId }: EventIds) {
  const { common, details, eventTools } = useStrings();
  const words = eventTools.people;
  const key = eventDashboardKey(communityId, eventId);
  const { mutate } = useOptimisticMutation<object, EventAttendee>({
    mutationFn: ({ ticketId }) =>
      answerOf(
        api.DELETE('/v1/communities/{communityId}/events/{eventId}/tickets/{ticketId}/check-in', {
          params: { path: { communityId, eventId, ticketId } },
        }),
      ),
    networkMode: 'always',
    keys: [key],
    apply: (client, { ticketId }) => editAnswer(client, key, (dashboard) => markedOut(dashboard, ticketId)),
    reconcile(client, _, { ticketId }) {
      patchMemberTicket(client, communityId, eventId, ticketId, { checkedInAt: null });
      // On a slow line the answer to the check-in has come meanwhile.
      editAnswer(client, key, (dashboard) => markedOut(dashboard, ticketId));
    },
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  return (guest: EventAttendee) =>
    confirmAction({
      title: words.wrongAsk(guestName(guest)),
      message: words.inSince(shortDateTime(guest.checkedInAt ?? '')),
      confirmLabel: details.undo,
      cancelLabel: common.cancel,
      onConfirm: () => mutate(guest),
    });
}
