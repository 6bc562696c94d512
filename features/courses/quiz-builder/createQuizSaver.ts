import type { Lesson, QuizQuestion } from '@/contract/courses';
import type { NewLesson } from '@/contract/courseWrites';
import { sameValue } from '@/core/writes/sameValue';
import { createOnce } from '@/features/selling/createOnce';

import type { CourseCalls } from '../editor/courseCalls';
import { lessonBody, lessonDraftOf } from '../lesson-editor/lessonDraft';
import { findLesson, lessonsOf } from '../outline';
import { draftQuestions, type QuizDraftQuestion, savedQuestion, withTheirs } from './quizDraft';

/** As these editors would save them: equal questions look equal, whoever wrote them. */
const questionsOf = ({ content }: Pick<Lesson, 'content'>) =>
  content?.questions?.length ? draftQuestions(content.questions).map(savedQuestion) : [];

/** A form with a colleague's questions. One that somebody is still typing stays as it is. */
function formWithTheirs(
  now: QuizQuestion[],
  { opened, typed }: { opened: QuizQuestion[]; typed: QuizDraftQuestion[] },
) {
  const saved = typed.map(savedQuestion);
  const both = withTheirs(now, { opened, typed: saved });
  return both.length === 0
    ? draftQuestions()
    : both.flatMap((one) => typed[saved.indexOf(one)] ?? draftQuestions([one]));
}

/** What a quiz that is made begins with, beside its questions. */
export type NewQuiz = Omit<NewLesson, 'kind' | 'content'>;

/** One that a colleague has deleted is made again as it was. */
export const quizLike = (lesson: Lesson): NewQuiz => ({
  ...lessonBody(lessonDraftOf(lesson)),
  draft: lesson.draft,
});

export interface QuizPlace {
  /** Missing for one that is still to be made. */
  lesson?: Lesson;
  moduleId: string;
}

/** Puts a colleague's questions into the form as it is by then: people type on while it is being saved. */
export type AddTheirs = (typed: QuizDraftQuestion[]) => QuizDraftQuestion[];

/**
 * Saves the questions of a quiz. Where a colleague has changed them meanwhile, nothing is saved at first: it answers
 * what puts theirs beside one's own, and the next try keeps what the form then holds.
 */
export function createQuizSaver(calls: CourseCalls, { lesson, moduleId }: QuizPlace) {
  let storedId = lesson?.id;
  let home = moduleId;
  let opened = lesson ? questionsOf(lesson) : [];
  let sent: typeof opened | undefined;
  const once = createOnce(async () => lessonsOf(await calls.read()));

  return {
    exists: () => storedId !== undefined,
    /** What the quiz held when the form was begun, if that was before the app was ended. */
    beganOn: (questions: QuizQuestion[]) => void (opened = questionsOf({ content: { questions } })),
    async save(typed: QuizDraftQuestion[], fresh: NewQuiz): Promise<AddTheirs | null> {
      const questions = typed.map(savedQuestion);
      const course = await calls.read();
      const now = storedId === undefined ? undefined : findLesson(course, storedId);
      if (now) {
        home = now.module.id;
        const stand = questionsOf(now.lesson);
        const before = opened;
        opened = stand;
        if (![before, sent].some((known) => sameValue(known, stand)))
          return (form) => formWithTheirs(stand, { opened: before, typed: form });
      }
      const content = { questions };
      const change = (id: string) => calls.changeLesson(id, { content });
      sent = questions;
      if (storedId !== undefined) {
        const id = storedId;
        // A colleague has deleted it. The platform says so, and the next press makes a new one.
        if (!now) storedId = undefined;
        storedId = (await change(id)).id;
      } else {
        const module = course.modules.find(({ id }) => id === home) ?? course.modules.at(-1);
        const made = await once({
          create: () => calls.addLesson(module?.id ?? home, { ...fresh, kind: 'quiz', content }),
          isIt: (quiz) =>
            quiz.kind === 'quiz' && quiz.title === fresh.title && sameValue(questionsOf(quiz), questions),
          change: ({ id }) => change(id),
        });
        storedId = made.id;
      }
      opened = questions;
      return null;
    },
  };
}
