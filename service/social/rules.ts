/*
 * Lets a creator list, add and change the rules that say which posts go to which linked account.
 * What is sent passes through checkFields, which measures it against the community's groups and
 * the formats of the account's provider; answers pass through viewOf, which hides the inner fields
 * and adds the account and the number waiting. The rules live in the lists of socialOf, where the
 * queue's task reads them, so a change here counts from its next run.
 */
import type { SocialFormat, SocialRuleFields, SocialRuleInfo } from '@/contract/social';
import type { AnswerOf } from '../frame/AnswerOf';
import { checkOneOf, checkText } from '../frame/checkField';
import { nextId } from '../frame/ids';
import { keep } from '../frame/keptFor';
import { on } from '../frame/on';
import { refuse, refuseFields } from '../frame/Refusal';
import { mustCreate } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import { socialAccountsOf } from './accounts';
import { postOf, socialOf, type StoredRule, switchOff } from './storedRules';

const FORMATS: Record<string, readonly SocialFormat[]> = {
  instagram: ['reel', 'post', 'carousel'],
  facebook: ['reel', 'post', 'carousel'],
  linkedin: ['post', 'carousel'],
  youtube: ['reel'],
};

/**
 * The account must be found: disconnecting leaves it in the creator's list. Pass the community's
 * creator, since accounts are kept per person and a manager's list wouldn't hold it.
 */
export function accountOf(creator: Person, rule: StoredRule) {
  const { id, handle, provider, status } = socialAccountsOf(creator).find(
    (account) => account.id === rule.accountId,
  )!;
  return { shown: { id, handle, provider }, isConnected: status === 'connected' };
}

function viewOf(
  community: StoredCommunity,
  creator: Person,
  rule: StoredRule,
): AnswerOf<StoredRule, SocialRuleInfo> {
  const { accountId: _accountId, since: _since, ...fields } = rule;
  // Leaves out items whose post was taken down, as the queue's list does, so both give the same
  // number.
  const queue = socialOf(community).queue.filter(
    (item) => item.ruleId === rule.id && postOf(community, item),
  );
  return {
    ...fields,
    communityId: community.id,
    account: accountOf(creator, rule).shown,
    waiting: queue.filter(({ status }) => status === 'waiting').length,
  };
}

function checkFields(community: StoredCommunity, provider: string, sent: SocialRuleFields): SocialRuleFields {
  // Repeated groups are merged, and anything but a list counts as empty. An empty list or a single
  // unknown group refuses the whole change.
  const groupIds = Array.isArray(sent.groupIds) ? [...new Set(sent.groupIds)] : [];
  if (!groupIds.length || !groupIds.every((groupId) => community.groups.some(({ id }) => id === groupId)))
    refuseFields({ path: ['groupIds'], code: 'invalid_value' });
  const pick = checkOneOf(sent, 'pick', ['ask', 'all', 'hashtag']);
  // Stored without its sign: "#Dawn" becomes "Dawn". For the other picks it is null, so a rule
  // moved from "hashtag" to "all" forgets its tag.
  const hashtag = pick === 'hashtag' ? checkText(sent, 'hashtag', { max: 60 }).replace(/^#/, '') : null;
  // The same characters that fits reads from a post; a tag such as "dawn-run" could never match
  // there.
  if (hashtag !== null && !/^[\p{L}\p{M}\p{N}_]+$/u.test(hashtag))
    refuseFields({ path: ['hashtag'], code: 'invalid_format' });
  return { groupIds, format: checkOneOf(sent, 'format', FORMATS[provider] ?? []), pick, hashtag };
}

on('GET /v1/communities/{communityId}/social/rules', ({ world, me, path }) => {
  const community = mustCreate(world, me, path.communityId);
  return { rules: socialOf(community).rules.map((rule) => viewOf(community, me, rule)) };
});

on('POST /v1/communities/{communityId}/social/rules', ({ world, me, path, body }) => {
  const community = mustCreate(world, me, path.communityId);
  const account = socialAccountsOf(me).find(
    ({ id, status }) => id === body.socialAccountId && status === 'connected',
  );
  if (!account) return refuse(409, 'social.not_connected', 'Connect this account first');
  // checkFields runs before keep is called, so refused input leaves no half-made rule. since
  // starts now, which keeps older posts from being lined up.
  const rule = keep(socialOf(community).rules, {
    id: nextId(),
    accountId: account.id,
    ...checkFields(community, account.provider, body),
    enabled: true,
    since: new Date().toISOString(),
  });
  return viewOf(community, me, rule);
});

on('PATCH /v1/communities/{communityId}/social/rules/{ruleId}', ({ world, me, path, body }) => {
  const community = mustCreate(world, me, path.communityId);
  const rule =
    socialOf(community).rules.find(({ id }) => id === path.ruleId) ??
    refuse(404, 'social.not_found', 'This is no longer there');
  const { shown, isConnected } = accountOf(me, rule);
  const { enabled = rule.enabled, ...sent } = body;
  if (typeof enabled !== 'boolean') refuseFields({ path: ['enabled'], code: 'invalid_type' });
  // Asked only when a rule is being switched on; one that is already on can be changed while its
  // account is signed out.
  if (enabled && !rule.enabled && !isConnected)
    refuse(409, 'social.not_connected', 'Connect this account first');
  // Stored values fill in what wasn't sent, and the whole is checked again. Only the four fields
  // from checkFields come back, so an id or accountId in the body never reaches the rule.
  Object.assign(rule, checkFields(community, shown.provider, { ...rule, ...sent }));
  // What was posted while it was off stays where it is.
  if (enabled && !rule.enabled) rule.since = new Date().toISOString();
  // Must follow the line above, which needs the old value to tell switching on from a change to a
  // rule that was on already.
  if (enabled) rule.enabled = true;
  else switchOff(community, ({ id }) => id === rule.id);
  return viewOf(community, me, rule);
});
