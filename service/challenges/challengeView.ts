import type { Challenge } from '@/contract/challenge';
import type { AnswerOf } from '../frame/AnswerOf';
import { say } from '../frame/words';
import { removalsOf } from '../groups/joinRequests';
import { DAY_MS } from '../frame/indiaDays';
import { hidingIn } from '../people/hiddenMembers';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import { groupMember, isStaff, mayRead, membershipOf } from '../world/access';
import { playerName } from '../world/names';
import type { World } from '../world/World';
import type { StoredChallenge } from './StoredChallenge';
import { certificateOf, daysDone, isOfToday, runOf, streakOf } from './storedChallenges';

const SOMEBODY = { en: 'Member', hi: 'सदस्य' };

export function challengeView(
  world: World,
  community: StoredCommunity,
  challenge: StoredChallenge,
  me: Person,
): AnswerOf<StoredChallenge, Challenge> {
  const { checkins: _all, closedDays: _closed, signedUp, endedAt, ...record } = challenge;
  const { start, before, today, checkins: all } = runOf(challenge);
  const group = community.groups.find(({ id }) => id === challenge.groupId)!;
  const isIn = (id: string) => groupMember(group, id) !== undefined;
  const wasRemoved = (id: string) => !isIn(id) && removalsOf(group).some(({ personId }) => personId === id);
  // Who has left, was banned or taken out of the group takes no part. Their days are kept for when they come back.
  const checkins = all.filter(
    ({ personId: by }) =>
      by === me.id || isStaff(community, by) || (membershipOf(community, by) && !wasRemoved(by)),
  );
  const ofToday = checkins.filter(({ day }) => day === today);
  const daysOf = (id: string) =>
    [...daysDone(challenge, id)]
      .map((day) => day - before)
      .filter((day) => day >= 1 && day <= challenge.days);
  const people = [...new Set(checkins.map((each) => each.personId))];
  const now = Math.min(today, challenge.days);
  const isOver = today > challenge.days || endedAt !== undefined;
  const keepsAlias = all.some((each) => each.keepsAlias);
  const nameOf = (id: string) => playerName(world, community, group, { authorId: id, keepsAlias }, me);
  const shownAs = (id: string) =>
    challenge.anonymousLeaderboard && id !== me.id ? say(SOMEBODY, me.locale) : nameOf(id);
  const board = people
    .map((id) => ({
      // An open board shows names; an anonymous one shows nobody but the reader.
      alias: shownAs(id),
      isMe: id === me.id,
      // In the end all days count: one that was missed shortly before would put 28 of them behind two.
      streak: isOver ? 0 : streakOf(daysOf(id), now),
      days: daysOf(id).length,
    }))
    .toSorted((a, b) => b.streak - a.streak || b.days - a.days);
  const isShown = ({ personId: by }: { personId: string }) =>
    !hidingIn({ world, community, group }, { authorId: by, keepsAlias }).includes(me.id);
  const isStillOn = isOfToday(challenge, { day: before + today });
  const mine = daysOf(me.id);
  const rank = board.findIndex(({ isMe }) => isMe) + 1 || null;
  return {
    ...record,
    endedAt: endedAt ?? null,
    communityId: community.id,
    groupName: group.name,
    groupJoinMode: group.joinMode,
    productId: null,
    endsAt: new Date(start + challenge.days * DAY_MS).toISOString(),
    today,
    todayTemplate: challenge.dayTemplates.find(({ day }) => day === today) ?? null,
    participants: people.length,
    signedUp: [...signedUp].filter(isIn).length,
    finishers: board.filter(({ days }) => days >= challenge.days).length,
    perfect: board.filter(({ days }) => days >= today).length,
    runStartsAt: new Date(start).toISOString(),
    reward: null,
    checkedInToday: new Set(ofToday.map((each) => each.personId)).size,
    // What people write and send there is for their group.
    todayCheckins: (isStillOn && mayRead(community, group, me.id) ? ofToday.filter(isShown) : []).map(
      ({ personId: by, day: _day, cheeredBy, keepsAlias: _keeps, ...told }) => ({
        ...told,
        // The team may have to help somebody, or to step in.
        alias: isStaff(community, me.id) ? nameOf(by) : shownAs(by),
        isMe: by === me.id,
        cheers: cheeredBy.length,
        cheered: cheeredBy.includes(me.id),
      }),
    ),
    leaderboard: board,
    me: {
      inGroup: isIn(me.id),
      joined: people.includes(me.id),
      // Who left the group signs up anew, and is back in it.
      signedUp: signedUp.has(me.id) && isIn(me.id),
      streak: streakOf(mine, now),
      completedDays: mine,
      doneToday: mine.includes(today),
      badges: [],
      certificate: certificateOf(challenge, me.id),
      total: checkins
        .filter((each) => each.personId === me.id)
        .reduce((sum, { amount }) => sum + (amount ?? 0), 0),
      rank,
      weekRank: rank,
      cheers: checkins
        .filter((each) => each.personId === me.id)
        .reduce((sum, { cheeredBy }) => sum + cheeredBy.length, 0),
      // Those of earlier runs, too: a new week takes nobody's words.
      sent: challenge.checkins
        .filter(({ personId: by, note, photoAssetId }) => by === me.id && (note || photoAssetId))
        .map(({ id, note, photoAssetId, createdAt }) => ({ id, note, photoAssetId, createdAt })),
    },
  };
}
