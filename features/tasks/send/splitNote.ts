/** A note's first sentence as a headline, and the rest. */
export function splitNote(text: string): [headline: string, rest: string | null] {
  const whole = text.trim();
  const [, first, rest] = /^(.*?[.!?])\s+(\S[\s\S]*)$/.exec(whole) ?? [];
  return first && rest ? [first.replace(/\.$/, ''), rest.replace(/\.$/, '')] : [whole, null];
}
