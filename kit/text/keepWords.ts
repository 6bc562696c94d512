import type { ReactNode } from 'react';

const NO_BREAK = '\u00A0';
const separators = new Set(['·', '•', '—', '–', '|', '/', '-']);

/** The words at the end of a text that only plain spaces part, and the white space behind them. */
function splitTail(text: string) {
  const body = text.replace(/\s+$/, '');
  const lastBreak = Math.max(...[...body.matchAll(/[^\S ]/g)].map((match) => match.index), -1);
  return {
    prefix: body.slice(0, lastBreak + 1),
    run: body.slice(lastBreak + 1),
    end: text.slice(body.length),
  };
}

/** Ties the last words of a text together, so that no short word is left alone on the last line. */
export function keepLastWords(text: string, max = 24) {
  if (text.length < 24) return text;
  const { prefix, run, end } = splitTail(text);
  const lead = /^ */.exec(run)?.[0] ?? '';
  const words = run.slice(lead.length).split(/ +/);
  if (words.length < 3) return text;
  let from = words.length - 2;
  while (from >= 0 && separators.has(words[from] ?? '')) from--;
  if (from < 0) return text;
  const tail = words.slice(from).join(NO_BREAK);
  if (tail.length > max || (words.at(-1)?.length ?? 0) > 14) return text;
  const before = words.slice(0, from).join(' ');
  return `${prefix}${lead}${before}${before ? ' ' : ''}${tail}${end}`;
}

const sticks = (text: string, before: ReactNode) =>
  /^ \S{1,14}$/.test(text) && (typeof before === 'number' || typeof before === 'string');

/** The same for what a text is given as children: its last string is tied. */
export function keepTail(children: ReactNode, max = 24): ReactNode {
  if (typeof children === 'string') return keepLastWords(children, max);
  if (!Array.isArray(children)) return children;
  const at = children.findLastIndex((child) => typeof child === 'string');
  if (at < 0) return children;
  const last = children[at] as string;
  const tied = sticks(last, children[at - 1])
    ? NO_BREAK + last.slice(1)
    : keepLastWords(last, at < children.length - 1 ? 10 : max);
  return children.map((child: ReactNode, index) => (index === at ? tied : child));
}

/** In large letters, longer words that were tied would break in their middle where a column is narrow. */
const TIED_IF_LARGE = 14;

/** A text's children as they are drawn. In a single line nothing breaks. */
export const keepTogether = (children: ReactNode, lines?: number, isLarge = false) =>
  lines === 1 ? children : keepTail(children, isLarge ? TIED_IF_LARGE : undefined);
