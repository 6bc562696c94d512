/*
 * Makes the questions of the demo tests and daily quizzes. Papers are computed: each position in a
 * subject picks a sum template, feeds it its own number, and wraps the result with wrong options
 * around the right one. Quiz questions come from a fixed table instead. Wording, numbers and
 * options depend only on the arguments.
 */
import type { StoredQuestion } from '@/contract/tests';
import { demoId } from '../frame/ids';

/** Four options with the right one at a place that changes from question to question. */
function asked(
  id: string,
  subject: string,
  body: string,
  right: number,
  explanation: string,
  at: number,
): StoredQuestion {
  // The lower bound keeps this option above zero; at 1 it would equal the right answer, hence the
  // filter.
  const others = [right + 5, Math.max(1, right - 3), right * 2 + 1].filter((each) => each !== right);
  const answer = at % 4;
  const options = others.slice(0, 3).map(String);
  // For 24 at position 1 the others are 29, 21, 49, and the options become 29, 24, 21, 49.
  options.splice(answer, 0, String(right));
  return { id, body, options, answer, explanation, subject };
}

const ARITHMETIC = [
  (n: number) => {
    // These steps keep the result whole: n = 1 asks for 10% of 60, which is 6.
    const [part, of] = [5 * (1 + (n % 8)), 20 * (2 + n)];
    return [`What is ${part}% of ${of}?`, (part * of) / 100, `${of} × ${part} ÷ 100`] as const;
  },
  (n: number) => {
    const [first, step] = [3 + n, 4 + (n % 5)];
    const row = [0, 1, 2, 3].map((at) => first + at * step);
    return [
      `What comes next: ${row.join(', ')}, …?`,
      first + 4 * step,
      `Each number is ${step} more`,
    ] as const;
  },
  (n: number) => {
    const [speed, hours] = [40 + 5 * n, 2 + (n % 3)];
    return [
      `A bus drives ${speed} km an hour. How far does it come in ${hours} hours?`,
      speed * hours,
      `${speed} × ${hours}`,
    ] as const;
  },
];

/** The papers of the demo world: real sums, so that results can be checked by hand. */
export const demoQuestions = (
  key: string,
  subjects: { subject: string; questions: number }[],
): StoredQuestion[] =>
  subjects.flatMap(({ subject, questions }, of) =>
    Array.from({ length: questions }, (_, at) => {
      // Adding the subject's index makes neighbouring subjects start with different templates.
      const [body, right, explanation] = ARITHMETIC[(at + of) % ARITHMETIC.length]!(at);
      return asked(demoId(`question ${key} ${subject} ${at}`), subject, body, right, explanation, at);
    }),
  );

/** The problems of the day, newest first. */
const QUIZZES: [body: string, options: string[], answer: number, explanation: string][] = [
  ['What is 15% of 60?', ['6', '9', '12', '15'], 1, 'Ten per cent are 6, half of that is 3.'],
  ['What is 7 × 12?', ['72', '78', '84', '96'], 2, 'Seven tens and seven twos.'],
  ['Which is larger?', ['3/4', '5/7', 'They are equal'], 0, '21/28 against 20/28.'],
  ['What is 20% of 45?', ['9', '15', '18', '20'], 0, 'A fifth of it.'],
];

/**
 * Takes 0 to 3, the rows of the table; beyond that the destructuring throws.
 */
export function quizQuestion(daysAgo: number): StoredQuestion {
  const [body, options, answer, explanation] = QUIZZES[daysAgo]!;
  return { id: demoId(`question quiz ${daysAgo}`), body, options, answer, explanation, subject: 'General' };
}
