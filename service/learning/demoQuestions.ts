/*
 * Produces arithmetic questions with computed answers for the demo tests. demoQuestions goes
 * through the subjects and picks a sum from ARITHMETIC by position; asked then adds wrong options
 * and places the right one among them. Nothing is random, so the same key and subjects give the
 * same sums.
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
  // For 2 the wrong options are 7, 1 and 5. A new sum must not come to 1, which leaves only two of
  // them, or to 4, which gives 9 twice.
  const others = [right + 5, Math.max(1, right - 3), right * 2 + 1].filter((each) => each !== right);
  const answer = at % 4;
  const options = others.slice(0, 3).map(String);
  options.splice(answer, 0, String(right));
  return { id, body, options, answer, explanation, subject };
}

const ARITHMETIC = [
  (n: number) => {
    // 5 times 20 is 100, so the result is always whole: n = 1 asks for 10% of 60, which is 6.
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
      // Adding the subject's index shifts the kind of sum, so the second subject opens with a
      // number row where the first opens with a percentage.
      const [body, right, explanation] = ARITHMETIC[(at + of) % ARITHMETIC.length]!(at);
      return asked(demoId(`question ${key} ${subject} ${at}`), subject, body, right, explanation, at);
    }),
  );

export const quizQuestion = (key: string): StoredQuestion => ({
  id: demoId(`question ${key}`),
  body: 'What is 15% of 60?',
  options: ['6', '9', '12', '15'],
  answer: 1,
  explanation: 'Ten per cent are 6, half of that is 3.',
  subject: 'General',
});
