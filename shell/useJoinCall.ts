import { useQueryClient } from '@tanstack/react-query';

import type { CallBooking } from '@/contract/bookings';
import { JUST_READ_MS, openMeeting } from '@/core/api/openMeeting';
import { useStrings } from '@/core/locale/useStrings';
import { bookingListQuery, myBookingsQuery } from '@/core/queries/bookings';
import { openInBrowser } from '@/device/links/openInBrowser';
import { showToast } from '@/kit/dialogs/showToast';
import { normalizeLink } from '@/kit/richText/webLinks';

/** Joins one of my calls, or one that was booked with the team of a community. */
export function useJoinCall(hostOf?: string) {
  const client = useQueryClient();
  const { linkFailed } = useStrings().calls.booked;
  const readCalls = () =>
    hostOf
      ? client.fetchQuery({ ...bookingListQuery(hostOf), staleTime: JUST_READ_MS })
      : client.fetchQuery({ ...myBookingsQuery(), staleTime: JUST_READ_MS });
  return async ({ id, meetingUrl }: CallBooking) => {
    const askNow = async () => (await readCalls()).find((each) => each.id === id)?.meetingUrl;
    const open = (url: string) => openInBrowser(normalizeLink(url));
    if (meetingUrl && !(await openMeeting(meetingUrl, askNow, open)))
      showToast(linkFailed, { tone: 'failed' });
  };
}
