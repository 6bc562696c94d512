import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { lastDayWords } from '../frame/timeWords';
import { asWritten, inOneText } from '../frame/words';
import { notify } from '../people/notifications';
import { mayManage, personBy } from '../world/access';
import { eventBy } from './events';
import { eventView } from './eventView';
import { guestLink } from './tellGuests';

const isWebAddress = (url: unknown) =>
  typeof url === 'string' && url.length <= 508 && /^https?:$/.test(URL.parse(url)?.protocol ?? '');

on('PUT /v1/communities/{communityId}/events/{eventId}/recording', ({ world, me, path, body }) => {
  const community = mayManage(world, me, path.communityId, 'products.manage');
  const event = eventBy(community, path.eventId, me);
  const { recordingUrl } = body;
  if (recordingUrl !== null && !isWebAddress(recordingUrl))
    refuse(422, 'event.recording_link', 'This is not a link to a video');
  const isNew = recordingUrl !== null && event.recordingUrl === null;
  // Nobody could watch it by a wrong link.
  if (recordingUrl && recordingUrl !== event.recordingUrl) event.recordingAddedAt = new Date().toISOString();
  event.recordingUrl = recordingUrl;
  for (const ticket of event.tickets) {
    if (!isNew || ticket.status !== 'confirmed') continue;
    const name = asWritten(event.title);
    const { recordingUntil: until } = eventView(community, event, personBy(world, ticket.personId));
    const day = until && lastDayWords(until);
    notify(world, ticket.personId, {
      type: 'event.recording',
      title: 'The recording is ready',
      body: day ? inOneText([name, { en: `Open until ${day.en}`, hi: `${day.hi} तक देख सकते हैं` }]) : name,
      link: guestLink(world, event, ticket, false),
      communityId: community.id,
    });
  }
  return eventView(community, event, me);
});
