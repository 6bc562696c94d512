import type { NewMessage } from '@/contract/groupMessage';
import { repeatAt } from '@/core/format/repeatAt';

export interface QuizForm {
  question: string;
  code: string;
  answers: string[];
  /** The row of the right answer, blank rows counted. */
  right: number | null;
}

export const EMPTY_QUIZ: QuizForm = { question: '', code: '', answers: ['', ''], right: null };

const filled = (answers: readonly string[]) => answers.map((answer) => answer.trim()).filter(Boolean);

export const quizFaults = ({ question, answers, right }: QuizForm) => ({
  question: !question.trim(),
  answers: filled(answers).length < 2,
  same: repeatAt(answers) >= 0,
  right: right === null || !answers[right]?.trim(),
});

/** Blank answers are left out, so the right one may move up. The code keeps its indentation. */
export const quizMessage = ({ question, code, answers, right }: QuizForm): NewMessage => ({
  kind: 'poll',
  ...(code.trim() && { body: code.trimEnd() }),
  attachments: [],
  poll: {
    question: question.trim(),
    options: filled(answers),
    anonymous: true,
    multiple: false,
    correctOption: filled(answers.slice(0, right ?? 0)).length,
  },
  silent: false,
  commentsEnabled: true,
});
