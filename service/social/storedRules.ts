/*
 * Holds the rules and the queue of each community, with demo data for one of them. The endpoints
 * and the repeated task both get the two lists from socialOf and change them in place. An item
 * names its post by ids alone, and postOf finds the post again at each use, so one that was taken
 * down drops out without any clean-up. Rules go off through switchOff, which also deals with what
 * they had lined up.
 */
import type { SocialQueueItem, SocialRuleFields } from '@/contract/social';
import { demoId } from '../frame/ids';
import { keptFor } from '../frame/keptFor';
import { moment } from '../world/clock';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { StoredMessage } from '../world/StoredMessage';

export interface StoredRule extends SocialRuleFields {
  id: string;
  accountId: string;
  enabled: boolean;
  /** Posts from then on are taken. */
  since: string;
}

export interface StoredItem extends Pick<
  SocialQueueItem,
  'id' | 'ruleId' | 'status' | 'decidedAt' | 'goesOutAt'
> {
  /**
   * Needed besides the message, since messages are looked up inside their group.
   */
  groupId: string;
  messageId: string;
}

/** A post that everybody in its group can read. */
export const isUp = (post: StoredMessage) =>
  !post.parentId && post.moderationStatus === 'approved' && post.publishedAt !== null;

/** The post of an item, unless it was taken down meanwhile. */
export function postOf({ groups }: StoredCommunity, { groupId, messageId }: StoredItem) {
  const group = groups.find(({ id }) => id === groupId);
  const post = group?.messages.find(({ id }) => id === messageId);
  return group && post && isUp(post) ? { group, post } : null;
}

const ASKS = demoId('social rule riverside asks');
const GOES_OUT = demoId('social rule riverside goes out');

/** The team's posts with pictures, the newest of them still to be decided. */
function demoQueue({ groups, creatorId }: StoredCommunity): StoredItem[] {
  const posts = groups
    .filter(({ archivedAt, type }) => !archivedAt && type !== 'premium')
    .flatMap(({ id: groupId, messages }) => messages.map((post) => ({ groupId, post })))
    .filter(
      ({ post }) =>
        post.authorId === creatorId && isUp(post) && post.attachments.some(({ kind }) => kind === 'image'),
    )
    .toSorted((a, b) => b.post.publishedAt!.localeCompare(a.post.publishedAt!))
    .slice(0, 4);
  // Matched to the posts by position, the newest first. The cut at four above keeps every post
  // within this list; with fewer posts the last states go unused.
  const states = [
    { ruleId: GOES_OUT, status: 'waiting', decidedAt: null, goesOutAt: moment('+1d 18:00') },
    { ruleId: ASKS, status: 'waiting', decidedAt: null, goesOutAt: null },
    { ruleId: ASKS, status: 'posted', decidedAt: moment('2d 19:10'), goesOutAt: null },
    { ruleId: ASKS, status: 'skipped', decidedAt: moment('6d 08:30'), goesOutAt: null },
  ] as const;
  return posts.map(({ groupId, post }, at) => ({
    id: demoId(`social item riverside ${at}`),
    groupId,
    messageId: post.id,
    ...states[at]!,
  }));
}

const groupsNamed = (...keys: string[]) => keys.map((key) => demoId(`group riverside ${key}`));

const rule = (id: string, own: Partial<StoredRule>): StoredRule => ({
  id,
  accountId: demoId('social instagram'),
  groupIds: [],
  format: 'post',
  pick: 'ask',
  hashtag: null,
  enabled: true,
  since: moment('0m'),
  ...own,
});

/**
 * Callers push into these lists and change their entries, so each call for a community must give
 * the same object.
 */
export const socialOf = keptFor((community: StoredCommunity): { rules: StoredRule[]; queue: StoredItem[] } =>
  community.handle === 'riverside'
    ? {
        rules: [
          rule(ASKS, { groupIds: groupsNamed('updates', 'crew') }),
          rule(GOES_OUT, { groupIds: groupsNamed('updates'), format: 'carousel', pick: 'all' }),
        ],
        queue: demoQueue(community),
      }
    : { rules: [], queue: [] },
);

/** Switches rules off. What they had lined up waits for a decision instead of going out. */
export function switchOff(community: StoredCommunity, isMeant: (rule: StoredRule) => boolean) {
  const { rules, queue } = socialOf(community);
  for (const meant of rules.filter(isMeant)) {
    meant.enabled = false;
    // Needed because the task that sends items out looks at their moment, not at whether the rule
    // is on; without this they would still go.
    for (const item of queue) if (item.ruleId === meant.id) item.goesOutAt = null;
  }
}
