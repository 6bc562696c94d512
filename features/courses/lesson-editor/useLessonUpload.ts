import { useEffect, useRef, useState } from 'react';

import type { LessonKind } from '@/contract/courses';
import { pickDocuments } from '@/device/pickDocuments';
import type { UploadFile } from '@/device/UploadFile';
import { mediaDurationSeconds } from '@/media/uploads/mediaDurationSeconds';
import { startUpload } from '@/media/uploads/startUpload';

import type { LessonFile } from './lessonDraft';

export interface LessonUpload {
  name: string;
  /** In bytes. */
  sent: number;
  total: number;
}

const PDF = 'application/pdf';
const SLIDES = [
  'application/vnd.ms-powerpoint',
  'application/vnd.openxmlformats-officedocument.presentationml.presentation',
  PDF,
];

/** `usual` stands in for the type of a file whose picker knows none. */
function typesOf(kind: LessonKind) {
  if (kind === 'video') return { accepted: ['video/*'], usual: 'video/mp4' };
  if (kind === 'audio') return { accepted: ['audio/*'], usual: 'audio/mpeg' };
  return { accepted: kind === 'pdf' ? [PDF] : SLIDES, usual: PDF };
}

async function uploadLessonFile(
  file: UploadFile,
  signal: AbortSignal,
  onProgress: (sent: number, total: number) => void,
): Promise<LessonFile> {
  const seconds = await mediaDurationSeconds(file.uri, file.mimeType);
  if (signal.aborted) throw new Error('The upload was stopped');
  const { done, abort } = startUpload(file, 'lesson', onProgress);
  signal.addEventListener('abort', abort);
  return { id: await done, name: file.name, seconds: seconds || undefined };
}

/** Picks a lesson's file and uploads it. An upload that is stopped, or whose form is closed, tells nothing. */
export function useLessonUpload(
  onUploaded: (file: LessonFile) => void,
  onFailed: (error: unknown, pickAgain: () => void) => void,
) {
  const [upload, setUpload] = useState<LessonUpload | null>(null);
  const running = useRef<AbortController | null>(null);
  useEffect(() => () => running.current?.abort(), []);

  function stop() {
    running.current?.abort();
    setUpload(null);
  }

  async function pick(kind: LessonKind) {
    const { accepted, usual } = typesOf(kind);
    const [picked] = await pickDocuments({ types: accepted });
    if (!picked) return;
    stop();
    running.current = new AbortController();
    const { signal } = running.current;
    const show = (sent: number, total: number) => {
      if (!signal.aborted) setUpload({ name: picked.name, sent, total });
    };
    const mimeType = picked.mimeType === 'application/octet-stream' ? usual : picked.mimeType;
    show(0, picked.size ?? 0);
    await uploadLessonFile({ ...picked, mimeType }, signal, show).then(
      (file) => signal.aborted || onUploaded(file),
      (error: unknown) => signal.aborted || onFailed(error, () => void pick(kind)),
    );
    if (!signal.aborted) setUpload(null);
  }

  return { upload, pick, stop };
}
