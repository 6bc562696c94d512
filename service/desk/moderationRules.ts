/*
 * Reads and changes the rules by which a community's posts are checked. Each route asks for the
 * right "moderation.rules" first. Both ways of writing pass what was sent through `checkRule`,
 * then change the set that `ruleSetOf` gave, in place, and mark it as no longer the default.
 */
import type { ModerationRule, RuleToSave } from '@/contract/moderation';
import { checkOneOf, checkText } from '../frame/checkField';
import { nextId } from '../frame/ids';
import { keep } from '../frame/keptFor';
import { on } from '../frame/on';
import { refuseFields } from '../frame/Refusal';
import { FINDERS, ruleSetOf } from '../chat/phrases';
import { groupBy, mayManage } from '../world/access';
import type { StoredCommunity } from '../world/StoredCommunity';

const MODERATION = '/v1/communities/{communityId}/moderation';
const ACTIONS = ['warn', 'hold'];

const checkList = <T>(field: string, list: T[]) =>
  Array.isArray(list) ? list : refuseFields({ path: [field], code: 'invalid_type', expected: 'array' });

const checkTexts = (field: string, texts: string[]) =>
  checkList(field, texts).map((text) => checkText({ [field]: text }, field, { max: 100 }));

/**
 * Copies only known fields, so anything else that was sent is dropped. `enabled` must be exactly
 * true: 1 or "true" switches the rule off. An empty list of phrases is kept and a threshold of 0
 * too, while a missing one leaves no key. No group means the whole community.
 */
function checkRule(community: StoredCommunity, sent: RuleToSave): Omit<ModerationRule, 'id'> {
  const kind = checkOneOf(sent, 'kind', Object.keys(FINDERS));
  const { phrases, allowDomains, threshold } = sent.config ?? {};
  return {
    kind,
    action: checkOneOf(sent, 'action', ACTIONS),
    enabled: sent.enabled === true,
    groupId: sent.groupId ? groupBy(community, sent.groupId).id : null,
    config: {
      ...(phrases && { phrases: checkTexts('phrases', phrases) }),
      ...(allowDomains && {
        allowDomains: checkTexts('allowDomains', allowDomains).map((domain) => domain.toLowerCase()),
      }),
      ...(typeof threshold === 'number' && { threshold }),
    },
  };
}

on(`GET ${MODERATION}/rules`, ({ world, me, path }) =>
  ruleSetOf(mayManage(world, me, path.communityId, 'moderation.rules')),
);

on(`PUT ${MODERATION}/rules`, ({ world, me, path, body }) => {
  const community = mayManage(world, me, path.communityId, 'moderation.rules');
  // Every rule is checked before the set is touched. A missing list is refused, not read as an
  // empty one.
  const sent = checkList('rules', body?.rules).map((rule) => checkRule(community, rule));
  const set = ruleSetOf(community);
  const widePhrases = (rules: Omit<ModerationRule, 'id'>[]) =>
    rules.filter(({ kind, groupId }) => kind === 'custom_phrase' && groupId === null);
  const phrases = widePhrases(set.rules);
  const wereOn = phrases.some(({ enabled }) => enabled);
  // Has to be taken before the merge below, which removes matched rules from `sent`.
  const [first] = widePhrases(sent);
  // One rule sent for several that do different things is their common switch, which counts when it was moved.
  const isCommon = widePhrases(sent).length === 1 && phrases.length > 1;
  // With two stored rules, one on and one off, `wereOn` is true. Sending false switches both off;
  // sending true changes nothing, and each keeps its own state.
  const switched = isCommon && first!.enabled !== wereOn ? !wereOn : null;
  // The n-th of a kind and group takes the place of the n-th; what was not sent stays.
  const kept = set.rules.map((rule) => {
    const at = sent.findIndex(({ kind, groupId }) => kind === rule.kind && groupId === rule.groupId);
    if (at < 0) return rule;
    // Taking the match out of `sent` lets the next stored rule of that kind and group find the
    // following one. What is left at the end is new and gets an id.
    const [next] = sent.splice(at, 1);
    return { id: rule.id, ...next!, ...(isCommon && next === first && { enabled: rule.enabled }) };
  });
  const rules = [...kept, ...sent.map((rule) => ({ id: nextId(), ...rule }))];
  // Runs after the merge, so that it also reaches the stored rules that were not sent.
  if (switched !== null) for (const rule of widePhrases(rules)) rule.enabled = switched;
  return Object.assign(set, { usingDefaults: false, rules });
});

on(`POST ${MODERATION}/phrases`, ({ world, me, path, body }) => {
  const community = mayManage(world, me, path.communityId, 'moderation.rules');
  const phrase = checkText(body, 'phrase', { max: 100 });
  // `kind` and `enabled` come after the body and override whatever it says about them.
  const wanted = checkRule(community, { ...body, kind: 'custom_phrase', enabled: true });
  const set = ruleSetOf(community);
  const rule =
    set.rules.find(
      ({ kind, action, groupId }) =>
        kind === wanted.kind && action === wanted.action && groupId === wanted.groupId,
    ) ?? keep(set.rules, { id: nextId(), ...wanted });
  rule.enabled = true;
  // The set drops an exact repeat, so adding the same phrase twice leaves one. A phrase that
  // differs in capitals is kept as another.
  rule.config.phrases = [...new Set([...(rule.config.phrases ?? []), phrase])];
  set.usingDefaults = false;
  return { id: rule.id };
});
