import { everySecond } from '../frame/everySecond';
import { keptFor } from '../frame/keptFor';
import { asWritten, inOneText, type Words } from '../frame/words';
import { beginsFor, isDue, knownSince, ringsAhead } from '../people/beforeStart';
import { dayAndClock, dayWords } from '../frame/timeWords';
import { notify, whileWaiting } from '../people/notifications';
import { beforeQuiet, quietFor } from '../people/quietHours';
import { whoMay } from '../world/access';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { DAY_MS, hasCome, inDays, later } from '../frame/indiaDays';
import { isOverOn } from './months';
import { batchesOf, comesTo, hasSeat, placesOf, type StoredBatch, type StoredClass } from './storedBatches';

/** Who was told, with the time: they hear of a class again only once it has moved. */
const toldOf = keptFor((_class: StoredClass) => new Set<string>());

const LINK_MS = 10_800_000;

/** The classes of the next weeks are added one after the other: the first of them is not yet the last. */
const PLANNING_MS = 600_000;

/** Whoever was in the demo world's batches before it started has heard of a class that was near by then. */
const known = new WeakSet<StoredClass>();

/** A week after this class another one could be held. */
const hasRoom = (batch: StoredBatch, { startsAt }: StoredClass) =>
  !isOverOn(batch, inDays(7, Date.parse(startsAt)));

/** Opens where whoever runs the batch can do something about it. */
const tellTeam = (
  world: World,
  community: StoredCommunity,
  { id, name }: StoredBatch,
  personId: string,
  body: Words,
  waits: () => boolean,
) =>
  notify(world, personId, {
    type: 'batch.request',
    title: asWritten(community.name, name),
    body,
    communityId: community.id,
    link: `/community/${community.id}/batches/${id}/manage`,
    until: whileWaiting(waits),
  });

const lastOf = ({ classes }: StoredBatch) => classes.findLast(({ cancelledAt }) => !cancelledAt);

/** A batch goes on only as long as its teacher plans classes. */
function remindToPlan(world: World, community: StoredCommunity, batch: StoredBatch) {
  const { classes, places } = batch;
  const last = lastOf(batch);
  if (!last || !places.some(hasSeat) || !hasRoom(batch, classes.at(-1)!)) return;
  const told = toldOf(last);
  if (told.has('last') || !hasCome(later(last.startsAt, -2 * DAY_MS))) return;
  if (last.plannedAt && !hasCome(later(last.plannedAt, PLANNING_MS))) return;
  told.add('last');
  const day = dayWords(last.startsAt);
  const plan = { en: `No class is planned after ${day.en}`, hi: `${day.hi} के बाद कोई क्लास तय नहीं है` };
  const fees = { en: 'Without classes no new fee falls due', hi: 'क्लास के बिना नई फ़ीस नहीं लगती' };
  const paysOn = batch.feePaise > 0 && (batch.feeMode === 'monthly' || (batch.instalments ?? 1) > 1);
  const news = paysOn ? inOneText([plan, fees]) : plan;
  for (const who of whoMay(community, 'courses.manage', batch.groupId))
    tellTeam(world, community, batch, who, news, () => lastOf(batch) === last);
}

/** Each of the team hears it once: some send the link in another way. */
const toldOfLink = keptFor((_batch: StoredBatch) => new Set<string>());

const lacksLink = ({ delivery, meetingUrl, location, draft, cancelledAt, endsAt }: StoredClass) =>
  delivery === 'link' && !meetingUrl && !location && !draft && !cancelledAt && !hasCome(endsAt);

/** Members would stand before a closed door, and there is still time to add the link. */
function remindOfLink(world: World, community: StoredCommunity, batch: StoredBatch) {
  if (!batch.places.some(hasSeat)) return;
  for (const session of batch.classes) {
    const { startsAt } = session;
    if (!lacksLink(session) || hasCome(startsAt) || !hasCome(later(startsAt, -2 * DAY_MS))) continue;
    const told = toldOfLink(batch);
    const day = dayAndClock(startsAt);
    for (const who of whoMay(community, 'courses.manage', batch.groupId)) {
      const due = beforeQuiet(Date.parse(startsAt) - LINK_MS, quietFor(world, community, who));
      if (told.has(who) || Date.now() < due) continue;
      told.add(who);
      const news = {
        en: `The class on ${day.en} has no link yet`,
        hi: `${day.hi} की क्लास का अभी कोई लिंक नहीं है`,
      };
      tellTeam(world, community, batch, who, news, () => lacksLink(session));
    }
  }
}

everySecond((world) => {
  for (const community of world.communities)
    for (const batch of batchesOf(community)) {
      const { id, name, classes, places } = batch;
      remindToPlan(world, community, batch);
      remindOfLink(world, community, batch);
      const coming = classes.filter((each) => !each.draft && !each.cancelledAt && !hasCome(each.startsAt));
      for (const session of coming) {
        const { startsAt } = session;
        const told = toldOf(session);
        const isNew = !known.has(session);
        known.add(session);
        const isByPhone = session.delivery === 'phone' && batch.delivery === 'phone';
        for (const place of places) {
          const { personId, since = '' } = place;
          const key = `${personId} ${startsAt}`;
          const quiet = quietFor(world, community, personId);
          const isNear = isDue(startsAt, knownSince(session, since), quiet, ringsAhead(session));
          if (told.has(key) || !isNear || !comesTo(batch, place, session)) continue;
          told.add(key);
          if (isNew && !since) continue;
          // A parent shares it once, for all their children.
          const lacksNumber = isByPhone && !placesOf(batch, personId).some(({ sharePhone }) => sharePhone);
          notify(world, personId, {
            type: 'batch.reminder',
            title: asWritten(community.name, name),
            body: beginsFor(startsAt, lacksNumber),
            communityId: community.id,
            link: `/community/${community.id}/batches/${id}`,
            until: startsAt,
          });
        }
      }
    }
});
