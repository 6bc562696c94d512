import { CHECKIN_KEPT_MS } from '@/contract/agreed/waits';
import { mustMaySay } from '../chat/mustKeepRules';
import { refuse, refuseFields } from '../frame/Refusal';
import { checkText } from '../frame/checkField';
import { nextId } from '../frame/ids';
import { on } from '../frame/on';
import { asWritten } from '../frame/words';
import { mayKnowOf } from '../groups/groups';
import { notify } from '../people/notifications';
import { assetBy, opensFiles } from '../uploads/storedAssets';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { groupBy, groupMember, may, mayRead, mySide } from '../world/access';
import type { StoredChallenge } from './StoredChallenge';
import { challengeView } from './challengeView';
import { challengesOf } from './storedChallenges';
import { isOfToday, mustHaveDaysLeft, runOf } from './storedChallenges';

/*
 * Challenges:
 *
 * 1. Whoever has left, or was taken out of the group, doesn't count, and finds their days again when they come back.
 * 2. The board counts days in a row, which end with a missed day. In the end it counts all days.
 * 3. A board that hides names hides them in the list of today, too, from all but the team.
 * 4. What its form sends again is one and the same, as it was sent last.
 * 5. A wrong photo or number is deleted by whoever sent it, or by the team; that day counts once something is sent anew.
 * 6. While its community is suspended, nobody can check in, and nobody misses a day.
 * 7. Whoever checks in before midnight has that day, also when it arrives only the next day: trains have no network.
 * 8. The day's post rings nobody. Whoever signed up before the start hears once that it has begun.
 * 9. What is sent is the group's to see until the day ends, and stays its writer's to read.
 * 10. One that was ended by mistake goes on until its last day would have been. Days on which nobody could check in count
 *     for all who are in.
 */

/** A draft is its creator's alone. */
const mayMeet = ({ creatorId }: StoredCommunity, { status }: StoredChallenge, me: Person) =>
  status !== 'draft' || creatorId === me.id;

on('GET /v1/communities/{communityId}/challenges', ({ world, me, path }) => {
  const community = mySide(world, me, path.communityId);
  const known = challengesOf(community).filter(
    (challenge) =>
      mayMeet(community, challenge, me) &&
      (mayKnowOf(world, community, groupBy(community, challenge.groupId), me) ||
        challenge.checkins.some(({ personId }) => personId === me.id)),
  );
  return { challenges: known.map((challenge) => challengeView(world, community, challenge, me)) };
});

export const ONE = '/v1/communities/{communityId}/challenges/{challengeId}';

export function challengeBy(world: World, me: Person, path: { communityId: string; challengeId: string }) {
  const community = mySide(world, me, path.communityId);
  const challenge = challengesOf(community).find(({ id }) => id === path.challengeId);
  if (!challenge || !mayMeet(community, challenge, me))
    return refuse(404, 'challenge.not_found', 'This challenge is no longer there');
  return { community, challenge };
}

on(`GET ${ONE}`, ({ world, me, path }) => {
  const { community, challenge } = challengeBy(world, me, path);
  return challengeView(world, community, challenge, me);
});

function taking(world: World, me: Person, path: { communityId: string; challengeId: string }) {
  const found = challengeBy(world, me, path);
  const { community, challenge } = found;
  const group = groupBy(community, challenge.groupId);
  if (!groupMember(group, me.id)) refuse(403, 'group.members_only', 'Join the group first');
  if (challenge.status !== 'published') refuse(409, 'challenge.over', 'This challenge is over');
  return found;
}

on(`PUT ${ONE}/signup`, ({ world, me, path }) => {
  const { community, challenge } = taking(world, me, path);
  mustHaveDaysLeft(challenge);
  challenge.signedUp.add(me.id);
  return challengeView(world, community, challenge, me);
});

on(`DELETE ${ONE}/signup`, ({ world, me, path }) => {
  const { community, challenge } = taking(world, me, path);
  mustHaveDaysLeft(challenge);
  challenge.signedUp.delete(me.id);
  return challengeView(world, community, challenge, me);
});

on(`POST ${ONE}/checkin`, ({ world, me, path, body }) => {
  const { community, challenge } = taking(world, me, path);
  const earlier = runOf(challenge, Date.now() - CHECKIN_KEPT_MS);
  const run = body?.day === earlier.today ? earlier : runOf(challenge);
  mustHaveDaysLeft(challenge, run);
  const day = run.before + run.today;
  if (day < 1) refuse(409, 'challenge.not_begun', 'This challenge has not begun yet');
  const { assetId, amount = null, aiLabelled = false } = body ?? {};
  if (amount !== null && (typeof amount !== 'number' || !(amount >= 0) || amount > 1e6))
    refuseFields({ path: ['amount'], code: 'invalid_value' });
  if (assetId && assetBy(world, assetId)?.ownerId !== me.id) refuse(404, 'asset.not_found', 'File not found');
  const note = body?.note === undefined ? null : checkText(body, 'note', { min: 0, max: 1000 }) || null;
  if (note || assetId) mustMaySay(community, me, note, challenge.groupId);
  const photoAssetId = assetId ?? null;
  // New words or a new photo stand for themselves. An amount alone, what was sent once more, and the late photo of what
  // came without one join what is there.
  const before = challenge.checkins.find(
    (each) =>
      each.personId === me.id &&
      each.day === day &&
      ((!note && !photoAssetId) ||
        (each.note === note && (each.photoAssetId ?? photoAssetId) === photoAssetId)),
  );
  if (before) {
    before.photoAssetId ??= photoAssetId;
    if (amount !== null) before.amount = (before.amount ?? 0) + amount;
  } else
    challenge.checkins.push({
      id: nextId(),
      personId: me.id,
      day,
      note,
      amount,
      photoAssetId,
      aiLabelled,
      cheeredBy: [],
      createdAt: new Date().toISOString(),
    });
  challenge.signedUp.add(me.id);
  return challengeView(world, community, challenge, me);
});

on(`DELETE ${ONE}/checkins/{checkinId}`, ({ world, me, path }) => {
  const { community, challenge } = challengeBy(world, me, path);
  const { groupId, title, checkins } = challenge;
  const sent = checkins.find(({ id }) => id === path.checkinId);
  if (sent && sent.personId !== me.id) {
    const manages = (['posts.manage', 'moderation.review'] as const).some((right) =>
      may(community, me.id, right, groupId),
    );
    if (!manages) refuse(403, 'message.not_yours', 'Only the author can delete this');
    notify(world, sent.personId, {
      type: 'challenge.checkin_deleted',
      title: asWritten(title),
      body: {
        en: 'The team has deleted a check-in of yours. While the day lasts, you can check in again.',
        hi: 'टीम ने आपका एक चेक-इन हटा दिया है। दिन ख़त्म होने तक आप फिर से चेक-इन कर सकते हैं।',
      },
      communityId: community.id,
      link: `/community/${community.id}/groups/${groupId}/challenges/${challenge.id}`,
    });
  }
  challenge.checkins = checkins.filter((each) => each !== sent);
  return challengeView(world, community, challenge, me);
});

opensFiles.push((world, who, { id }) =>
  world.communities.some((community) =>
    challengesOf(community).some(
      (challenge) =>
        challenge.checkins.some((each) => each.photoAssetId === id && isOfToday(challenge, each)) &&
        mayRead(community, groupBy(community, challenge.groupId), who),
    ),
  ),
);

const CHEER = '/v1/communities/{communityId}/challenges/{challengeId}/checkins/{checkinId}/cheer';

function cheer(
  community: StoredCommunity,
  path: { challengeId: string; checkinId: string },
  me: Person,
  cheered: boolean,
) {
  const challenge = challengesOf(community).find(({ id }) => id === path.challengeId);
  const reads = challenge && mayRead(community, groupBy(community, challenge.groupId), me.id);
  const checkin = reads && challenge.checkins.find(({ id }) => id === path.checkinId);
  if (!checkin) return refuse(404, 'checkin.not_found', 'This check-in is no longer there');
  checkin.cheeredBy = [...checkin.cheeredBy.filter((id) => id !== me.id), ...(cheered ? [me.id] : [])];
  return { cheered };
}

on(`PUT ${CHEER}`, ({ world, me, path }) => cheer(mySide(world, me, path.communityId), path, me, true));
on(`DELETE ${CHEER}`, ({ world, me, path }) => cheer(mySide(world, me, path.communityId), path, me, false));
