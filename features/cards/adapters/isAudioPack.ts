import type { Course } from '@/contract/courses';

/** A course that is only listened to. */
export function isAudioPack({ modules }: Pick<Course, 'modules'>) {
  const lessons = modules.flatMap((module) => module.lessons);
  return lessons.length > 0 && lessons.every(({ kind }) => kind === 'audio');
}
