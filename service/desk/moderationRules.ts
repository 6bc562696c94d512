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
  const sent = checkList('rules', body?.rules).map((rule) => checkRule(community, rule));
  const set = ruleSetOf(community);
  // Phrases may do different things, but they are on or off together: there is one switch for them.
  const widePhrases = (rules: Omit<ModerationRule, 'id'>[]) =>
    rules.filter(({ kind, groupId }) => kind === 'custom_phrase' && groupId === null);
  const wereOn = widePhrases(set.rules).some(({ enabled }) => enabled);
  const isSwitched = widePhrases(sent).some(({ enabled }) => enabled !== wereOn);
  // The n-th of a kind and group takes the place of the n-th; what was not sent stays.
  const kept = set.rules.map((rule) => {
    const at = sent.findIndex(({ kind, groupId }) => kind === rule.kind && groupId === rule.groupId);
    return at < 0 ? rule : { id: rule.id, ...sent.splice(at, 1)[0]! };
  });
  const rules = [...kept, ...sent.map((rule) => ({ id: nextId(), ...rule }))];
  for (const rule of widePhrases(rules)) rule.enabled = isSwitched ? !wereOn : wereOn;
  return Object.assign(set, { usingDefaults: false, rules });
});

on(`POST ${MODERATION}/phrases`, ({ world, me, path, body }) => {
  const community = mayManage(world, me, path.communityId, 'moderation.rules');
  const phrase = checkText(body, 'phrase', { max: 100 });
  const wanted = checkRule(community, { ...body, kind: 'custom_phrase', enabled: true });
  const set = ruleSetOf(community);
  const rule =
    set.rules.find(
      ({ kind, action, groupId }) =>
        kind === wanted.kind && action === wanted.action && groupId === wanted.groupId,
    ) ?? keep(set.rules, { id: nextId(), ...wanted });
  for (const each of set.rules)
    if (each.kind === 'custom_phrase' && each.groupId === rule.groupId) each.enabled = true;
  rule.config.phrases = [...new Set([...(rule.config.phrases ?? []), phrase])];
  set.usingDefaults = false;
  return { id: rule.id };
});
