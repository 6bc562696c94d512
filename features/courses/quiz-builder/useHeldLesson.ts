import { useState } from 'react';

import type { Course } from '@/contract/courses';
import { useUnsaved } from '@/kit/layout/useUnsaved';

import { findLesson } from '../outline';

/** Whoever writes in a lesson keeps its page when a colleague deletes it. */
export function useHeldLesson(course: Course | undefined, lessonId: string) {
  const now = course && findLesson(course, lessonId);
  const [last, setLast] = useState(now);
  if (now && now.lesson !== last?.lesson) setLast(now);
  const isWriting = useUnsaved();
  return now ?? (isWriting ? last : undefined);
}
