import type { Course, Lesson } from '@/contract/courses';

type Outline = Pick<Course, 'modules'>;

/** Of all modules, in the course's order. */
export const lessonsOf = ({ modules }: Outline) => modules.flatMap(({ lessons }) => lessons);

export const isDone = ({ progress }: Lesson) => !!progress?.completedAt;

/** Where a learner goes on. Whoever writes the course, too, is answered with its drafts. */
export const nextLesson = (course: Outline) =>
  lessonsOf(course).find((lesson) => !isDone(lesson) && !lesson.locked && !lesson.draft);

/** A lesson's length as lists say it: never 0. */
export const minutesOf = (seconds: number) => Math.max(1, Math.round(seconds / 60));

/** A lesson, with the module that holds it. */
export function findLesson({ modules }: Outline, lessonId: string) {
  for (const module of modules) {
    const lesson = module.lessons.find(({ id }) => id === lessonId);
    if (lesson) return { module, lesson };
  }
  return undefined;
}
