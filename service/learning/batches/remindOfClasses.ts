import { everySecond } from '../../frame/everySecond';
import { keptFor } from '../../frame/keptFor';
import { asWritten } from '../../frame/words';
import { begins, isDue } from '../../people/beforeStart';
import { notify } from '../../people/notifications';
import { hasCome } from '../indiaDays';
import { batchesOf, owesFirst, type StoredClass } from './storedBatches';

/** Who was told, with the time: they hear of a class again only once it has moved. */
const toldOf = keptFor((_class: StoredClass) => new Set<string>());

everySecond((world) => {
  for (const community of world.communities)
    for (const { id, name, draft, classes, places } of batchesOf(community)) {
      if (draft) continue;
      const coming = classes.filter((each) => !each.draft && !each.cancelledAt && !hasCome(each.startsAt));
      for (const session of coming) {
        const { startsAt } = session;
        const told = toldOf(session);
        for (const place of places) {
          const { personId, status, since = '' } = place;
          const key = `${personId} ${startsAt}`;
          if (status !== 'active' || owesFirst(place) || told.has(key) || !isDue(startsAt, since)) continue;
          told.add(key);
          notify(world, personId, {
            type: 'batch.reminder',
            title: asWritten(name, community.name),
            body: begins(startsAt),
            communityId: community.id,
            link: `/community/${community.id}/batches/${id}`,
          });
        }
      }
    }
});
