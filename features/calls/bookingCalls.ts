import type { QueryClient } from '@tanstack/react-query';

import type { CallBooking } from '@/contract/bookings';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { orFind } from '@/core/api/orFind';
import { screenReads } from '@/core/api/screenReads';
import { keysWithNews } from '@/core/cache/keyRules';
import { myBookingsKey } from '@/core/queries/bookings';
import { creditsQuery } from '@/core/queries/me';
import { readWhatsOnAgain } from '@/core/queries/whatsOn';

const PATH = '/v1/communities/{communityId}/bookings/{bookingId}';

const at = ({ communityId, id }: CallBooking) => ({ params: { path: { communityId, bookingId: id } } });

/** By either side; what was paid goes back. After a lost answer it is asked again, which cancels nothing twice. */
export function cancelBooking({ booking, reason }: { booking: CallBooking; reason?: string }) {
  const cancel = () =>
    answerOf(api.POST(`${PATH}/cancel`, { ...at(booking), body: reason ? { reason } : {} }));
  return orFind(cancel, cancel);
}

export async function saveNoteAndLink({
  booking,
  text,
  url,
}: {
  booking: CallBooking;
  text: string;
  url: string;
}) {
  if (text !== (booking.creatorNote ?? ''))
    await answerOf(api.PUT(`${PATH}/note`, { ...at(booking), body: { note: text || null } }));
  if (url !== (booking.meetingUrl ?? ''))
    await answerOf(api.PUT(`${PATH}/link`, { ...at(booking), body: { meetingUrl: url || null } }));
}

/** Puts a booking of mine into my list, so that its page does not wait for the next read. */
export const showMyBooking = (client: QueryClient, booking: CallBooking) =>
  client.setQueryData(myBookingsKey, (mine = []) => [...mine.filter(({ id }) => id !== booking.id), booking]);

/** A booking moves times, lists, orders and credits. */
export function readBookingsAgain(client: QueryClient, communityId: string) {
  screenReads.drop();
  for (const queryKey of [...keysWithNews('booking', communityId), creditsQuery().queryKey])
    void client.invalidateQueries({ queryKey });
  readWhatsOnAgain(client);
}
