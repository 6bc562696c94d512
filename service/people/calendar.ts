/*
 * Answers a request for the caller's calendar with everything dated that touches the span between
 * two times. Each source function turns one kind of stored thing in a community into loosely
 * filled entries, and the handler runs them for the communities where the caller may manage posts.
 * It then fills the gaps, adds the community's id and name, appends the caller's own money dates,
 * cuts to the span and sorts by start. Sources need not cut anything themselves, but those that
 * repeat are given the end of the span so that they know where to stop.
 */
import type { CalendarEntry } from '@/contract/calendar';

import { bookingsOf, callSetupOf } from '../calls/storedCalls';
import { challengesOf, runStarts } from '../challenges/storedChallenges';
import { weeklyCallsOf } from '../courses/weeklyCall';
import { hoursOf } from '../events/StoredEvent';
import { listedEvents } from '../events/storedEvents';
import { DAY_MS, later } from '../frame/indiaDays';
import { on } from '../frame/on';
import { refuseFields } from '../frame/Refusal';
import { giveawaysOf } from '../giveaways/storedGiveaways';
import { planOf } from '../creators/plans';
import { batchesOf, holdsClasses } from '../batches/storedBatches';
import { tasksOf } from '../tasks/storedTasks';
import { testsOf } from '../tests/storedTests';
import { payoutsOf } from '../money/payouts/payouts';
import { socialQueueOf } from '../social/queue';
import { tournamentsOf } from '../tournaments/storedTournaments';
import { liveSessionsOf } from '../video/storedLive';
import { reelsOf } from '../video/storedReels';
import { may, personBy } from '../world/access';
import type { Person } from '../world/Person';
import { previewOf } from '../world/previewOf';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { waitsForTeam } from '../world/posts';

const HOUR = 3_600_000;

/**
 * The four picked fields are what a source must give; whatever else it leaves out is filled from
 * BLANK in the handler.
 */
type Dated = Pick<CalendarEntry, 'id' | 'kind' | 'at' | 'title'> & Partial<CalendarEntry>;
/**
 * The last argument is the end of the span in milliseconds. Only sources that unfold repeats use
 * it.
 */
type Source = (community: StoredCommunity, world: World, until: number) => Dated[];

/**
 * Spread this first: a source may then replace id or kind while target and targetId still lead to
 * the thing itself, as a class leads to its batch.
 */
const opens = (kind: string, id: string) => ({ id, kind, target: kind, targetId: id });

/** A workshop of three evenings has an entry for each of them. */
const events: Source = (community) =>
  listedEvents(community).flatMap((event) =>
    (event.kind === 'online' ? hoursOf(event) : [event]).map(({ startsAt, endsAt }, day) => ({
      ...opens('event', event.id),
      id: day ? `${event.id} ${day}` : event.id,
      title: event.title,
      at: startsAt,
      endsAt,
      subtitle: event.location,
    })),
  );

/**
 * Bookings in other statuses are left out. A booking whose call type is no longer in the setup
 * stays, with a blank title.
 */
const calls: Source = (community, world) =>
  bookingsOf(community)
    .filter(({ status }) => status === 'confirmed' || status === 'completed')
    .map(({ id, typeId, personId: caller, startsAt, endsAt }) => ({
      ...opens('booking', id),
      title: callSetupOf(community).types.find((type) => type.id === typeId)?.title ?? '',
      subtitle: personBy(world, caller).displayName,
      at: startsAt,
      endsAt,
    }));

const liveSessions: Source = (community) =>
  liveSessionsOf(community)
    .filter(({ ref }) => !ref)
    .map(({ id, title, scheduledAt, startedAt, endedAt, createdAt }) => {
      // The real start outweighs the planned one, and the time of creation is the last resort.
      // Planned for 17:00 and not begun, it ends at 18:00 however late it is; begun at 17:00 and
      // still going at 18:30, it ends at 19:30.
      const at = startedAt ?? scheduledAt ?? createdAt;
      // Nobody knows how long it will take: until it has ended, it has an hour to go.
      const endsAt =
        endedAt ?? new Date(Math.max(Date.parse(at), startedAt ? Date.now() : 0) + HOUR).toISOString();
      return { ...opens('live', id), title, at, endsAt };
    });

/**
 * Each class keeps its own id, so several of one batch stay distinct, though all of them open that
 * batch.
 */
const classes: Source = (community) =>
  batchesOf(community)
    .filter(holdsClasses)
    .flatMap((batch) =>
      batch.classes
        .filter(({ draft, cancelledAt }) => !draft && !cancelledAt)
        .map(({ id, startsAt, endsAt, topic }) => ({
          ...opens('batch', batch.id),
          id,
          kind: 'class',
          title: batch.name,
          subtitle: topic,
          at: startsAt,
          endsAt,
        })),
    );

/** They go on without an end: nobody plans more than a year. */
const courseCalls: Source = (community, _world, until) =>
  weeklyCallsOf(community, Math.min(366, Math.ceil((until - Date.now()) / DAY_MS) + 1)).map(
    ({ course, at }) => ({
      ...opens('course', course.id),
      id: `${course.id} ${at}`,
      kind: 'class',
      title: course.title,
      at,
      endsAt: later(at, HOUR),
    }),
  );

const tests: Source = (community) =>
  testsOf(community).flatMap(({ id, title, opensAt, closesAt }) =>
    opensAt ? { ...opens('test', id), title, at: opensAt, endsAt: closesAt } : [],
  );

/**
 * A due time is a single moment, so there is no end; tasks without one, or archived, give no
 * entry.
 */
const tasks: Source = (community) =>
  tasksOf(community).flatMap(({ id, title, dueAt, archivedAt }) =>
    dueAt && !archivedAt ? { ...opens('task', id), title, at: dueAt } : [],
  );

/** One that repeats has an entry for each of its runs. */
const challenges: Source = (community, _world, until) =>
  challengesOf(community)
    .filter(({ status }) => status === 'published')
    .flatMap((challenge) =>
      runStarts(challenge, until).map((start, run) => ({
        ...opens('challenge', challenge.id),
        id: run ? `${challenge.id} ${run}` : challenge.id,
        title: challenge.title,
        at: new Date(start).toISOString(),
        endsAt: new Date(start + challenge.days * 24 * HOUR).toISOString(),
        allDay: true,
        groupId: challenge.groupId,
      })),
    );

/**
 * It stands in the calendar at the moment it ends, not when it was opened.
 */
const giveaways: Source = (community) =>
  giveawaysOf(community)
    .filter(({ status }) => status !== 'cancelled')
    .map(({ id, title, prize, endsAt, groupId }) => ({
      ...opens('giveaway', id),
      title,
      subtitle: prize,
      at: endsAt,
      groupId,
    }));

const cups: Source = (community) =>
  tournamentsOf(community)
    .filter(({ status }) => status !== 'cancelled')
    .map(({ id, title, game, startsAt }) => ({
      ...opens('tournament', id),
      title,
      subtitle: game,
      at: startsAt,
    }));

/** What waits for the team goes out at no hour. */
const plannedPosts: Source = (community) =>
  community.groups.flatMap(({ id: groupId, name, messages }) =>
    messages.flatMap((post) =>
      post.scheduledAt && !waitsForTeam(community, post)
        ? {
            id: post.id,
            kind: 'post',
            target: 'group',
            groupId,
            title: previewOf(post),
            subtitle: name,
            at: post.scheduledAt,
          }
        : [],
    ),
  );

/**
 * The title is the first line of the caption: 'New batch\nJoin us' gives 'New batch'. Without a
 * caption, or when its first line is blank, the community's name stands in, so the entry has
 * something to show.
 */
const plannedReels: Source = (community) =>
  reelsOf(community).flatMap(({ id, status, scheduledAt, caption }) =>
    status === 'scheduled' && scheduledAt
      ? {
          ...opens('reel', id),
          kind: 'post',
          title: caption?.split('\n', 1).join('') || community.name,
          at: scheduledAt,
        }
      : [],
  );

/** What goes out to the creator's other pages by itself. */
const socialPosts: Source = (community, world) =>
  socialQueueOf(world, community).flatMap(({ id, text, goesOutAt, account }) =>
    goesOutAt
      ? { id, kind: 'social', target: 'queue', title: text, subtitle: `@${account.handle}`, at: goesOutAt }
      : [],
  );

/** Calls are the creator's own affair; all else is seen by whoever plans the posts, too. */
const SOURCES = [
  events,
  liveSessions,
  classes,
  courseCalls,
  tests,
  tasks,
  challenges,
  giveaways,
  cups,
  plannedPosts,
  plannedReels,
  socialPosts,
];

/**
 * Rounds to whole rupees and groups the Indian way: 12345678 paise become ₹1,23,457.
 */
const inRupees = (paise: number) => `₹${Math.round(paise / 100).toLocaleString('en-IN')}`;

/** When a creator's money goes out, and when their plan is paid. */
function moneyDates(world: World, me: Person): Dated[] {
  const { plan, status: standing, planRenewsAt, pricePaise, autoRenews } = planOf(me);
  // Money that failed to go out or came back is no date to expect.
  const payouts = payoutsOf(world, me)
    .filter(({ status }) => status !== 'failed' && status !== 'reversed')
    .map(({ id, amountPaise, scheduledFor: at }) => ({
      ...opens('payout', id),
      title: inRupees(amountPaise),
      at,
      allDay: true,
    }));
  // A trial ends by itself, and nothing is paid.
  if (plan !== 'pro' || !planRenewsAt || (standing === 'trial' && !autoRenews)) return payouts;
  const renewal = {
    ...opens('plan', me.id),
    kind: 'money',
    subtitle: 'zelmora Pro',
    at: planRenewsAt,
  };
  return [...payouts, { ...renewal, title: inRupees(pricePaise), allDay: true }];
}

/**
 * Spread before the source's own values, so that those win and the optional fields are still
 * present in the answer.
 */
const BLANK = { endsAt: null, allDay: false, subtitle: null, target: null, targetId: null, groupId: null };

on('GET /v1/me/calendar', ({ world, me, query }) => {
  // A time that cannot be parsed goes to refuseFields under the name of its field; without this,
  // NaN would make the comparisons below false and drop entries silently.
  const timeOf = (field: 'from' | 'to') => {
    const time = Date.parse(query[field] ?? '');
    return Number.isNaN(time) ? refuseFields({ path: [field], code: 'invalid_format' }) : time;
  };
  const [from, to] = [timeOf('from'), timeOf('to')];
  const isMine = ({ creatorId }: StoredCommunity) => creatorId === me.id;
  // Money belongs to the person, not to a community: it is worked out once, only for somebody who
  // created one, and joined on after the loop so that it does not repeat for each.
  const mine = world.communities.some(isMine) ? moneyDates(world, me) : [];
  // The filter keeps what overlaps the span, not just what starts in it. From 10:00 to 12:00, an
  // entry of 09:00 to 10:00 stays, as its end may equal the start of the span, while one that
  // starts at 12:00 is left out. Without an end, the start counts as both.
  const items = world.communities
    .filter((community) => may(community, me.id, 'posts.manage'))
    .flatMap((community) =>
      [...SOURCES, ...(isMine(community) ? [calls] : [])]
        .flatMap((source) => source(community, world, to))
        .map((dated): CalendarEntry => ({
          ...BLANK,
          ...dated,
          communityId: community.id,
          communityName: community.name,
        })),
    )
    .concat(mine.map((dated) => ({ ...BLANK, ...dated, communityId: '', communityName: '' })))
    .filter(({ at, endsAt }) => Date.parse(at) < to && Date.parse(endsAt ?? at) >= from);
  // Compares moments, not text, so differing offsets cannot upset the order; entries that start
  // together stay in the order of their sources.
  return { items: items.toSorted((a, b) => Date.parse(a.at) - Date.parse(b.at)), unavailable: [] };
});
