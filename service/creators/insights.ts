/*
 * Gives a team its numbers for today, and a creator the earnings of the last twelve weeks. Both
 * add up the ledger through the same sum, which takes in the first moment and leaves out the last,
 * so neighbouring periods never share a line. The day's numbers depend on who asks: sales go to
 * the creator alone.
 */
import type { StaffPermission } from '@/contract/staff';
import { cameBetween } from '../communities/comings';
import { openQuestions, threadsOf } from '../direct/dmThreads';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { pendingRequests } from '../groups/joinRequests';
import { heldItems } from '../desk/moderation';
import { ledgerOf } from '../money/ledger';
import { communityBy, isStaff, may, mustCreate } from '../world/access';
import { moment } from '../world/clock';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';

const photosOf = ({ groups }: StoredCommunity) =>
  groups.flatMap(({ messages }) => messages.filter(({ kind }) => kind === 'photo'));

/** The same kinds as on the page of earnings. */
const EARNED = ['sale', 'refund', 'credit_spend', 'tip'];

/** What the creator earned between two moments, without what went back. */
const earnedBetween = (world: World, communityId: string, from: string, until: string) =>
  ledgerOf(world)
    .filter((line) => line.communityId === communityId && EARNED.includes(line.kind))
    .filter(({ occurredAt }) => occurredAt >= from && occurredAt < until)
    .reduce((sum, line) => sum + line.availablePaise + line.heldPaise, 0);

on('GET /v1/communities/{communityId}/insights/today', ({ world, me, path }) => {
  const community = communityBy(world, path.communityId);
  if (!isStaff(community, me.id)) refuse(403, 'staff.not_allowed', 'Only the team can see this');
  const [midnight, tomorrow] = [moment('0d 00:00'), moment('+1d 00:00')];
  const lets = (right: StaffPermission) => may(community, me.id, right);
  // A missing right gives 0 here and in the counts below, not a refusal. Anyone on the team can
  // therefore open the page.
  const held = lets('moderation.review') ? heldItems(world, community, me) : [];
  const photos = new Set(photosOf(community).map(({ id }) => id));
  // Held items need not be messages. Those without one count as held but never as photos.
  return {
    joinsToday: cameBetween(community, midnight, tomorrow).length,
    ...(community.creatorId === me.id && {
      salesToday: { netPaise: earnedBetween(world, community.id, midnight, tomorrow) },
    }),
    heldForReview: held.length,
    photosWaiting: held.filter(({ message }) => message && photos.has(message.id)).length,
    pendingJoinRequests: lets('members.manage') ? pendingRequests(world, community, me).length : 0,
    inbox: {
      priorityOpen: lets('inbox.manage')
        ? threadsOf(community).flatMap((thread) =>
            thread.memberId === me.id ? [] : openQuestions(community, thread),
          ).length
        : 0,
    },
  };
});

const WEEKS = 12;

on('GET /v1/communities/{communityId}/insights/weeks', ({ world, me, path }) => {
  const { id } = mustCreate(world, me, path.communityId);
  // Oldest week first. The last entry has daysAgo 0 and covers today with the six days before it;
  // the one before has 7 and runs from 13 days ago up to the midnight of 6 days ago, where the
  // last begins.
  const weeks = Array.from({ length: WEEKS }, (_, at) => {
    const daysAgo = (WEEKS - 1 - at) * 7;
    const start = moment(`${daysAgo + 6}d 00:00`);
    // The running week ends at the coming midnight. The general form would give “-1d” for it, so
    // it is written out.
    const end = moment(daysAgo ? `${daysAgo - 1}d 00:00` : '+1d 00:00');
    return { start, netPaise: earnedBetween(world, id, start, end) };
  });
  return { weeks };
});
