import type { LessonKind } from '@/contract/courses';
import type { KitIconName } from '@/kit/icons/kitIcons';

export const LESSON_ICON = {
  video: 'video',
  pdf: 'file',
  slides: 'file',
  text: 'file',
  quiz: 'check',
  assignment: 'upload',
  audio: 'headphones',
} satisfies Record<LessonKind, KitIconName>;

/** The platform may know kinds that this app does not. */
export const lessonIcon = (kind: LessonKind): KitIconName => LESSON_ICON[kind] ?? 'file';
