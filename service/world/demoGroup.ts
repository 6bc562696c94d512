import type { GroupJoinMode, GroupType } from '@/contract/group';
import { demoId } from '../frame/ids';
import { moment } from './clock';
import type { DemoCommunity, DemoGroup } from './demo';
import { demoMessages } from './demoMessages';
import { personId } from './people';
import type { GroupMember, StoredGroup } from './StoredGroup';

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
  const id = demoId(`group ${community.handle} ${told.key}`);
  const createdAt = moment(community.since, start);
  const messages = demoMessages(id, told.posts, start);
  const published = messages.filter(
    ({ parentId, publishedAt, moderationStatus }) =>
      !parentId && publishedAt && moderationStatus === 'approved',
  );
  const lastRead = published.at(-1 - (told.unread ?? 0))?.publishedAt ?? createdAt;

  const member = (who: string, readUpTo: string, status: GroupMember['status'] = 'active'): GroupMember => ({
    personId: who,
    status,
    joinedAt: createdAt,
    mutedUntil: null,
    readUpTo,
  });
  const inside = [
    community.creator,
    ...(community.team ?? []).map(({ who }) => who),
    ...(told.members ?? community.members),
  ];
  return {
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
      commentsEnabled: true,
      topicsEnabled: true,
      hiddenIdentities: true,
      screenshotBlock: false,
      copyForwardEnabled: true,
      slowModeSeconds: 0,
      autoPinReactions: null,
      theme: null,
      mastermind: told.mastermind ?? null,
      ...told.settings,
    },
    mastermind: told.mastermind ?? null,
    syncedPlanIds: told.joinMode === 'synced' ? [demoId(`plan ${community.handle}`)] : [],
    productId: told.price ? demoId(`product ${community.handle} ${told.key}`) : null,
    price: told.price ?? null,
    memberCap: told.memberCap ?? null,
    position,
    createdAt,
    archivedAt: told.archived ? moment(told.archived, start) : null,
    endsAt: null,
    members: [
      ...[...new Set(inside)].map((who) => member(personId(who), lastRead)),
      ...(told.pending ?? []).map((who) => member(personId(who), createdAt, 'pending')),
      ...Array.from({ length: told.quiet ?? community.quiet }, (_, i) =>
        member(personId(i), published.at(-1 - (i % 5))?.publishedAt ?? createdAt),
      ),
    ],
    messages,
  };
}
