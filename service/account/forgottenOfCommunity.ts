import { challengesOf } from '../challenges/storedChallenges';
import { forgetMessage } from '../chat/sendMessage';
import { forgetTakenDown } from '../chat/takenDown';
import { answersOf } from '../communities/memberAnswers';
import { decisionsOf } from '../desk/decisions';
import { patchDm, publishInboxRow, threadsOf } from '../direct/dmThreads';
import { questionsOf } from '../events/questions';
import { eventsOf } from '../events/storedEvents';
import { giveawaysOf } from '../giveaways/storedGiveaways';
import { requestsOf } from '../groups/joinRequests';
import { batchesOf, forgetChild } from '../batches/storedBatches';
import { consultSessionsOf, reportOrdersOf } from '../consults/storedConsults';
import { formsOf } from '../intake/storedForms';
import { programsOf } from '../programs/storedPrograms';
import { coursesOf } from '../courses/storedCourses';
import { tasksOf } from '../tasks/storedTasks';
import { forgetWork } from '../tasks/submissions';
import { refundOrders } from '../money/refundOrder';
import { ordersOf } from '../money/storedOrders';
import { tournamentsOf } from '../tournaments/storedTournaments';
import { keptSessions } from '../video/storedLive';
import { reelsOf } from '../video/storedReels';
import { personBy } from '../world/access';
import { NO_LONGER_HERE } from '../world/names';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import type { exportedOfCommunity } from './exportedOfCommunity';

type Forget = (community: StoredCommunity, gone: string, world: World) => void;

const isBy =
  (gone: string) =>
  ({ personId }: { personId: string | null }) =>
    personId === gone;

const without = <Row extends { personId: string }>(rows: Row[], gone: string) =>
  rows.filter(({ personId }) => personId !== gone);

const stays = () => undefined;

/** Reviews stand on public pages. */
const starsOf = <Rating extends { note?: string | null; showName: boolean }>(rating: Rating | null) =>
  rating && { ...rating, note: null, showName: false };

/** How each area of somebody's copy goes with their account, in a community of others; or why it stays. */
export const forgottenOfCommunity = {
  messages: (community, gone, world) => {
    for (const group of community.groups)
      for (const message of group.messages)
        if (message.authorId === gone) forgetMessage({ world, community, group }, message);
    forgetTakenDown(community, gone);
    for (const decision of decisionsOf(community).filter(isBy(gone)))
      Object.assign(decision, { post: undefined, evidence: null });
  },
  // What they answered others for the team stays: it was asked, and paid, of the creator.
  directChats: (community, gone, world) => {
    for (const thread of threadsOf(community).filter(({ memberId }) => memberId === gone)) {
      const said = thread.messages.filter(({ senderAccountId }) => senderAccountId === gone);
      for (const message of said)
        patchDm(world, thread, message, { deleted: true, body: null, attachments: [] });
      if (said.length) publishInboxRow(world, community, thread);
    }
  },
  // The creator has to account for what was booked and paid.
  calls: stays,
  // The rest of a ticket is a sale, too.
  tickets: (community, gone) => {
    for (const ticket of eventsOf(community).flatMap(({ tickets }) => tickets.filter(isBy(gone)))) {
      ticket.kitAddress = null;
      ticket.rating = starsOf(ticket.rating);
      if (ticket.waitsFor) ticket.waitsFor.kitAddress = null;
    }
  },
  courses: (community, gone) => {
    for (const { students } of coursesOf(community)) students.delete(gone);
  },
  // The place, its fees and its marks stay: the teacher accounts for them.
  batches: (community, gone) => {
    for (const batch of batchesOf(community))
      for (const place of batch.places.filter(isBy(gone))) {
        forgetChild(batch, place);
        place.participantName = null;
      }
  },
  programs: (community, gone) => {
    for (const program of programsOf(community)) {
      program.runs.delete(gone);
      program.ratings.delete(gone);
      program.checkins = without(program.checkins, gone);
    }
  },
  tasks: (community, gone) => forgetWork(tasksOf(community), isBy(gone)),
  // When a key is corrected, everybody's marks are counted again from the answers.
  tests: stays,
  challenges: (community, gone) => {
    for (const challenge of challengesOf(community)) challenge.checkins = without(challenge.checkins, gone);
  },
  answers: (community, gone) => {
    for (const form of formsOf(community)) form.answers = without(form.answers, gone);
  },
  communityQuestions: (community, gone) => void answersOf(community).delete(gone),
  // How many took part stays.
  giveaways: (community, gone) => {
    for (const { entries } of giveawaysOf(community)) delete entries.get(gone)?.answer;
  },
  paidChats: (community, gone) => {
    for (const session of consultSessionsOf(community).filter(isBy(gone))) {
      session.messages = session.messages.filter(({ byId }) => byId !== gone);
      session.rating = starsOf(session.rating);
    }
  },
  // The creator has to account for reports that were paid. Without answers none is ever written: its money would be
  // held for good.
  reports: (community, gone, world) => {
    const unasked = reportOrdersOf(community).filter(
      (order) => isBy(gone)(order) && order.paidAt && order.status === 'awaiting_details',
    );
    const ids = new Set<string | null>(unasked.map(({ id }) => id));
    refundOrders(
      world,
      ordersOf(world).filter(
        ({ paidAt, status, items }) =>
          paidAt && status !== 'refunded' && items.some(({ sold, ref }) => sold === 'report' && ids.has(ref)),
      ),
      { reason: 'The buyer’s account is gone', by: personBy(world, community.creatorId), byItself: true },
    );
  },
  // They are only in communities of one's own.
  reels: stays,
  liveComments: (community, gone) => forgetComments(keptSessions(community), gone),
  reelComments: (community, gone) => forgetComments(reelsOf(community), gone),
  groupRequests: ({ groups }, gone) => {
    for (const request of groups.flatMap((group) => requestsOf(group).filter(isBy(gone))))
      request.answer = null;
  },
  eventQuestions: (community, gone) => {
    for (const all of eventsOf(community).map(questionsOf)) all.splice(0, all.length, ...without(all, gone));
  },
  // The ranks of a cup stay.
  squads: (community, gone) => {
    const own = new Set(community.members.filter(isBy(gone)).map(({ id }) => id));
    for (const { captain, players } of tournamentsOf(community).flatMap(({ squads }) => squads))
      for (const player of [captain, ...players])
        if (own.has(player.membershipId))
          Object.assign(player, { alias: NO_LONGER_HERE, ign: NO_LONGER_HERE });
  },
} satisfies Record<keyof typeof exportedOfCommunity, Forget>;

function forgetComments(films: { comments: { authorId: string }[] }[], gone: string) {
  for (const film of films) film.comments = film.comments.filter(({ authorId }) => authorId !== gone);
}
