import { everySecond } from '../frame/everySecond';
import { keptFor } from '../frame/keptFor';
import { asWritten } from '../frame/words';
import { dayAndClock } from '../frame/timeWords';
import { notify, whileWaiting } from '../people/notifications';
import { beforeQuiet, quietFor } from '../people/quietHours';
import { personBy } from '../world/access';
import { firstNameOf } from '../world/names';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { DAY_MS, hasCome, later } from '../frame/indiaDays';
import { consultTeam } from './consultView';
import { reportOrdersOf, type StoredReportOrder } from './storedConsults';

const HOUR_MS = 3_600_000;
const MOST_HOURS = 12;

/**
 * The ends that the team was told of: a change that the buyer asks for has one of its own. And after how many days its
 * buyer was reminded.
 */
const toldOf = keptFor((_order: StoredReportOrder) => new Set<string>());

/** The time to write it begins with the answers: without them it comes neither late nor ever. */
function remindOfAnswers(world: World, community: StoredCommunity, order: StoredReportOrder) {
  const { id, paidAt, personId, reportType } = order;
  const days = [7, 1].find((each) => paidAt && hasCome(later(paidAt, each * DAY_MS)));
  if (!days || toldOf(order).has(`${days}`)) return;
  toldOf(order).add(`${days}`);
  const name = firstNameOf(personBy(world, community.creatorId));
  notify(world, personId, {
    type: 'report.details',
    title: asWritten(community.name, reportType.title),
    body: {
      en: `Your answers are missing. ${name} starts writing as soon as they are there.`,
      hi: `आपके जवाब बाकी हैं। वे मिलते ही ${name} के यहाँ काम शुरू होगा।`,
    },
    communityId: community.id,
    link: `/community/${community.id}/consult/reports/${id}`,
    until: whileWaiting(() => order.status === 'awaiting_details'),
  });
}

/** A report that is forgotten gives its money back: the team hears of it while there is time. */
everySecond((world) => {
  for (const community of world.communities)
    for (const order of reportOrdersOf(community)) {
      const { id, status, dueAt, paidAt, personId, reportType, promised } = order;
      if (status === 'awaiting_details') remindOfAnswers(world, community, order);
      if (status !== 'in_progress' || !paidAt || !dueAt || hasCome(dueAt)) continue;
      const end = Date.parse(dueAt);
      const ahead = Math.min(MOST_HOURS, promised.dueHours / 2) * HOUR_MS;
      for (const each of consultTeam(community, personId)) {
        if (toldOf(order).has(`${dueAt} ${each}`)) continue;
        // What the night would hold until less than half of that time is left comes before it.
        const beforeNight = beforeQuiet(end - ahead / 2, quietFor(world, community, each));
        if (Date.now() < Math.min(end - ahead, beforeNight)) continue;
        toldOf(order).add(`${dueAt} ${each}`);
        const due = dayAndClock(dueAt);
        notify(world, each, {
          type: 'report.due',
          title: asWritten(personBy(world, personId).displayName, reportType.title),
          body: { en: `Due by ${due.en}`, hi: `${due.hi} तक भेजनी है` },
          communityId: community.id,
          link: `/community/${community.id}/consult/reports/${id}`,
          until: whileWaiting(() => order.status === 'in_progress'),
        });
      }
    }
});
