import { indiaDate } from '@/contract/agreed/indiaDates';
import type { LiveSession } from '@/contract/live';
import { demoId, nextId } from '../frame/ids';
import { keptFor } from '../frame/keptFor';
import { DAY_MS, hasCome, later } from '../frame/indiaDays';
import { covers, groupBy, isStaff, mayRead } from '../world/access';
import { moment } from '../world/clock';
import { film } from '../world/demoFiles';
import type { StoredCommunity } from '../world/StoredCommunity';
import { demoComment, type StoredComment } from './storedComments';

const HOUR_MS = 3_600_000;
const LATE_MS = 2 * HOUR_MS;
const DARK_MS = 6 * HOUR_MS;

export interface StoredLive extends Omit<
  LiveSession,
  'partOf' | 'hostName' | 'viewer' | 'playbackUrl' | 'ingest'
> {
  hostId: string;
  /** The event or class that is held here; it has its own place in calendars and lists. */
  ref: string | null;
  /** Who may watch what has tickets or places. */
  opensTo?: (personId: string) => boolean;
  /** Who of the team runs the event or class. */
  runBy?: (personId: string) => boolean;
  /** What viewers are shown. */
  assetId: string | null;
  notifyMembers: boolean;
  saveToModuleId: string | null;
  comments: StoredComment[];
}

interface ToldLive {
  title: string;
  planned?: string;
  started?: string;
  ended?: string;
  comments?: () => StoredComment[];
}

const told: Record<string, Record<string, ToldLive>> = {
  riverside: {
    stretch: { title: 'Evening stretch, together', planned: '+1d 19:00' },
    'race-week': { title: 'Race week: ask me anything', planned: '+6d 20:30' },
    shoes: {
      title: 'How to choose running shoes',
      planned: '5d 19:00',
      started: '5d 19:02',
      ended: '5d 19:50',
    },
    'first-run': { title: 'Your first run, step by step', started: '45d 07:00', ended: '45d 07:35' },
  },
  ledger: {
    week: {
      title: 'The week in five charts',
      planned: '25m',
      started: '22m',
      comments: () => [
        demoComment('harpreet', '15m', 'Could you show the second chart once more?'),
        demoComment('vikram', '13m', 'Here it is again. Watch the green line.'),
        demoComment('arjun', '9m', 'Clear at last. Thank you!'),
      ],
    },
    tax: { title: 'Tax-saving funds, plainly', planned: '+3d 20:00' },
  },
  tadka: { dal: { title: 'Cook along: dal tadka', planned: '+2d 18:30' } },
};

const momentOf = (at: string | undefined) => (at ? moment(at) : null);

export const keptSessions = keptFor((community: StoredCommunity) =>
  Object.entries(told[community.handle] ?? {}).map(
    ([key, { title, planned, started, ended, comments }]): StoredLive => ({
      id: demoId(`live ${community.handle} ${key}`),
      communityId: community.id,
      title,
      status: ended ? 'ended' : started ? 'live' : 'scheduled',
      scheduledAt: momentOf(planned),
      startedAt: momentOf(started),
      endedAt: momentOf(ended),
      createdAt: moment('50d'),
      hostId: community.creatorId,
      ref: null,
      groupId: null,
      pinnedProductId: null,
      tipsEnabled: true,
      assetId: started ? film('morning-run').assetId : null,
      notifyMembers: true,
      saveToModuleId: null,
      comments: comments?.() ?? [],
    }),
  ),
);

interface HeldLive {
  /** "event …" or "class …", with its id. */
  ref: string;
  title: string;
  startsAt: string;
  endsAt: string;
  groupId: string | null;
  opensTo: (personId: string) => boolean;
  runBy: (personId: string) => boolean;
  /** Not where a child watches on a parent's phone. */
  tipsEnabled: boolean;
}

/** Each area adds what it holds live: published events, planned classes. */
export const heldLive: ((community: StoredCommunity) => HeldLive[])[] = [];

/** Hears who comes to a session while it is live. */
export const whenWatched: ((community: StoredCommunity, session: StoredLive, personId: string) => void)[] =
  [];

const DAY_AT_MOST_MS = 12 * 3_600_000;

/** What lasts for days goes on at the same hour of the next one; a last day that is over by then, in its morning. */
export function startAfter({ startsAt, endsAt }: Pick<HeldLive, 'startsAt' | 'endsAt'>, endedAt: string) {
  if (Date.parse(endsAt) - Date.parse(startsAt) <= DAY_AT_MOST_MS) return startsAt;
  let next = startsAt;
  while (next <= endedAt) next = later(next, DAY_MS);
  const lastMorning = new Date(`${indiaDate(Date.parse(endsAt))}T09:00:00+05:30`).toISOString();
  return [next, lastMorning].find((at) => endedAt < at && at < endsAt) ?? startsAt;
}

/** One planned session for each of them, which moves with it. One that has ended is held anew once its start is put off. */
function liveFor(community: StoredCommunity, held: HeldLive) {
  const { ref, title, groupId, opensTo, runBy, tipsEnabled } = held;
  const sessions = keptSessions(community);
  const own = sessions.filter((session) => session.ref === ref);
  const known = own.at(-1);
  const scheduledAt = startAfter(held, own.findLast(({ endedAt }) => endedAt)?.endedAt ?? '');
  if (known && known.status !== 'ended')
    Object.assign(known, { title, scheduledAt, groupId, opensTo, runBy, tipsEnabled });
  if (known && !(known.endedAt && known.scheduledAt! < scheduledAt)) return;
  sessions.push({
    id: known ? nextId() : demoId(`live of ${ref}`),
    communityId: community.id,
    title,
    status: 'scheduled',
    scheduledAt,
    startedAt: null,
    endedAt: null,
    createdAt: new Date().toISOString(),
    hostId: community.creatorId,
    ref,
    opensTo,
    runBy,
    groupId,
    pinnedProductId: null,
    tipsEnabled,
    assetId: null,
    notifyMembers: true,
    saveToModuleId: null,
    comments: [],
  });
}

const allHeld = (community: StoredCommunity) => heldLive.flatMap((of) => of(community));

/** The events and classes that are not over yet. */
const heldNow = (community: StoredCommunity) => allHeld(community).filter(({ endsAt }) => !hasCome(endsAt));

/**
 * No picture has come for six hours: its host has lost the connection, or forgot to end it, and nobody is to pay into an
 * empty room. Here none comes at all, so they count from the start.
 */
export const isForgotten = (community: StoredCommunity, { status, startedAt, ref }: StoredLive) =>
  status === 'live' &&
  !!startedAt &&
  hasCome(later(startedAt, DARK_MS)) &&
  !(ref && heldNow(community).some((held) => held.ref === ref && hasCome(held.startsAt)));

/** As pages of communities have it: a host may be two hours late; after six, they forgot to end the session. */
export function isLiveOver({ status, scheduledAt, startedAt }: StoredLive) {
  if (status === 'scheduled') return !!scheduledAt && hasCome(later(scheduledAt, LATE_MS));
  return status === 'ended' || (!!startedAt && hasCome(later(startedAt, DARK_MS)));
}

/** All sessions, as events and classes stand now: what is called off or over without a start is gone. */
export function liveSessionsOf(community: StoredCommunity): StoredLive[] {
  const all = allHeld(community);
  const held = all.filter(({ endsAt }) => !hasCome(endsAt));
  for (const each of held) liveFor(community, each);
  const sessions = keptSessions(community);
  const isOff = ({ ref, status }: StoredLive) =>
    ref !== null && status === 'scheduled' && !held.some((each) => each.ref === ref);
  for (const session of sessions.filter(isOff))
    // Some are held before their hour, by word of mouth. What is held by a link now was only tried out here.
    if (session.startedAt && all.some(({ ref }) => ref === session.ref))
      Object.assign(session, { status: 'ended', endedAt: new Date().toISOString() });
    else sessions.splice(sessions.indexOf(session), 1);
  // Whoever is off the team can't hold what they have planned or begun, and members wait for it.
  for (const session of sessions)
    if (session.status !== 'ended' && !mayHold(community, session, session.hostId))
      session.hostId = community.creatorId;
  return sessions;
}

/** The session in which an event or a class is held. */
export const sessionFor = (community: StoredCommunity, heldRef: string) =>
  liveSessionsOf(community).findLast(({ ref }) => ref === heldRef);

/** Starts and ends it, and learns where the picture goes. */
export const mayHold = (
  community: StoredCommunity,
  { runBy, hostId, groupId }: StoredLive,
  personId: string,
) =>
  isStaff(community, personId) &&
  (runBy?.(personId) ?? (hostId === personId || !groupId || covers(community, personId, groupId)));

/** A group's session is for those who may read that group; an event's or a class's for those who are in. */
export const mayWatch = (community: StoredCommunity, { groupId, opensTo }: StoredLive, personId: string) =>
  opensTo
    ? isStaff(community, personId) || opensTo(personId)
    : groupId === null || mayRead(community, groupBy(community, groupId), personId);
