import type { AutoReplyRule } from '@/contract/autoReplies';
import type { Community } from '@/contract/community';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { ampm } from '@/core/format/callTime';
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

/** Replaces all rules with the complete ones of this list. */
export async function saveRules(communityId: string, list: AutoReplyRule[]) {
  const rules = list.filter(isComplete).map((rule) => ({ ...rule, reply: rule.reply.trim() }));
  const call = api.PUT('/v1/communities/{communityId}/inbox/auto-replies', {
    params: { path: { communityId } },
    body: { rules },
  });
  return (await answerOf(call)).rules;
}
