import type { QuizQuestion } from '@/contract/courses';

/** The first questions of a quiz, as the inline form holds them. */
export interface TypedQuestion {
  prompt: string;
  options: string[];
  /** The number of the right option, from 1. */
  right: string;
}

export const typedQuestions = (typed: TypedQuestion[]): QuizQuestion[] =>
  typed
    .filter(({ prompt }) => prompt.trim())
    .map(({ prompt, options, right }) => ({
      kind: 'choice',
      prompt: prompt.trim(),
      options: options.map((option) => option.trim()).filter(Boolean),
      correct: Math.max(0, (Number(right) || 1) - 1),
    }));
