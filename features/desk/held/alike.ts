import type { EvidenceHit, HeldItem, ModerationDecision } from '@/contract/moderation';

const isHit = (hit: unknown): hit is EvidenceHit =>
  typeof hit === 'object' &&
  hit !== null &&
  typeof (hit as EvidenceHit).start === 'number' &&
  typeof (hit as EvidenceHit).end === 'number';

/** What was found in a post, from its beginning on. */
export function hitsOf({ evidence }: Pick<ModerationDecision, 'evidence'>): EvidenceHit[] {
  const hits: unknown = evidence?.hits;
  return Array.isArray(hits) ? hits.filter(isHit).toSorted((a, b) => a.start - b.start) : [];
}

export const hitKindOf = ({ decision }: HeldItem) => hitsOf(decision)[0]?.kind ?? null;

function wordsOf({ decision, message }: HeldItem) {
  const hit = hitsOf(decision)[0];
  return (hit && (hit.match ?? message?.body?.slice(hit.start, hit.end)))?.trim() ?? '';
}

/** "98•• ••• 210": enough to know a number by, and not to call it. */
export function maskedPhone(text: string) {
  const digits = text.replace(/\D/g, '');
  return digits.length < 7 ? text : `${digits.slice(0, 2)}•• ••• ${digits.slice(-3)}`;
}

export interface Alike {
  kind: string | null;
  /** The other posts that were held for the same thing. */
  others: HeldItem[];
  /** What all of them have, where it is the same. */
  words: string | null;
}

export function alikeOf(item: HeldItem, all: readonly HeldItem[]): Alike {
  const kind = hitKindOf(item);
  const others = kind
    ? all.filter((other) => other.decision.id !== item.decision.id && hitKindOf(other) === kind)
    : [];
  const own = wordsOf(item);
  const shared = own !== '' && others.every((other) => wordsOf(other).toLowerCase() === own.toLowerCase());
  const words = shared ? (kind === 'phone_number' ? maskedPhone(own) : own) : null;
  return { kind, others, words };
}
