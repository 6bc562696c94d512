import type { CallBooking } from '@/contract/bookings';
import { useStrings } from '@/core/locale/useStrings';
import { openInBrowser } from '@/device/links/openInBrowser';
import { showToast } from '@/kit/dialogs/showToast';
import { normalizeLink } from '@/kit/richText/webLinks';

/** The meeting app of a link, else its host. */
export function host(link: string) {
  try {
    const { hostname } = new URL(link.startsWith('http') ? link : `https://${link}`);
    if (hostname.includes('zoom')) return 'Zoom';
    return hostname === 'meet.google.com' ? 'Google Meet' : hostname;
  } catch {
    return link;
  }
}

export function useJoinCall() {
  const { linkFailed } = useStrings().calls.booked;
  return async ({ meetingUrl }: CallBooking) => {
    if (meetingUrl && !(await openInBrowser(normalizeLink(meetingUrl))))
      showToast(linkFailed, { tone: 'failed' });
  };
}
