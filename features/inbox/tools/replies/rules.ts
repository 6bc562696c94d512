import type { AutoReplyRule } from '@/contract/autoReplies';
import type { Community } from '@/contract/community';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { fetchAutoReplies } from '@/core/queries/autoReplies';
import { ampm } from '@/core/format/callTime';
import { onTopOf } from '@/core/writes/onTopOf';
import type { OthersFirst } from '@/core/writes/othersFirst';
import type { Strings } from '@/strings/Strings';

export const blankRule = (kind: AutoReplyRule['kind']): AutoReplyRule => ({
  kind,
  triggers: [],
  reply: '',
  enabled: true,
});

export const lacksWords = ({ kind, triggers }: AutoReplyRule) => kind === 'keyword' && triggers.length === 0;

export const isComplete = (rule: AutoReplyRule) => !lacksWords(rule) && rule.reply.trim() !== '';

export function ruleTitle(
  { kind, triggers }: AutoReplyRule,
  quiet: Community['quietHours'],
  { automations, inboxSettings }: Strings,
) {
  const words = inboxSettings.replies;
  if (kind === 'first_message') return words.first;
  if (kind === 'after_hours')
    return quiet ? words.after(ampm(quiet.start), ampm(quiet.end)) : words.afterNoHours;
  return triggers.length > 0 ? words.words(triggers.map(automations.quote).join(', ')) : words.noWords;
}

/** Rules have no ids: one is known by what it answers. */
function keyed(rules: AutoReplyRule[]) {
  const named = rules.map((rule) => ({ ...rule, id: [rule.kind, ...rule.triggers].join() }));
  return named.map((rule, at) => {
    const twins = named.slice(0, at).filter(({ id }) => id === rule.id).length;
    return { ...rule, id: `${rule.id} ${twins}` };
  });
}

const toSend = (list: AutoReplyRule[]) =>
  keyed(list.filter(isComplete).map((rule) => ({ ...rule, reply: rule.reply.trim() })));

const textsOf = (rules: ReturnType<typeof toSend>) =>
  Object.fromEntries(rules.map(({ id, reply }) => [id, reply]));

/** Makes `list` of the rules that were `shown`, and leaves what a colleague has saved meanwhile. */
export async function saveRules(
  communityId: string,
  edit: Record<'shown' | 'list', AutoReplyRule[]>,
  othersFirst: OthersFirst,
) {
  const now = { rules: toSend(await fetchAutoReplies(communityId)) };
  const [opened, typed] = [{ rules: toSend(edit.shown) }, { rules: toSend(edit.list) }];
  othersFirst(textsOf(now.rules), { opened: textsOf(opened.rules), typed: textsOf(typed.rules) });
  const edited = onTopOf(now, { opened, typed });
  const call = api.PUT('/v1/communities/{communityId}/inbox/auto-replies', {
    params: { path: { communityId } },
    body: { rules: edited.rules.map(({ id: _id, ...rule }) => rule) },
  });
  return (await answerOf(call)).rules;
}
