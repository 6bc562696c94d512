import type { modq } from '@/strings/en/modq';

type Words = Pick<typeof modq, 'reasonContains' | 'reasonStrikes' | 'reasonCheckDown' | 'hitKinds'>;

/** What the platform calls things that a rule finds, and which text names them. */
const KINDS: Record<string, string> = {
  phone_number: 'phone',
  'phone number': 'phone',
  link: 'link',
  custom_phrase: 'phrase',
  phrase: 'phrase',
  ai_intent: 'intent',
};

/** Why something was decided, as the team reads it. */
export function decisionReasonText(reason: string | null | undefined, words: Words): string {
  const text = reason ?? '';
  const hitKinds: Record<string, string> = words.hitKinds;
  const found = /^contains (.+)$/s.exec(text)?.[1];
  if (found) {
    const named = found.split(', ').map((word) => {
      const key = Object.hasOwn(KINDS, word) ? KINDS[word] : undefined;
      return (key && hitKinds[key]) || word;
    });
    return words.reasonContains(named.join(', '));
  }
  const strikes = /^(\d+) strikes/.exec(text)?.[1];
  if (strikes) return words.reasonStrikes(Number(strikes));
  if (text.startsWith('Looks like an attempt')) return hitKinds.intent ?? text;
  return text.startsWith('Automatic check unavailable') ? words.reasonCheckDown : text;
}
