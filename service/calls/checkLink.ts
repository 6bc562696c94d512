import { checkText } from '../frame/checkField';
import { refuse } from '../frame/Refusal';

/** The `meetingUrl` of a request; null when it is empty. */
export function checkLink(body: { meetingUrl?: string | null }) {
  if (!body.meetingUrl) return null;
  const link = checkText(body, 'meetingUrl', { max: 500 });
  if (!link.startsWith('https://') || !URL.canParse(link))
    refuse(422, 'booking.bad_link', 'A meeting link begins with https://');
  return link;
}
