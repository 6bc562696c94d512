/*
 * Turns the description of one group into a stored group. The plain fields are copied at once,
 * while messages and members are worked out on first read by `lazily`. Members depend on messages,
 * because how far somebody has read is the time of a real post, so reading the members first also
 * builds the messages.
 */
import type { GroupJoinMode, GroupType } from '@/contract/group';
import { demoId } from '../frame/ids';
import { USUAL_SETTINGS } from './blankGroup';
import { moment } from './clock';
import type { DemoCommunity, DemoGroup } from './demo/DemoCommunity';
import { demoMessages } from './demoMessages';
import { lazily } from './lazily';
import { personId } from './people';
import type { GroupMember, StoredGroup } from './StoredGroup';
import type { StoredMessage } from './StoredMessage';

/**
 * Used only where the description names no mode of its own; `invite` and `synced` have to be asked
 * for there.
 */
const JOIN_MODES: Record<GroupType, GroupJoinMode> = {
  public: 'open',
  broadcast: 'open',
  private: 'approval',
  premium: 'payment',
};

export function demoGroup(
  community: DemoCommunity,
  told: DemoGroup,
  position: number,
  start: number,
): StoredGroup {
  // Links in the demo notifications build this id from the same text, so the wording must match.
  const id = demoId(`group ${community.handle} ${told.key}`);
  const createdAt = moment(told.since ?? community.since, start);

  // Each world has its own, which may be changed: the groups, and below their posts.
  const group = structuredClone({
    id,
    name: told.name,
    description: told.description ?? null,
    type: told.type,
    joinMode: told.joinMode ?? JOIN_MODES[told.type],
    joinQuestion: told.joinQuestion ?? null,
    access: {
      membersCanPost: told.type !== 'broadcast',
      listedOnProfile: told.joinMode !== 'invite',
      manualInvitesAllowed: true,
      liveAdvice: false,
    },
    settings: {
      ...USUAL_SETTINGS,
      mastermind: told.mastermind ?? null,
      ...told.settings,
    },
    mastermind: told.mastermind ?? null,
    syncedPlanIds: told.joinMode === 'synced' ? [demoId(`plan ${community.handle}`)] : [],
    productId: told.price ? demoId(`product ${community.handle} ${told.key}`) : null,
    price: told.price ?? null,
    waitingPricePaise: told.waitingPricePaise,
    memberCap: told.memberCap ?? null,
    position,
    createdAt,
    archivedAt: told.archived ? moment(told.archived, start) : null,
    endsAt: null,
  });
  const { posts } = told;
  return lazily<StoredGroup, 'members' | 'messages'>(group, {
    // The copy comes before `demoMessages`, which puts payloads and poll options into messages as
    // they are.
    messages: () => demoMessages(id, structuredClone(typeof posts === 'function' ? posts() : posts), start),
    // Read through the group, so that this is the very list it keeps, with whatever was changed in
    // it before.
    members: () => membersOf(community, told, createdAt, (group as StoredGroup).messages),
  });
}

/** Those who speak have read up to the unread posts, quiet people up to one of the last. */
function membersOf(
  community: DemoCommunity,
  told: DemoGroup,
  joinedAt: string,
  messages: StoredMessage[],
): GroupMember[] {
  // Comments, scheduled posts and held posts do not count as unread.
  const published = messages.filter(
    ({ parentId, publishedAt, moderationStatus }) =>
      !parentId && publishedAt && moderationStatus === 'approved',
  );
  // Counts from the end, so posts must be listed oldest first. Of 12 posts with 3 unread, `at(-4)`
  // is the ninth. With more unread than posts, the time of joining stands in.
  const readBut = (unread: number) => published.at(-1 - unread)?.publishedAt ?? joinedAt;
  const member = (who: string, readUpTo: string, status: GroupMember['status'] = 'active') => ({
    personId: who,
    status,
    joinedAt,
    mutedUntil: null,
    readUpTo,
  });
  /** Groups without a price have a free door, or let people in by a yes of the team. */
  const free = told.type !== 'premium' && { letInFree: true };
  const joined = told.members ?? community.members;
  // A team member may also be listed among the members; the Set below keeps one entry for each.
  const inside = [community.creator, ...(community.team ?? []).map(({ who }) => who), ...joined];
  // Being listed in `joined` wins over `withTeam`, and the creator gets neither mark unless
  // listed. Quiet people have 0 to 4 posts unread, in turn.
  return [
    ...[...new Set(inside)].map((who) => ({
      ...member(personId(who), readBut(told.missed?.[who] ?? told.unread ?? 0)),
      ...(joined.includes(who) ? free : who !== community.creator && { withTeam: true }),
    })),
    ...(told.pending ?? []).map((who) => member(personId(who), joinedAt, 'pending')),
    ...Array.from({ length: told.quiet ?? community.quiet }, (_, i) => ({
      ...member(personId(i), readBut(i % 5)),
      ...free,
    })),
  ];
}
