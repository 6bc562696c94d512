import { checkText, checkWhole } from '../frame/checkField';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { asWritten, withNote } from '../frame/words';
import { notify } from '../people/notifications';
import { eventBy, guestSide } from './events';
import { eventView } from './eventView';

on('POST /v1/communities/{communityId}/events/{eventId}/rate', ({ world, me, path, body }) => {
  const community = guestSide(world, me, path);
  const event = eventBy(community, path.eventId, me);
  const { canRate, myTicket } = eventView(community, event, me);
  const ticket =
    event.tickets.find(({ id }) => canRate && id === myTicket?.id) ??
    refuse(403, 'event.cannot_rate', 'Guests can rate an event once it is over');
  const stars = checkWhole(body, 'stars', { min: 1, max: 5 });
  const note = (body.note && checkText(body, 'note', { min: 0, max: 1000 })) || null;
  const rating = { stars, note, showName: body.showName === true };
  ticket.rating = rating;
  ticket.ratedAt = new Date().toISOString();
  notify(world, community.creatorId, {
    type: 'event.rated',
    title: {
      en: `${me.displayName} gave ${stars} of 5 stars`,
      hi: `${me.displayName} ने 5 में से ${stars} स्टार दिए`,
    },
    // Whoever has no page of their own reads these words nowhere else. Whoever changes the stars sends an alert anew.
    body: () => (ticket.rating === rating ? withNote(asWritten(event.title), rating.note) : null),
    link: `/community/${community.id}/events/manage/${event.id}`,
    communityId: community.id,
  });
  return eventView(community, event, me);
});
