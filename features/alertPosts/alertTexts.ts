import { hashOf } from '@/kit/people/personTone';

export function monogram(name: string) {
  const [first, second] = name.match(/\S+/g) ?? [];
  if (!first) return '?';
  const letters = second ? [...first].slice(0, 1).concat([...second].slice(0, 1)) : [...first].slice(0, 2);
  return letters.join('').toUpperCase();
}

const HUES = ['#0C2451', '#7C3AED', '#0F766E', '#B45309', '#BE185D', '#1D4ED8', '#334155'];

export const monogramHue = (name: string) => HUES[hashOf(name.toLowerCase()) % HUES.length]!;

export const summaryLines = (text: string | null | undefined, most = 4) =>
  (text ?? '')
    .split(/\r\n?|\n/)
    .map((line) => line.replace(/^[\s•*·-]+/, '').trim())
    .filter(Boolean)
    .slice(0, most);

/** Vowel signs belong to their word: without them two Hindi words could look alike. */
const wordsOf = (text: string) =>
  text
    .toLowerCase()
    .replace(/[^\p{L}\p{M}\p{N}]+/gu, ' ')
    .trim();

/** A text, unless one of the others says its words already. */
export function extraText(text: string | null | undefined, ...others: (string | null | undefined)[]) {
  const words = wordsOf(text ?? '');
  const isSaid = others.some((other) => other && ` ${wordsOf(other)} `.includes(` ${words} `));
  return text && words && !isSaid ? text.trim() : null;
}
