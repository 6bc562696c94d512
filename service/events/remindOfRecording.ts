import { indiaDate } from '@/contract/agreed/indiaDates';
import { everySecond } from '../frame/everySecond';
import { hasCome } from '../frame/indiaDays';
import { asWritten } from '../frame/words';
import { notify, whileWaiting } from '../people/notifications';
import { whoMay } from '../world/access';
import { hasEnded, type StoredEvent } from './StoredEvent';
import { eventsOf } from './storedEvents';

/** The day that was told: a later one is news again. */
const toldOf = new WeakMap<StoredEvent, string>();

// Some have paid for the recording alone, and read a day. Then somebody has to remember it.
everySecond((world) => {
  for (const community of world.communities)
    for (const event of eventsOf(community)) {
      const { id, title, status, recordingBy, recordingUrl, tickets } = event;
      if (recordingBy !== indiaDate() || recordingUrl || toldOf.get(event) === recordingBy) continue;
      if (status !== 'published' || !hasEnded(event) || !hasCome(`${recordingBy}T09:00:00+05:30`)) continue;
      if (!tickets.some((ticket) => ticket.status === 'confirmed')) continue;
      toldOf.set(event, recordingBy);
      for (const who of whoMay(community, 'products.manage'))
        notify(world, who, {
          type: 'event.recording_due',
          title: 'Your guests expect the recording today',
          body: asWritten(title),
          communityId: community.id,
          link: `/community/${community.id}/events/manage/${id}`,
          until: whileWaiting(() => !event.recordingUrl),
        });
    }
});
