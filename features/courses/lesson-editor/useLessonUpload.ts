/*
 * Offers the file types that suit a lesson's kind, uploads the picked file and reports the outcome
 * through callbacks, with a way to pick again after a failure.
 */
import type { LessonKind } from '@/contract/courses';
import { useFileUpload } from '@/media/uploads/useFileUpload';

import type { LessonFile } from './lessonDraft';

const PDF = 'application/pdf';
const SLIDES = [
  'application/vnd.ms-powerpoint',
  'application/vnd.openxmlformats-officedocument.presentationml.presentation',
  PDF,
];

function typesOf(kind: LessonKind) {
  if (kind === 'video') return { types: ['video/*'], usual: 'video/mp4' };
  if (kind === 'audio') return { types: ['audio/*'], usual: 'audio/mpeg' };
  // The hook runs for kinds without a file as well; they fall through to the slide types.
  return { types: kind === 'pdf' ? [PDF] : SLIDES, usual: PDF };
}

/** Picks a lesson's file and uploads it. An upload that is stopped, or whose form is closed, tells nothing. */
export function useLessonUpload(
  kind: LessonKind,
  onUploaded: (file: LessonFile) => void,
  onFailed: (error: unknown, pickAgain: () => void) => void,
) {
  const { upload, pick, stop } = useFileUpload({ purpose: 'lesson', ...typesOf(kind) });
  // A pick that ends without a file calls neither callback.
  const pickFile = (): Promise<void> =>
    pick().then(
      (file) => file && onUploaded(file),
      (error: unknown) => onFailed(error, () => void pickFile()),
    );
  return { upload, pick: pickFile, stop };
}
