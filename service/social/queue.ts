/*
 * Moves posts from a community's groups towards linked accounts, by itself or by a decision. A
 * repeated task first lets the enabled rules line up fitting posts as waiting items, then marks as
 * posted those whose moment has come, or takes the moment away if they may no longer leave
 * unasked. The endpoints list the same queue and let whoever may manage posts decide an item by
 * hand. Items hold only ids, so what is shown comes from the post as it is when read.
 */
import { isForAll } from '@/contract/agreed/isForAll';
import type { AlertPayload } from '@/contract/alertPosts';
import type { SocialQueueItem, SocialQueueStatus } from '@/contract/social';
import { jobFacts } from '../alertPosts/jobFacts';
import { checkOneOf } from '../frame/checkField';
import { everySecond } from '../frame/everySecond';
import { nextId } from '../frame/ids';
import { hasCome } from '../frame/indiaDays';
import { type Asked, on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { sayTo } from '../people/beforeStart';
import { mayManage, personBy } from '../world/access';
import { lastMomentOf } from '../world/lastMomentOf';
import { isByTeam } from '../world/names';
import type { Person } from '../world/Person';
import { previewOf } from '../world/previewOf';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { StoredGroup } from '../world/StoredGroup';
import type { StoredMessage } from '../world/StoredMessage';
import { isArchived } from '../world/seenMessage';
import { openCommunities } from '../world/suspension';
import { jobTitleOf } from '../world/textsOn';
import type { World } from '../world/World';
import { accountOf } from './rules';
import { isUp, postOf, socialOf, type StoredItem, type StoredRule } from './storedRules';

type Needed = 'world' | 'me' | 'path';

const STATUSES = ['waiting', 'posted', 'skipped'] as const;
/** How long a post that goes out by itself can be skipped. */
const NOTICE_MS = 3_600_000;

const jobOn = ({ payload }: StoredMessage) => (payload as AlertPayload | null)?.jobAlert;

/** A job has no card out there: its words take along what it is, and where to apply. */
function wordsOf(post: StoredMessage, creator: Person) {
  const job = jobOn(post);
  // Without a job the post's own text is enough; previewOf steps in only where the body is null.
  if (!job) return post.body ?? previewOf(post);
  const facts = sayTo(creator, jobFacts(post, job).subtitle);
  // Empty parts are dropped before joining, so a job without a note gives three lines, not four
  // with a gap.
  return [`${jobTitleOf(post)} · ${job.experience}`, facts, post.body, job.applyUrl]
    .filter(Boolean)
    .join('\n');
}

/**
 * Gives null once the rule or the post is gone, which socialQueueOf turns into no entry at all.
 */
function viewOf(world: World, community: StoredCommunity, item: StoredItem): SocialQueueItem | null {
  const rule = socialOf(community).rules.find(({ id }) => id === item.ruleId);
  const found = postOf(community, item);
  if (!rule || !found) return null;
  const { id, ruleId, status, decidedAt, goesOutAt } = item;
  const creator = personBy(world, community.creatorId);
  // Other attachments don't count here. Pictures a, b and c give assetId a, and furtherIds b and c
  // for a carousel; for other formats furtherIds stays empty.
  const [first, ...further] = found.post.attachments.filter(({ kind }) => kind === 'image');
  return {
    id,
    ruleId,
    status,
    decidedAt,
    goesOutAt,
    account: accountOf(creator, rule).shown,
    format: rule.format,
    groupName: found.group.name,
    text: wordsOf(found.post, creator),
    paidPartnership: found.post.payload?.paidPartnership === true,
    assetId: first?.assetId ?? null,
    furtherIds: rule.format === 'carousel' ? further.map(({ assetId }) => assetId) : [],
    publishedAt: found.post.publishedAt!,
  };
}

/** Without those whose post was taken down meanwhile. */
export const socialQueueOf = (world: World, community: StoredCommunity) =>
  socialOf(community).queue.flatMap((item) => viewOf(world, community, item) ?? []);

on('GET /v1/communities/{communityId}/social/queue', ({ world, me, path, query }) => {
  const all = socialQueueOf(world, mayManage(world, me, path.communityId, 'posts.manage'));
  const wanted = checkOneOf(query, 'status', STATUSES);
  // Counted over the whole queue, not over the status asked for, so the three numbers are the same
  // whichever list is open.
  const count = (status: SocialQueueStatus) => all.filter((item) => item.status === status).length;
  // Decided items sort by their decision, waiting ones by when the post was published. ISO times
  // sort as text, and comparing b with a puts the newest first.
  const newest = (item: SocialQueueItem) => item.decidedAt ?? item.publishedAt;
  return {
    items: all
      .filter(({ status }) => status === wanted)
      .toSorted((a, b) => newest(b).localeCompare(newest(a))),
    counts: { waiting: count('waiting'), posted: count('posted'), skipped: count('skipped') },
  };
});

/**
 * Posting and skipping share these steps: access first, then whether item, rule and post still
 * exist, then whether the item can still change.
 */
function decide(
  { world, me, path }: Pick<Asked<'POST /v1/communities/{communityId}/social/queue/{itemId}/post'>, Needed>,
  status: 'posted' | 'skipped',
) {
  const community = mayManage(world, me, path.communityId, 'posts.manage');
  const { queue, rules } = socialOf(community);
  const item = queue.find(({ id }) => id === path.itemId);
  const rule = rules.find(({ id }) => id === item?.ruleId);
  if (!item || !rule || !postOf(community, item))
    return refuse(404, 'social.not_found', 'This is no longer there');
  // Whoever asks again after a lost answer finds it done.
  if (item.status !== status) {
    // Reached only if the wanted status differs from the present one: a posted item can't be
    // skipped afterwards, while posting it twice returns the first decision unchanged.
    if (item.status !== 'waiting') refuse(409, 'social.decided', 'This was decided already');
    // Skipping needs no connected account, so a queue can be cleared after a sign-out.
    if (status === 'posted' && !accountOf(personBy(world, community.creatorId), rule).isConnected)
      refuse(409, 'social.not_connected', 'Connect this account first');
    Object.assign(item, { status, decidedAt: new Date().toISOString(), goesOutAt: null });
  }
  // Can't be null here, as rule and post were both found above and nothing has removed them since.
  return viewOf(world, community, item)!;
}

on('POST /v1/communities/{communityId}/social/queue/{itemId}/post', (asked) => decide(asked, 'posted'));
on('POST /v1/communities/{communityId}/social/queue/{itemId}/skip', (asked) => decide(asked, 'skipped'));

function fits({ format, pick, hashtag }: StoredRule, provider: string, post: StoredMessage) {
  const { body, attachments } = post;
  const count = (kind: string) => attachments.filter((each) => each.kind === kind).length;
  // Marks (\p{M}) belong to a tag, or Hindi words would be cut at their vowel signs. Whole tags
  // are compared, so "#dawnrun" doesn't match the rule's "dawn".
  const tags: string[] = body?.toLowerCase().match(/#[\p{L}\p{M}\p{N}_]+/gu) ?? [];
  if (pick === 'hashtag' && !tags.includes(`#${hashtag}`.toLowerCase())) return false;
  if (format === 'reel') return count('video') > 0;
  if (format === 'carousel') return count('image') > 1;
  // A plain post needs a picture on Instagram; elsewhere text or a job is enough.
  return count('image') > 0 || (provider !== 'instagram' && !!(body || jobOn(post)));
}

/** What members write stays in the community: only posts of the creator and the team are taken. */
function lineUp(world: World, community: StoredCommunity, rule: StoredRule) {
  const { queue, rules } = socialOf(community);
  const { shown, isConnected } = accountOf(personBy(world, community.creatorId), rule);
  // The rule's since stays as it is, so if the rule is still on when the account is connected
  // again, posts published in between are lined up then.
  if (!isConnected) return;
  // What an account gets as a reel or a carousel doesn't go there once more as a post with less of it.
  const fuller = rules.filter(
    ({ format, accountId }) => rule.format === 'post' && format !== 'post' && accountId === rule.accountId,
  );
  // An item by one of these rules blocks the post, whatever its status. The rule's own id keeps
  // each run from adding the same post again, and a skipped post from coming back. Fuller rules
  // count even when switched off, so what they took isn't sent again as a plain post.
  const takers = [rule, ...fuller].map(({ id }) => id);
  for (const { id: groupId, messages } of community.groups.filter(({ id }) => rule.groupIds.includes(id)))
    for (const post of messages)
      if (
        isUp(post) &&
        post.publishedAt! > rule.since &&
        isByTeam(community, post) &&
        fits(rule, shown.provider, post) &&
        !queue.some(({ ruleId, messageId }) => takers.includes(ruleId) && messageId === post.id)
      )
        queue.push({
          id: nextId(),
          ruleId: rule.id,
          groupId,
          messageId: post.id,
          status: 'waiting',
          decidedAt: null,
          goesOutAt: rule.pick === 'ask' ? null : new Date(Date.now() + NOTICE_MS).toISOString(),
        });
}

/** It was lined up before its rule was changed, or the post itself: what the rule would leave inside now waits. */
const isStopped = (rule: StoredRule, provider: string, { groupId }: StoredItem, post: StoredMessage) =>
  rule.pick === 'ask' || !rule.groupIds.includes(groupId) || !fits(rule, provider, post);

/** What is said to few, or to children, leaves only by a decision. So does what was taken out of its chat, or is over. */
const isClosed = (group: StoredGroup, post: StoredMessage) =>
  !isForAll(group) || group.settings.kidsGroup === true || isArchived(post) || hasCome(lastMomentOf(post));

everySecond((world) => {
  const now = new Date().toISOString();
  for (const community of openCommunities(world)) {
    const { rules, queue } = socialOf(community);
    // Gives 0 for reels and carousels and 1 for plain posts, so the fuller rules run first. In the
    // other order a post with two pictures would be queued as a plain post before the carousel
    // rule had taken it.
    const isPost = ({ format }: StoredRule) => Number(format === 'post');
    for (const rule of rules.toSorted((a, b) => isPost(a) - isPost(b)))
      if (rule.enabled) lineUp(world, community, rule);
    for (const item of queue) {
      // Items without a moment are passed over. Nothing in this task gives one back, so whatever
      // loses its moment waits for a decision for good.
      const found = item.status === 'waiting' && item.goesOutAt && postOf(community, item);
      if (!found) continue;
      // Rules are switched off but not removed here, so each item still finds its own.
      const rule = rules.find(({ id }) => id === item.ruleId)!;
      const { shown, isConnected } = accountOf(personBy(world, community.creatorId), rule);
      // Asked before the time is compared, so an item that is due and closed in the same run stays
      // inside.
      if (isClosed(found.group, found.post) || isStopped(rule, shown.provider, item, found.post))
        item.goesOutAt = null;
      // The network may have signed the account out meanwhile.
      else if (item.goesOutAt! <= now)
        Object.assign(item, { goesOutAt: null }, isConnected && { status: 'posted', decidedAt: now });
    }
  }
});
