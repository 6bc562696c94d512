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

const DAYS = 'Mon|Tue|Wed|Thu|Fri|Sat|Sun|सोम|मंगल|बुध|गुरु|शुक्र|शनि|रवि';
const MONTHS = 'Jan|Feb|Mar|Apr|May|Jun|Jul|Aug|Sep|Oct|Nov|Dec|जन|फ़र|मार्च|अप्रैल|मई|जून|जुल|अग|सित|अक्टू|नव|दिस';
const FIGURES = new RegExp(
  [
    `(?:(?:${DAYS}),? )?\\d{1,2} (?:${MONTHS})\\S*(?: \\d{4})?`,
    `(?:${MONTHS})\\S* \\d{4}`,
    '(?:तड़के|सुबह|दोपहर|शाम|रात) \\d\\S*(?: बजे)?',
    '\\d (?:[ap]m|[AP]M|in stock|बजे|मिनट|घंट|दिन|हफ़्त|महीन|साल|किलोमीटर|क्रेडिट|सीट)',
    '₹[\\d.,]+ (?:/ \\S+|lakh|crore|लाख|करोड़)',
  ].join('|'),
  'g',
);

/** Dates, clock times and amounts do not break across lines: "Renews 14 Jan 2027". */
const keepFigure = (text: string) =>
  /\d/.test(text) ? text.replace(FIGURES, (figure) => figure.replaceAll(' ', NO_BREAK)) : text;

const eachText = (children: ReactNode, keep: (text: string) => string): ReactNode => {
  if (typeof children === 'string') return keep(children);
  if (!Array.isArray(children)) return children;
  return children.map((child: ReactNode) => (typeof child === 'string' ? keep(child) : child));
};

/** No line begins with the dot that parts two facts. */
const keepDots = (text: string) => text.replaceAll(' · ', `${NO_BREAK}· `);

/** In large letters, longer words that were tied would break in their middle where a column is narrow. */
const TIED_IF_LARGE = 14;

/** A text's children as they are drawn. In a single line nothing breaks. */
export const keepTogether = (children: ReactNode, lines?: number, isLarge = false) =>
  lines === 1
    ? children
    : eachText(keepTail(eachText(children, keepFigure), isLarge ? TIED_IF_LARGE : undefined), keepDots);
