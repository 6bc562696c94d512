import { everySecond } from '../frame/everySecond';
import { keptFor } from '../frame/keptFor';
import { asWritten } from '../frame/words';
import { isDue } from '../people/beforeStart';
import { dayAndClock, whileOpen } from '../frame/timeWords';
import { notify } from '../people/notifications';
import { mayRead } from '../world/access';
import { type Hours, quietFor } from '../people/quietHours';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { hasCome } from '../frame/indiaDays';
import { seriesOf, type StoredTest, testsOf } from './storedTests';
import { buyersOf, endOfTry, runsTest, stateOf } from './testView';

/** Who was told that it opens, with its start: they hear of it again only once that has moved. */
const toldOf = keptFor((_test: StoredTest) => new Set<string>());
const keyOf = (personId: string, { opensAt }: StoredTest) => `${personId} ${opensAt}`;

/** The class that a test is set for. What comes out open, they read from their teacher; in an open group, each chooses. */
function classOf(community: StoredCommunity, { groupId, seriesProductId, publishedAt }: StoredTest) {
  const group = community.groups.find(({ id }) => id === groupId);
  if (!group || group.joinMode === 'open' || group.archivedAt || seriesProductId) return [];
  return group.members
    .filter(({ personId }) => mayRead(community, group, personId))
    .map(({ personId, joinedAt }) => ({
      personId,
      boughtAt: [joinedAt, publishedAt ?? ''].toSorted().at(-1)!,
    }));
}

/**
 * Since when each has it who has bought a test with its series, which may be free by now, or whose class it is set for, and
 * hasn't begun it.
 */
export function waitingFor(community: StoredCommunity, test: StoredTest) {
  const { kind, attempts } = test;
  if (kind === 'daily_quiz') return [];
  const has = (personId: string) => attempts.some((each) => each.personId === personId && !each.practice);
  const all = [...classOf(community, test), ...buyersOf(community, test)];
  const since = new Map(all.map(({ personId, boughtAt }) => [personId, boughtAt]));
  return [...since].filter(([personId]) => !has(personId) && !runsTest(community, test, personId));
}

/** Whoever buys it while it is open has just read that. */
const opensNow = (test: StoredTest, boughtAt: string, quiet: Hours[]) =>
  stateOf(test) === 'open'
    ? [test.publishedAt, test.opensAt].some((time) => time && time > boughtAt)
    : stateOf(test) === 'upcoming' && isDue(test.opensAt!, boughtAt, quiet);

const linkTo = ({ id: communityId }: StoredCommunity, { id }: StoredTest) => ({
  communityId,
  link: `/community/${communityId}/tests/${id}`,
});

/** Whoever has paid for a test would miss it on its new day. */
export function tellMoved(world: World, community: StoredCommunity, before: StoredTest, test: StoredTest) {
  const { title, opensAt, closesAt, publishedAt, seriesProductId } = test;
  // Some take it back first, and put it out again with its new time.
  const isMoved = before.publishedAt
    ? opensAt !== before.opensAt || closesAt !== before.closesAt
    : !!before.calledFor && opensAt !== before.calledFor;
  if (!isMoved || !publishedAt || hasCome(closesAt)) return;
  const series = seriesOf(community).find(({ productId }) => productId === seriesProductId);
  for (const [personId, boughtAt] of waitingFor(community, test)) {
    const when = whileOpen(opensAt, closesAt);
    // One that opens right away is told of once.
    if (opensNow(test, boughtAt, quietFor(world, community, personId)))
      toldOf(test).add(keyOf(personId, test));
    notify(world, personId, {
      type: 'test.moved',
      title: asWritten(community.name, series?.name ?? ''),
      body: {
        en: `${title} is now open ${when.en}`.trim(),
        hi: when.hi ? `${title} का नया समय: ${when.hi}` : `${title} अब खुला है`,
      },
      ...linkTo(community, test),
    });
  }
}

/** Whoever is taking a test that now lasts or stays open longer. */
export function addTime(world: World, community: StoredCommunity, test: StoredTest) {
  for (const attempt of test.attempts) {
    const { personId, practice, submittedAt, startedAt, endsAt } = attempt;
    const end = endOfTry(test, startedAt);
    if (practice || submittedAt || !endsAt || end <= endsAt) continue;
    attempt.endsAt = end;
    const { en, hi } = whileOpen(null, end);
    notify(world, personId, {
      type: 'test.moved',
      title: asWritten(community.name, test.title),
      body: { en: `You have more time: ${en}`, hi: `आपको और समय मिला: ${hi}` },
      until: end,
      ...linkTo(community, test),
    });
  }
}

/** Whoever is taking a test goes on with a question as it reads now, and may have answered it before. */
export function tellTakers(world: World, community: StoredCommunity, test: StoredTest, questionId: string) {
  test.correctedAt = new Date().toISOString();
  for (const { personId, practice, submittedAt, endsAt, questionIds } of test.attempts) {
    const number = questionIds.indexOf(questionId) + 1;
    if (practice || submittedAt || number === 0) continue;
    notify(world, personId, {
      type: 'test.corrected',
      title: asWritten(community.name, test.title),
      body: {
        en: `Question ${number} was corrected. Read it again`,
        hi: `सवाल ${number} सुधारा गया। उसे फिर पढ़ लें`,
      },
      until: endsAt,
      ...linkTo(community, test),
    });
  }
}

/** Whoever got up for it would look for it in vain. While it is only corrected, nobody need know. */
function tellOff(world: World, community: StoredCommunity, test: StoredTest, startsAt: string) {
  for (const [personId, boughtAt] of waitingFor(community, test)) {
    const key = `${personId} not ${startsAt}`;
    if (toldOf(test).has(key) || !isDue(startsAt, boughtAt, quietFor(world, community, personId))) continue;
    toldOf(test).add(key);
    // Out again in time, it opens all the same.
    toldOf(test).delete(`${personId} ${startsAt}`);
    const { en, hi } = dayAndClock(startsAt);
    notify(world, personId, {
      type: 'test.moved',
      title: asWritten(community.name, test.title),
      body: { en: `It does not open on ${en}`, hi: `यह ${hi} को नहीं खुलेगा` },
      communityId: community.id,
      link: `/community/${community.id}/tests`,
    });
  }
}

// A test that closes again is missed by whoever doesn't know of it.
everySecond((world) => {
  for (const community of world.communities)
    for (const test of testsOf(community)) {
      const { title, opensAt, closesAt, publishedAt, calledFor } = test;
      if (calledFor) tellOff(world, community, test, calledFor);
      if (!publishedAt || !closesAt || hasCome(closesAt)) continue;
      for (const [personId, boughtAt] of waitingFor(community, test)) {
        const key = keyOf(personId, test);
        if (toldOf(test).has(key) || !opensNow(test, boughtAt, quietFor(world, community, personId)))
          continue;
        toldOf(test).add(key);
        const when = whileOpen(opensAt, closesAt);
        notify(world, personId, {
          type: 'test.opens',
          title: asWritten(community.name, title),
          body: { en: `Open ${when.en}`, hi: `${when.hi} खुला रहेगा` },
          until: closesAt,
          ...linkTo(community, test),
        });
      }
    }
});
