import type { QuizQuestion } from '@/contract/courses';
import type { Strings } from '@/strings/Strings';

/** The options of a true-or-false question are stored in English, and read in the reader's language. */
export function optionLabel(kind: QuizQuestion['kind'], option: string, strings: Pick<Strings, 'lesson'>) {
  const { quiz } = strings.lesson;
  if (kind !== 'truefalse') return option;
  return { True: quiz.true, False: quiz.false }[option] ?? option;
}
