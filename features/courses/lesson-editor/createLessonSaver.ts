import type { Course, Lesson, LessonPractice } from '@/contract/courses';
import { bothChanged } from '@/core/writes/bothChanged';
import { changedFields, onTopOf } from '@/core/writes/onTopOf';
import { sameValue } from '@/core/writes/sameValue';
import { says } from '@/core/writes/says';
import { createOnce } from '@/features/selling/createOnce';

import type { CourseCalls } from '../editor/courseCalls';
import { orderOf } from '../editor/courseOrder';
import { findLesson, lessonsOf } from '../outline';
import { lessonBody, type LessonDraft, lessonDraftOf } from './lessonDraft';

const practiceOf = (practice: LessonPractice | null | undefined) =>
  practice ? { instructions: practice.instructions.trim(), replyDays: practice.replyDays } : null;

type PracticeChange = 'unchanged' | 'remove' | LessonPractice;

function practiceChange(stored: Lesson['practice'], wanted: LessonPractice | null): PracticeChange {
  if (!wanted) return stored ? 'remove' : 'unchanged';
  return sameValue(wanted, practiceOf(stored)) ? 'unchanged' : wanted;
}

export interface LessonEdit extends LessonDraft {
  /** Where it is to be. */
  moduleId: string;
  practice: LessonPractice | null;
}

interface Found {
  lesson: Lesson;
  module: { id: string };
}

const editOf = ({ lesson, module }: Found): LessonEdit => ({
  ...lessonDraftOf(lesson),
  moduleId: module.id,
  practice: practiceOf(lesson.practice),
});

/** What two colleagues may be writing at once. */
const textsOf = ({ title, markdown, practice }: LessonEdit) => ({
  title: title.trim(),
  markdown,
  instructions: practice?.instructions ?? '',
});
export type LessonTexts = Partial<ReturnType<typeof textsOf>>;

/**
 * Saves a lesson, then its place, then its practice task. What was written before a failure stays written, and
 * is remembered: the next try changes the lesson that the first one made. Where a colleague has changed the same text
 * meanwhile, nothing is saved at first: it answers their words, and the next try keeps one's own.
 */
export function createLessonSaver(calls: CourseCalls, start: Found | undefined) {
  let stored = start?.lesson;
  let shown = start && editOf(start);
  let seen: LessonTexts = {};
  const once = createOnce(async () => lessonsOf(await calls.read()));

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
    /** What the lesson said when its texts were begun, if that was before the app was ended. */
    beganOn({ title, markdown, practice }: Pick<LessonEdit, 'title' | 'markdown' | 'practice'>) {
      shown &&= { ...shown, title, markdown, practice: practiceOf(practice) };
    },
    /** Without `draft` a lesson stays what it is, and a new one is no draft. */
    async save(course: Course, form: LessonEdit, draft?: boolean): Promise<LessonTexts | null> {
      const typed = { ...form, practice: practiceOf(form.practice) };
      const fresh = stored ? await calls.read() : course;
      const now = stored && findLesson(fresh, stored.id);
      if (now && shown) {
        const texts = { opened: textsOf(shown), typed: textsOf(typed) };
        const others = bothChanged(textsOf(editOf(now)), { ...texts, seen });
        seen = { ...seen, ...others };
        if (others) return others;
      }
      const edit = now && shown ? onTopOf(editOf(now), { opened: shown, typed }) : typed;
      const { kind, moduleId } = edit;
      const body = lessonBody(edit, now?.lesson.assetId);
      if (stored) {
        const { id } = stored;
        // A colleague has deleted it. The platform says so, and the next press makes a new one.
        if (!now) stored = shown = undefined;
        // They may arrive although this save fails.
        seen = { ...seen, ...textsOf(typed) };
        const stands = now ? lessonBody(editOf(now), now.lesson.assetId) : {};
        stored = await calls.changeLesson(id, changedFields({ opened: stands, typed: { ...body, draft } }));
        // What arrived can be taken back, also when the rest fails.
        shown &&= { ...typed, moduleId: shown.moduleId, practice: shown.practice };
        if (now?.module.id !== moduleId) await move(fresh, id, moduleId);
      } else {
        stored = await once({
          create: () => calls.addLesson(moduleId, { ...body, kind, draft: draft ?? false }),
          isIt: (lesson) =>
            says(lesson, { kind, title: body.title, ...(body.content && { content: body.content }) }),
          change: async ({ id }) => {
            const lesson = await calls.changeLesson(id, { ...body, draft: draft ?? false });
            const latest = await calls.read();
            if (findLesson(latest, id)?.module.id !== moduleId) await move(latest, id, moduleId);
            return lesson;
          },
        });
      }
      await writePractice(stored.id, practiceChange(stored.practice, edit.practice));
      shown = typed;
      return null;
    },
  };
}
