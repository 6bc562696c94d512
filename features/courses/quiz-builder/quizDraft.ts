import type { Course, QuizQuestion } from '@/contract/courses';
import type { CourseChange } from '@/contract/courseWrites';
import { repeatAt } from '@/core/format/repeatAt';
import { sameValue } from '@/core/writes/sameValue';
import type { Strings } from '@/strings/Strings';

interface Answers {
  options: string[];
  /** Null while none is marked. */
  correct: number | null;
}

export interface QuizDraftQuestion extends Answers {
  kind: QuizQuestion['kind'];
  prompt: string;
  explanation: string;
  /** What it had as the other kind: a slip of the finger loses nothing. */
  setAside?: Answers;
}

export const MOST_QUESTIONS = 100;

export const blank = (): QuizDraftQuestion => ({
  kind: 'choice',
  prompt: '',
  options: ['', ''],
  correct: 0,
  explanation: '',
});

/** A quiz without questions opens with an empty one. */
export const draftQuestions = (questions: QuizQuestion[] = []): QuizDraftQuestion[] =>
  questions.length === 0
    ? [blank()]
    : questions.map(({ kind, prompt, options, correct, explanation }) => ({
        kind: kind === 'truefalse' ? kind : 'choice',
        prompt,
        options: [...options],
        correct: typeof correct === 'number' ? correct : null,
        explanation: explanation ?? '',
      }));

export function withKind(question: QuizDraftQuestion, kind: QuizQuestion['kind']): QuizDraftQuestion {
  if (kind === question.kind) return question;
  const { options, correct, setAside } = question;
  const fresh = { options: kind === 'truefalse' ? ['True', 'False'] : ['', ''], correct: 0 };
  return { ...question, kind, ...(setAside ?? fresh), setAside: { options, correct } };
}

const filled = (options: string[]) => options.map((option) => option.trim()).filter(Boolean);

export function savedQuestion({
  kind,
  prompt,
  options,
  correct,
  explanation,
}: QuizDraftQuestion): QuizQuestion {
  const marked = correct ?? 0;
  return {
    kind,
    prompt: prompt.trim(),
    options: filled(options),
    correct: options[marked]?.trim() ? filled(options.slice(0, marked)).length : 0,
    ...(explanation.trim() && { explanation: explanation.trim() }),
  };
}

type Questions = QuizQuestion[];

/** Questions have no id: one that was changed is another one. The colleague's come last. */
export function withTheirs(now: Questions, { opened, typed }: { opened: Questions; typed: Questions }) {
  const isIn = (list: Questions, one: QuizQuestion) => list.some((each) => sameValue(each, one));
  return [
    ...typed.filter((one) => isIn(now, one) || !isIn(opened, one)),
    ...now.filter((one) => !isIn(opened, one) && !isIn(typed, one)),
  ];
}

export const isComplete = ({ prompt, options, correct }: QuizDraftQuestion) =>
  !!prompt.trim() && correct !== null && filled(options).length >= 2 && repeatAt(options) < 0;

/** What the first unfinished question lacks. Without `needsAnswer` the first option may stand in for a mark. */
export function whyNot(
  questions: QuizDraftQuestion[],
  { authoring }: Pick<Strings, 'authoring'>,
  needsAnswer = true,
) {
  for (const [place, { prompt, options, correct }] of questions.entries()) {
    const needs = (reason: string) => authoring.quizNeeds(place + 1, reason);
    if (!prompt.trim()) return needs(authoring.needPrompt);
    if (filled(options).length < 2) return needs(authoring.needTwoOptions);
    if (repeatAt(options) >= 0) return needs(authoring.needOther);
    if (needsAnswer && (correct === null || !options[correct]?.trim())) return needs(authoring.needAnswer);
  }
  return null;
}

/** Rounded down: at 67, two right answers of three would fail. */
export const percentFor = (passCount: number, questions: number) =>
  Math.floor((100 * Math.min(passCount, questions)) / questions);

export const passCountAt = (passMark: number, questions: number) =>
  Math.max(1, Math.ceil((passMark * questions) / 100));

/** What the phone's editor has chosen; each is missing until it is touched. */
export interface QuizRules {
  passCount?: number;
  certificate?: boolean;
}

/** Null when the course stays as it is. */
export function rulesBody(
  { passCount, certificate }: QuizRules,
  questions: number,
  course: Pick<Course, 'passMark' | 'certificateEnabled'>,
): CourseChange | null {
  const switched = certificate !== undefined && certificate !== course.certificateEnabled;
  if (!passCount && !switched) return null;
  return {
    ...(switched && { certificateEnabled: certificate }),
    ...(switched && certificate && { passMark: course.passMark || 70 }),
    ...(passCount && { passMark: percentFor(passCount, questions) }),
  };
}
