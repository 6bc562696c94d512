/*
 * Runs a live session from its creation through start and end, and takes the comments and tips
 * sent while it is on. A session goes from scheduled to live to ended, but one held for an event
 * or a class falls back to scheduled when it stops before its time. Starting puts it among those
 * whose audience has yet to be told; a pass each second tries these again and ends sessions that
 * count as forgotten. Comments and tips need a session that is on, and share one function that
 * stores the words and sends them to the watchers.
 */
import { dayGap } from '@/contract/agreed/indiaDates';
import type { NewLive } from '@/contract/live';
import { mustMaySay } from '../chat/mustKeepRules';
import { checkText, checkToCome, checkWhole } from '../frame/checkField';
import { noteKey } from '../frame/clientKeys';
import { everySecond } from '../frame/everySecond';
import { nextId } from '../frame/ids';
import { hasCome, later } from '../frame/indiaDays';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { addLesson } from '../courses/outlineWrites';
import { coursesOf } from '../courses/storedCourses';
import { productsOf } from '../market/storedProducts';
import { earnCredits } from '../money/earnCredits';
import { mustMayBuyIn } from '../money/stillPayable';
import { DOOR_MS } from '../people/beforeStart';
import { hidingFrom } from '../people/hiddenMembers';
import { notify } from '../people/notifications';
import { isReminded } from '../people/reminders';
import { spendCredits } from '../people/wallet';
import { communityBy, groupBy, isStaff, mustBeStaff, personBy } from '../world/access';
import { film } from '../world/demoFiles';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import { mustNotBeSuspended } from '../world/suspension';
import type { World } from '../world/World';
import { audienceOf, callOff, setState } from './callOff';
import { mySession, openedLive } from './live';
import { commentViews, type StoredComment } from './storedComments';
import { isForgotten, keptSessions, liveSessionsOf, mayHold, type StoredLive } from './storedLive';

const courseWith = (community: StoredCommunity, moduleId: string) =>
  coursesOf(community).find(({ modules }) => modules.some(({ id }) => id === moduleId));

/** These have yet to hear that it is on. */
const untold = new WeakSet<StoredLive>();

/** On the platform the first picture starts it, not “Go live”: only after that does its host learn where to send one. */
function start(world: World, community: StoredCommunity, session: StoredLive) {
  // The picture is a fixed demo film. end() later hands this same assetId to the saved lesson.
  session.assetId = film('morning-run').assetId;
  setState(world, session, { status: 'live', startedAt: new Date().toISOString() });
  // Must be in the set before tellOfStart is called, which tells nobody about a session it does
  // not find there.
  untold.add(session);
  tellOfStart(world, community, session);
}

/**
 * What is held for an event or a class is often tried out hours before: its people are called once the doors are open. After
 * a part that has ended today, it goes on.
 */
const isTrial = (community: StoredCommunity, { ref, scheduledAt }: StoredLive) =>
  ref !== null &&
  scheduledAt !== null &&
  !hasCome(later(scheduledAt, -DOOR_MS)) &&
  !keptSessions(community).some((each) => each.ref === ref && each.endedAt && dayGap(each.endedAt) === 0);

function tellOfStart(world: World, community: StoredCommunity, session: StoredLive) {
  // The order matters: delete comes last, so a trial leaves the session in the set and the pass
  // each second can call its people later. delete gives true just once per entry, which keeps that
  // pass from telling them again each second.
  if (session.status !== 'live' || isTrial(community, session) || !untold.delete(session)) return;
  const name = personBy(world, session.hostId).displayName;
  // Whoever asked for a reminder may have come at the planned time, and found nothing yet.
  for (const personId of audienceOf(community, session))
    if (session.notifyMembers || isReminded(personBy(world, personId), 'live', session.id))
      notify(world, personId, {
        type: 'session.started',
        title: {
          en: `${community.name} · ${name} is live`,
          hi: `${community.name} · ${name} लाइव हैं`,
        },
        body: { en: session.title, hi: session.title },
        communityId: community.id,
        link: `/community/${community.id}/live/${session.id}`,
        // A function, since endedAt is still null at this moment and is to be read later.
        until: () => session.endedAt,
      });
}

on('POST /v1/communities/{communityId}/live', ({ world, me, path, body, origin }) => {
  const community = mustBeStaff(world, me, path.communityId);
  const { groupId, pinnedProductId, saveToModuleId, scheduledAt }: NewLive = body;
  if (groupId) groupBy(community, groupId);
  if (pinnedProductId && !productsOf(community).some(({ id }) => id === pinnedProductId))
    refuse(404, 'product.not_found', 'This is no longer there');
  if (saveToModuleId && !courseWith(community, saveToModuleId))
    refuse(404, 'course.not_found', 'This is no longer there');
  checkToCome(body, 'scheduledAt');
  // The group, product, module and time are checked above and the title within this literal, all
  // before the push, so a refused request stores no session.
  const session: StoredLive = {
    id: nextId(),
    communityId: community.id,
    title: checkText(body, 'title', { max: 120 }),
    status: 'scheduled',
    scheduledAt: scheduledAt ?? null,
    startedAt: null,
    endedAt: null,
    createdAt: new Date().toISOString(),
    hostId: me.id,
    ref: null,
    groupId,
    pinnedProductId,
    tipsEnabled: body.tipsEnabled,
    assetId: null,
    notifyMembers: body.notifyMembers,
    saveToModuleId,
    comments: [],
  };
  keptSessions(community).push(session);
  // Without a planned time it goes on air at once, within this same request.
  if (!scheduledAt) start(world, community, session);
  return openedLive(world, session, me, origin);
});

function toRun(world: World, me: Person, path: { communityId: string; sessionId: string }) {
  const community = mustBeStaff(world, me, path.communityId);
  const session =
    liveSessionsOf(community).find(({ id }) => id === path.sessionId) ??
    refuse(404, 'live.not_found', 'This is no longer there');
  // Being on the team is not enough; mayHold has the last word on this session.
  if (!mayHold(community, session, me.id)) refuse(403, 'staff.not_allowed', 'Your role does not allow this');
  return { community, session };
}

on('POST /v1/communities/{communityId}/live/{sessionId}/start', ({ world, me, path, origin }) => {
  const { community, session } = toRun(world, me, path);
  if (session.status === 'ended') refuse(409, 'live.ended', 'This session is over');
  // Classes and events that are held live have their people: all else is new.
  if (!session.ref) mustNotBeSuspended(world, community.id);
  // Pressing start on a session that is already live changes nothing, not even the host, and just
  // answers with it. Otherwise whoever starts it becomes its host, whoever planned it.
  if (session.status === 'scheduled') {
    session.hostId = me.id;
    start(world, community, session);
  }
  return openedLive(world, session, me, origin);
});

function end(world: World, community: StoredCommunity, session: StoredLive) {
  // Guests who are early wait on this very page, and its host's streaming app has this session's key.
  if (session.ref && session.scheduledAt && !hasCome(session.scheduledAt)) {
    // Planned for 18:00 and stopped at 15:00, it goes back to waiting: endedAt stays empty, no
    // lesson is saved, and it can be started again.
    setState(world, session, { status: 'scheduled' });
    return;
  }
  setState(world, session, { status: 'ended', endedAt: new Date().toISOString() });
  const { saveToModuleId: to, title, assetId } = session;
  const course = to && courseWith(community, to);
  // Nothing is saved if no module was chosen, or if the chosen one has been removed since the
  // session was made. The session has ended all the same.
  if (!course) return;
  const lesson = {
    id: nextId(),
    kind: 'video' as const,
    title,
    isPreview: false,
    draft: false,
    drip: null,
    assetId,
    durationSeconds: film('morning-run').durationSeconds ?? null,
    practice: null,
  };
  addLesson(course, { to, lesson });
}

on('POST /v1/communities/{communityId}/live/{sessionId}/end', ({ world, me, path, origin }) => {
  const { community, session } = toRun(world, me, path);
  // That of an event or a class goes with it.
  if (session.status === 'scheduled' && session.ref)
    refuse(409, 'live.not_started', 'This session has not started');
  // This check has to come before the next one. end() may put a trial back to scheduled, and in
  // the other order that session would be called off in the same request. A session that has
  // already ended passes both lines untouched.
  if (session.status === 'scheduled') callOff(world, community, session);
  if (session.status === 'live') end(world, community, session);
  return openedLive(world, session, me, origin);
});

everySecond((world) => {
  for (const community of world.communities)
    for (const session of keptSessions(community)) {
      // Catches trials that have been live since before the doors opened; for sessions that are
      // not live it returns at once.
      tellOfStart(world, community, session);
      // Takes the same path as the host's own button, so the recording is saved as a lesson here,
      // too.
      if (isForgotten(community, session)) end(world, community, session);
    }
});

on('POST /v1/communities/{communityId}/live/{sessionId}/comments/{commentId}/hide', ({ world, me, path }) => {
  // Not mustBeStaff at this point, since people who are not on the team may take away their own
  // words.
  const { community, session } = mySession(world, me, path.sessionId);
  const comment = session.comments.find(({ id }) => id === path.commentId);
  // Pressed again after a lost answer, it is gone already.
  if (!comment) return { ok: true };
  if (comment.authorId !== me.id) mustBeStaff(world, me, community.id);
  session.comments = session.comments.filter((each) => each !== comment);
  // Tells those who are watching, whose pages have the comment already.
  world.publish(`live:${session.id}`, { type: 'live.comment.hidden', commentId: path.commentId });
  return { ok: true };
});

/**
 * Gives what mySession finds, but refuses with 409 unless the session is live, so comments and
 * tips cannot be added before it starts or after it ends.
 */
function running(world: World, me: Person, sessionId: string) {
  const found = mySession(world, me, sessionId);
  return found.session.status === 'live'
    ? found
    : refuse(409, 'live.not_running', 'This session is not on now');
}

/** Adds what somebody says and tells all who watch. */
function say(
  world: World,
  { communityId, id, comments }: StoredLive,
  me: Person,
  said: Partial<StoredComment>,
  body: object,
) {
  // What is passed in is spread last: it replaces the empty body and adds the tip, if there is
  // one.
  const comment = { id: nextId(), authorId: me.id, body: '', createdAt: new Date().toISOString(), ...said };
  comments.push(comment);
  noteKey(me, comment.id, body);
  const community = communityBy(world, communityId);
  // Built anew for each reader, because the name shown depends on who reads: the team sees the
  // display name of a member whom others see by an alias.
  const viewFor = (reader: Person) => commentViews(world, community, [comment], reader)[0]!;
  // The sender's own marks are taken out, since this goes to other people. The sender gets them in
  // the answer to the request instead.
  const event = (reader: Person) =>
    ({ type: 'live.comment', comment: { ...viewFor(reader), clientKey: undefined, mine: false } }) as const;
  // Null means that this watcher has no version of their own.
  const toTeam = (who: string) => (isStaff(community, who) ? event(personBy(world, who)) : null);
  world.publish(`live:${id}`, event(me), hidingFrom(community, me.id), toTeam);
  return viewFor(me);
}

on('POST /v1/live/{sessionId}/comments', ({ world, me, path, body }) => {
  const { community, session } = running(world, me, path.sessionId);
  const text = checkText(body, 'body', { max: 500 });
  mustMaySay(community, me, text, session.groupId);
  return say(world, session, me, { body: text }, body);
});

on('POST /v1/live/{sessionId}/tips', ({ world, me, path, body }) => {
  const { community, session } = running(world, me, path.sessionId);
  const credits = checkWhole(body, 'credits', { min: 1, max: 10_000 });
  // A tip may come without words. Its body is then empty, and the rules on what may be said are
  // not applied.
  const message = body.message === undefined ? '' : checkText(body, 'message', { max: 200 });
  if (message) mustMaySay(community, me, message, session.groupId);
  if (!session.tipsEnabled) refuse(409, 'live.no_tips', 'This session takes no tips');
  if (community.creatorId === me.id) refuse(409, 'live.own_tip', 'You cannot tip yourself');
  mustMayBuyIn(world, community, me);
  const payee = personBy(world, community.creatorId).displayName;
  // The checks above come before any credits move. If spending throws, nothing is earned and
  // nothing is said; the comment that shows the tip comes last, after both sides are booked.
  spendCredits(me, credits, { topic: 'tip', description: session.title, payee });
  earnCredits(world, { communityId: community.id, payerId: me.id, credits, kind: 'tip' });
  return say(world, session, me, { body: message, tip: credits }, body);
});
