import { queryOptions } from '@tanstack/react-query';

import type { ModerationRule, ModerationRuleSet, RuleToSave } from '@/contract/moderation';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';
import { onTopOf } from '@/core/writes/onTopOf';

export const fetchRules = (communityId: string) =>
  answerOf(api.GET('/v1/communities/{communityId}/moderation/rules', { params: { path: { communityId } } }));

export const ruleSetQuery = (communityId: string) =>
  queryOptions({
    queryKey: typedKey('communities', communityId, 'moderation', 'rules'),
    queryFn: () => fetchRules(communityId),
  });

export const toSave = ({ id: _id, config, ...rule }: ModerationRule): RuleToSave => ({
  ...rule,
  ...(Object.keys(config).length > 0 && { config }),
});

/**
 * The set as it stands once these rules are saved: the n-th of a kind and group takes the place of the n-th such rule,
 * and what was not sent stays. Default rules are not the community's: their ids go.
 */
export function withRules(before: ModerationRuleSet, rules: RuleToSave[]): ModerationRuleSet {
  const sent = rules.map((rule) => ({ config: {}, groupId: null, ...rule }));
  const draftId = ({ kind, groupId }: Pick<ModerationRule, 'kind' | 'groupId'>) =>
    `draft-${kind}${groupId ? `-${groupId}` : ''}`;
  const kept = before.rules.map((rule) => {
    const at = sent.findIndex(({ kind, groupId }) => kind === rule.kind && groupId === rule.groupId);
    const next = at < 0 ? rule : sent.splice(at, 1)[0]!;
    return { ...next, id: before.usingDefaults ? draftId(rule) : rule.id };
  });
  return { usingDefaults: false, rules: [...kept, ...sent.map((rule) => ({ ...rule, id: draftId(rule) }))] };
}

/** The n-th rule of a kind and group stays the n-th. */
function keyed(rules: RuleToSave[]) {
  const count = new Map<string, number>();
  return rules.map((rule) => {
    const place = `${rule.kind} ${rule.groupId ?? ''}`;
    count.set(place, (count.get(place) ?? 0) + 1);
    return { ...rule, id: `${place} ${count.get(place)}` };
  });
}

/** The rules as they stand now, with what was changed in those that were shown. */
export function rulesOnTopOf(now: ModerationRule[], shown: ModerationRule[], rules: RuleToSave[]) {
  const opened = { rules: keyed(shown.map(toSave)) };
  const merged = onTopOf({ rules: keyed(now.map(toSave)) }, { opened, typed: { rules: keyed(rules) } });
  return merged.rules.map(({ id: _id, ...rule }): RuleToSave => rule);
}

const HOLD_KINDS = ['phone_number', 'link'];

const wideRule = (rules: ModerationRule[], kind: string) =>
  rules.find((rule) => rule.kind === kind && !rule.groupId);

export const isHolding = (rules: ModerationRule[]) =>
  HOLD_KINDS.map((kind) => wideRule(rules, kind)).every((rule) => rule?.enabled && rule.action === 'hold');

/** All rules, after the hold switch was moved. */
export const withHold = (rules: ModerationRule[], enabled: boolean): RuleToSave[] => [
  ...rules.filter(({ groupId, kind }) => groupId || !HOLD_KINDS.includes(kind)).map(toSave),
  ...HOLD_KINDS.map((kind) => {
    const now = wideRule(rules, kind);
    return {
      ...(now && toSave(now)),
      kind,
      groupId: null,
      enabled,
      action: (!enabled && now?.action) || 'hold',
    };
  }),
];

/** All rules, with one of them changed. */
export const withChange = (rules: ModerationRule[], rule: ModerationRule, change: Partial<ModerationRule>) =>
  rules.map((each) => toSave(each === rule ? { ...each, ...change } : each));

/** A new phrase joins the community's own, and switches them on. */
export function withPhrase(rules: ModerationRule[], phrase: string): RuleToSave[] {
  const rule = wideRule(rules, 'custom_phrase');
  const config = { ...rule?.config, phrases: [...(rule?.config.phrases ?? []), phrase] };
  if (rule) return withChange(rules, rule, { enabled: true, config });
  return [
    ...rules.map(toSave),
    { kind: 'custom_phrase', action: 'hold', enabled: true, groupId: null, config },
  ];
}
