/*
 * Collects what one community keeps of one person, with a function for each area that takes the
 * community and the person's id and gives back rows. Most go through the area's records and keep
 * those with that personId; others look the person up in a Map or compare an author. Rows are
 * stripped of the owner's id or built from named fields, so that other people's data and the
 * team's unfinished notes stay out. The caller adds the community's name to each row.
 */
import { bookingsOf, callSetupOf } from '../calls/storedCalls';
import { challengesOf } from '../challenges/storedChallenges';
import { answersOf } from '../communities/memberAnswers';
import { threadsOf } from '../direct/dmThreads';
import { questionsOf } from '../events/questions';
import { eventsOf } from '../events/storedEvents';
import { giveawaysOf } from '../giveaways/storedGiveaways';
import { questionOf, requestsOf } from '../groups/joinRequests';
import { batchesOf } from '../batches/storedBatches';
import { consultSessionsOf, reportOrdersOf } from '../consults/storedConsults';
import { formsOf } from '../intake/storedForms';
import { programsOf } from '../programs/storedPrograms';
import { coursesOf } from '../courses/storedCourses';
import { tasksOf } from '../tasks/storedTasks';
import { asItsSender } from '../tasks/submissions';
import { testsOf } from '../tests/storedTests';
import { tournamentsOf } from '../tournaments/storedTournaments';
import { keptSessions } from '../video/storedLive';
import { reelsOf } from '../video/storedReels';
import type { StoredCommunity } from '../world/StoredCommunity';

/**
 * Always an array, empty when there is nothing to tell, because the caller maps over it and
 * spreads each row.
 */
type Of = (community: StoredCommunity, me: string) => object[];

/** A record without whose it is: everything in the copy is the reader's. */
function own<Row extends { personId: string }>({ personId: _personId, ...row }: Row) {
  return row;
}

/**
 * Takes the id first and returns the test, so it can be handed straight to filter for any record
 * with a personId.
 */
const isBy =
  (me: string) =>
  ({ personId }: { personId: string }) =>
    personId === me;

/** What one community keeps of a person, by area. */
export const exportedOfCommunity = {
  messages: ({ groups }, me) =>
    groups.flatMap((group) =>
      group.messages
        .filter(({ authorId }) => authorId === me)
        // Polls, recipes, trips and jobs have most of their words beside the text.
        .map(({ body, poll, payload, attachments, createdAt }) => ({
          group: group.name,
          body,
          poll: poll && { question: poll.question, options: poll.options },
          card: payload,
          attachments,
          createdAt,
        })),
    ),
  // The member of a thread gets both sides, and anybody else only what they sent. With 3 messages
  // from the member and 2 from the creator, the member's copy has 5 and the creator's 2. Deleted
  // ones are in neither.
  directChats: (community, me) =>
    threadsOf(community).flatMap(({ memberId, messages }) =>
      messages
        // What members said is theirs.
        .filter(({ deleted, senderAccountId }) => !deleted && (memberId === me || senderAccountId === me))
        .map(({ senderAccountId, body, attachments, creditsSpent, createdAt }) => ({
          from: senderAccountId === me ? 'you' : 'the creator',
          body,
          attachments,
          creditsSpent,
          createdAt,
        })),
    ),
  // The title is looked up among today's call types and is missing if that type is gone; the
  // booking is listed all the same.
  calls: (community, me) =>
    bookingsOf(community)
      .filter(isBy(me))
      .map(({ typeId, startsAt, endsAt, status, pricePaise, paidAt, createdAt }) => ({
        title: callSetupOf(community).types.find(({ id }) => id === typeId)?.title,
        startsAt,
        endsAt,
        status,
        pricePaise,
        paidAt,
        createdAt,
      })),
  tickets: (community, me) =>
    eventsOf(community).flatMap(({ title, startsAt, tickets }) =>
      tickets.filter(isBy(me)).map((ticket) => ({ event: title, startsAt, ...own(ticket) })),
    ),
  courses: (community, me) =>
    coursesOf(community).flatMap(({ title, students }) => {
      // Students are kept by person id, so one lookup is enough. The progress is a Map, which JSON
      // would write as {}, so it is turned into an object.
      const student = students.get(me);
      return student ? [{ title, ...student, progress: Object.fromEntries(student.progress) }] : [];
    }),
  batches: (community, me) =>
    batchesOf(community).flatMap((batch) =>
      // Also of children who have left: it is kept for the teacher's accounts.
      batch.places.filter(isBy(me)).map((place) => ({
        batch: batch.name,
        ...own(place),
        missed: batch.classes.flatMap(({ startsAt, marks }) => {
          // Marks are kept by place, not by person: a parent with two places gets a row for each,
          // with the missed classes of that place. Only marks that carry a reason are listed.
          const reason = marks.get(place.placeId)?.reason;
          return reason ? [{ startsAt, reason }] : [];
        }),
      })),
    ),
  programs: (community, me) =>
    programsOf(community).flatMap(({ title, runs, ratings, checkins }) => {
      // These are three separate stores, and a person may be in one without the others.
      const [run, rating] = [runs.get(me), ratings.get(me)];
      const sent = checkins.filter(isBy(me)).map(own);
      // Any one of them makes a row. Somebody who only left a rating gets it with no start date
      // and an empty done list.
      return run || rating || sent.length
        ? [
            {
              title,
              startedOn: run?.startedOn,
              rating,
              done: [...(run?.ticks ?? [])],
              checkins: sent,
            },
          ]
        : [];
    }),
  // The submission is first cut to what its sender may see, which keeps back a review still being
  // written, and then loses the owner's id.
  tasks: (community, me) =>
    tasksOf(community).flatMap(({ title, submissions }) =>
      submissions.filter(isBy(me)).map((sent) => ({ task: title, ...own(asItsSender(sent)) })),
    ),
  tests: (community, me) =>
    testsOf(community).flatMap(({ title, attempts }) =>
      attempts.filter(isBy(me)).map(({ startedAt, submittedAt, score, answers }) => ({
        test: title,
        startedAt,
        submittedAt,
        score,
        answers,
      })),
    ),
  challenges: (community, me) =>
    challengesOf(community).flatMap(({ title, checkins }) =>
      checkins.filter(isBy(me)).map(({ day, note, amount, photoAssetId, createdAt }) => ({
        challenge: title,
        day,
        note,
        amount,
        photoAssetId,
        createdAt,
      })),
    ),
  // The questions come from the answer's own record, not from the form, so they stand beside the
  // values they were stored with.
  answers: (community, me) =>
    formsOf(community).flatMap(({ answers }) =>
      answers
        .filter(isBy(me))
        .map(({ fields, values, updatedAt }) => ({ questions: fields, values, updatedAt })),
    ),
  communityQuestions: (community, me) => answersOf(community).get(me) ?? [],
  giveaways: (community, me) =>
    giveawaysOf(community).flatMap(({ title, entries }) => {
      // One entry per person at most, kept under their id; without one the giveaway gives no row.
      const entry = entries.get(me);
      return entry ? [{ giveaway: title, ...entry }] : [];
    }),
  paidChats: (community, me) =>
    consultSessionsOf(community).flatMap((session) => {
      const { status, startedAt, endedAt, billedCredits, rating } = session;
      // Tells the person the session belongs to from the one who may only have written in it.
      const isMine = session.personId === me;
      // The owner of the session reads both sides, others only their own words.
      const messages = session.messages
        .filter(({ byId }) => isMine || byId === me)
        .map(({ byId, body, photoIds, createdAt }) => ({
          from: byId === me ? 'you' : 'the creator',
          body,
          photoIds,
          createdAt,
        }));
      // For the other side the price and rating are left out, and a session in which they wrote
      // nothing gives no row.
      if (!isMine) return messages.length ? [{ startedAt, endedAt, messages }] : [];
      return [{ status, startedAt, endedAt, billedCredits, rating, messages }];
    }),
  // The draft is taken off before the order is copied, so a report still being written doesn't
  // reach the person who ordered it.
  reports: (community, me) =>
    reportOrdersOf(community)
      .filter(isBy(me))
      .map(({ draft: _draft, ...order }) => own(order)),
  // Reels are not matched by author: they count as the creator's, so any other person gets an
  // empty list here.
  reels: (community, me) =>
    community.creatorId === me
      ? reelsOf(community).map(({ caption, status, assetId, createdAt, publishedAt }) => ({
          caption,
          status,
          assetId,
          createdAt,
          publishedAt,
        }))
      : [],
  liveComments: (community, me) =>
    keptSessions(community).flatMap(({ title, comments }) =>
      comments
        .filter(({ authorId }) => authorId === me)
        .map(({ body, tip, createdAt }) => ({ session: title, body, tip, createdAt })),
    ),
  // Unlike the reels themselves, comments are matched by author, so members and the creator each
  // find their own.
  reelComments: (community, me) =>
    reelsOf(community).flatMap(({ caption, comments }) =>
      comments
        .filter(({ authorId }) => authorId === me)
        .map(({ body, tip, createdAt }) => ({ reel: caption, body, tip, createdAt })),
    ),
  groupRequests: ({ groups }, me) =>
    groups.flatMap((group) =>
      requestsOf(group)
        .filter(isBy(me))
        .map((request) => ({
          group: group.name,
          question: questionOf(group, request),
          answer: request.answer,
          createdAt: request.createdAt,
        })),
    ),
  eventQuestions: (community, me) =>
    eventsOf(community).flatMap((event) =>
      questionsOf(event)
        .filter(isBy(me))
        .map(({ text, createdAt }) => ({ event: event.title, text, createdAt })),
    ),
  squads: (community, me) => {
    // Players carry the id of a membership, not of a person, so the person's memberships here are
    // collected first and the squads searched for those.
    const mine = new Set(community.members.filter(isBy(me)).map(({ id }) => id));
    return tournamentsOf(community).flatMap(({ title, squads }) =>
      squads.flatMap(({ name, players }) =>
        players
          .filter(({ membershipId }) => mine.has(membershipId))
          .map(({ alias, ign }) => ({ cup: title, squad: name, alias, ign })),
      ),
    );
  },
} satisfies Record<string, Of>;
