import type { DripRule, Lesson, LessonKind } from '@/contract/courses';
import type { LessonChange } from '@/contract/courseWrites';
import type { Strings } from '@/strings/Strings';

import { dripBody, dripReady } from '../drip';
import { type DripPick, dripPickOf, dripRuleOf } from '../editor/dripPick';

export const LESSON_KIND_ORDER: LessonKind[] = [
  'video',
  'pdf',
  'slides',
  'text',
  'quiz',
  'audio',
  'assignment',
];

export const carriesFile = (kind: LessonKind) => ['video', 'audio', 'pdf', 'slides'].includes(kind);
export const isWritten = (kind: LessonKind) => kind === 'text' || kind === 'assignment';

export interface LessonFile {
  /** Of its asset. */
  id: string;
  /** Known only for a file that was just picked. */
  name?: string;
  seconds?: number;
}

/** A lesson while it is written. */
export interface LessonDraft {
  kind: LessonKind;
  title: string;
  file: LessonFile | null;
  markdown: string;
  isPreview: boolean;
  drip: DripPick;
}

export const lessonDraftOf = (lesson: Lesson | undefined, kind: LessonKind = 'video'): LessonDraft => ({
  kind: lesson?.kind ?? kind,
  title: lesson?.title ?? '',
  file: lesson?.assetId ? { id: lesson.assetId, seconds: lesson.durationSeconds || undefined } : null,
  markdown: lesson?.content?.markdown ?? '',
  isPreview: lesson?.isPreview ?? false,
  drip: dripPickOf(lesson?.dripInherited ? null : lesson?.drip),
});

/** Choosing "days later" with nothing typed begins with a week; emptying the field afterwards leaves it empty. */
export const pickDrip = (before: DripPick, next: DripPick): DripPick =>
  next.choice === 'after_days' && next.days === '' && before.days === '' ? { ...next, days: '7' } : next;

/** Less than a day is no value: the save then asks for one. */
export function heldDrip(pick: DripPick): DripRule | null {
  const rule = dripRuleOf(pick);
  return rule?.days && !(Number(pick.days) >= 1) ? { ...rule, days: null } : rule;
}

/** `needsRule`: a release rule without its value stops the save. */
export function lessonProblem(
  draft: LessonDraft,
  needsRule: boolean,
  { authoring }: Pick<Strings, 'authoring'>,
) {
  if (!draft.title.trim()) return authoring.needTitle;
  if (carriesFile(draft.kind) && !draft.file) return authoring.upload;
  return needsRule && !dripReady(heldDrip(draft.drip)) ? authoring.dripNeedsValue : null;
}

/** The file is named only when it is another than `storedAssetId`. */
export function lessonBody(draft: LessonDraft, storedAssetId?: string | null) {
  const { kind, file, markdown, isPreview } = draft;
  const drip = heldDrip(draft.drip);
  return {
    title: draft.title.trim(),
    isPreview,
    ...(file && file.id !== storedAssetId && { assetId: file.id, durationSeconds: file.seconds }),
    ...(isWritten(kind) && { content: { markdown } }),
    ...(dripReady(drip) && { drip: dripBody(drip) }),
  } satisfies LessonChange;
}
