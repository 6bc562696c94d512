import type { Course, Lesson, LessonPractice } from '@/contract/courses';

import type { CourseCalls } from '../editor/courseCalls';
import { orderOf } from '../editor/courseOrder';
import { lessonBody, type LessonDraft } from './lessonDraft';

type PracticeChange = 'unchanged' | 'remove' | LessonPractice;

function practiceChange(
  stored: LessonPractice | null | undefined,
  wanted: LessonPractice | null,
): PracticeChange {
  if (!wanted) return stored ? 'remove' : 'unchanged';
  const instructions = wanted.instructions.trim();
  const isSame = instructions === stored?.instructions && wanted.replyDays === stored.replyDays;
  return isSame ? 'unchanged' : { instructions, replyDays: wanted.replyDays };
}

export interface LessonEdit extends LessonDraft {
  /** Where it is to be. */
  moduleId: string;
  practice: LessonPractice | null;
}

/**
 * Saves a lesson, then its place, then its practice task. What was written before a failure stays written, and
 * is remembered: the next try changes the lesson that the first one made.
 */
export function createLessonSaver(
  calls: CourseCalls,
  start: { lesson: Lesson; module: { id: string } } | undefined,
) {
  let stored = start?.lesson;
  let storedModuleId = start?.module.id;

  async function writePractice(lessonId: string, change: PracticeChange) {
    if (change === 'remove') stored = await calls.removePractice(lessonId);
    else if (change !== 'unchanged') stored = await calls.setPractice(lessonId, change);
  }

  async function move(course: Course, lessonId: string, moduleId: string) {
    const modules = orderOf(course).modules.map(({ id, lessonIds }) => {
      const others = lessonIds.filter((each) => each !== lessonId);
      return { id, lessonIds: id === moduleId ? [...others, lessonId] : others };
    });
    await calls.setOrder({ modules });
  }

  return {
    exists: () => stored !== undefined,
    /** Without `draft` a lesson stays what it is, and a new one is no draft. */
    async save(course: Course, edit: LessonEdit, draft?: boolean) {
      const { kind, moduleId } = edit;
      const body = lessonBody(edit, stored?.assetId);
      if (stored) {
        stored = await calls.changeLesson(stored.id, { ...body, draft });
        if (storedModuleId !== moduleId) await move(course, stored.id, moduleId);
      } else {
        stored = await calls.addLesson(moduleId, { ...body, kind, draft: draft ?? false });
      }
      storedModuleId = moduleId;
      await writePractice(stored.id, practiceChange(stored.practice, edit.practice));
    },
  };
}
