/*
 * Builds the stored form of one community from its short demo description. Ids come from texts
 * around the handle, and times are offsets counted from `start`, so one `start` has to serve the
 * whole world. Objects and lists that may change are copied or made anew, and the groups are
 * handed to `demoGroup`.
 */
import { demoId } from '../frame/ids';
import { inDays } from '../frame/indiaDays';
import { moment } from './clock';
import type { DemoCommunity } from './demo/DemoCommunity';
import { demoGroup } from './demoGroup';
import { cast, type Cast, type CastName, personId } from './people';
import { pictureKey } from './pictures';
import type { Membership, StoredCommunity } from './StoredCommunity';

export function demoCommunity(told: DemoCommunity, start: number): StoredCommunity {
  const id = demoId(`community ${told.handle}`);
  // Only named people can be muted; a number gives false here and so null.
  const mutedUntil = (who: CastName | number) => {
    const until = typeof who === 'string' && told.muted?.[who];
    return until ? moment(until, start) : null;
  };
  // Quiet person 0 becomes "Member 101". From 240 on, `personId` wraps round while the membership
  // id does not, so `quiet` should stay below that.
  const member = (who: CastName | number, joinedAt: string): Membership => ({
    id: demoId(`membership ${told.handle} ${who}`),
    personId: personId(who),
    alias: typeof who === 'number' ? `Member ${who + 101}` : aliasOf(cast[who]),
    status: 'active',
    joinedAt,
    silencedUntil: mutedUntil(who),
  });
  const { creator, members, quiet, team = [], exam } = told;
  // An exam in 30 days with 90 planned days has its plan start at day -60. With 28 quiet people,
  // joining is spread from 1 to 184 days.
  return {
    id,
    name: told.name,
    handle: told.handle,
    niche: told.niche,
    theme: told.theme,
    description: told.description,
    rules: told.rules ?? null,
    languages: told.languages ?? ['en', 'hi'],
    links: structuredClone(told.links),
    entry: told.entry ?? 'open',
    avatarKey: pictureKey(`communities/${told.handle}`),
    coverKey: pictureKey(`communities/${told.handle}-cover`),
    memberCountHidden: false,
    communityStatus: told.suspended ? 'suspended' : 'active',
    listedInSearch: true,
    quietHours: told.quietHours && { ...told.quietHours, tz: 'Asia/Kolkata' },
    exam: exam && {
      name: exam.name,
      focus: exam.focus,
      date: inDays(exam.inDays, start),
      planStart: inDays(exam.inDays - exam.plannedDays, start),
    },
    createdAt: moment(told.since, start),
    creatorId: personId(creator),
    members: [
      member(creator, moment(told.since, start)),
      ...members.map((who, i) => member(who, moment(`${200 - i * 9}d`, start))),
      ...Array.from({ length: quiet }, (_, i) =>
        member(i, moment(`${1 + Math.floor((i * 190) / quiet)}d`, start)),
      ),
    ],
    team: team.map(({ who, since, permissions, ...grant }) => ({
      ...grant,
      // Each world has its own, which may be changed.
      permissions: [...permissions],
      personId: personId(who),
      groupIds: [],
      since: moment(since, start),
    })),
    groups: told.groups.map((group, position) => demoGroup(told, group, position, start)),
  };
}

/**
 * Without an alias the first word serves: "Arjun Patel" gives "Arjun".
 */
const aliasOf = ({ alias, name }: Cast) => alias ?? name.split(' ')[0]!;
