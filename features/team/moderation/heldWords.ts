import { firstName } from '@/core/format/firstName';
import type { HeldItem, ModerationDecision } from '@/contract/moderation';

type PlainWhy = Record<string, string> & { other: string };

const REASONS: [RegExp, string][] = [
  [/phone|contact/i, 'phone_number'],
  [/\b(link|url)s?\b/i, 'link'],
  [/phrase|watched/i, 'custom_phrase'],
  [/scam|spam|fraud/i, 'ai_intent'],
];

/** Why a post was held, in plain words: by what was found in it, else by the reason that was given. */
export function whyHeld(
  { evidence, reason }: Pick<ModerationDecision, 'evidence' | 'reason'>,
  texts: PlainWhy,
) {
  const found = evidence?.hits?.find(({ kind }) => Object.hasOwn(texts, kind))?.kind;
  const key = found ?? REASONS.find(([pattern]) => pattern.test(reason ?? ''))?.[1];
  return (key && texts[key]) || texts.other;
}

export const namesOf = (member: HeldItem['member']) => ({
  name: member?.displayName || member?.alias || '',
  short: firstName(member?.displayName) || member?.alias || '',
});
