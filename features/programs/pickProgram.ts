import type { Program, ProgramKind } from '@/contract/programs';
import { byText } from '@/core/format/byText';

/** The program that the member follows now; else one that they finished or can no longer open. */
export function activeProgram<P extends Pick<Program, 'myProgress' | 'locked'>>(
  programs: readonly P[] | undefined,
) {
  const begun = programs?.filter(({ myProgress }) => myProgress && !myProgress.stoppedAt) ?? [];
  return begun.find(({ myProgress, locked }) => !myProgress?.completedAt && !locked) ?? begun[0] ?? null;
}

type Listed = Pick<Program, 'kind' | 'forMe' | 'publishedAt' | 'createdAt'>;

const timeOf = ({ publishedAt, createdAt }: Listed) => publishedAt ?? createdAt;

/** The program that a page about this kind shows. */
export function pickProgram<P extends Listed>(programs: readonly P[] | undefined, kind: ProgramKind) {
  const newestFirst = programs?.toSorted((a, b) => byText(timeOf(b), timeOf(a))) ?? [];
  const offered = newestFirst.filter(({ publishedAt, forMe }) => publishedAt && forMe);
  const isOfKind = (program: P) => program.kind === kind;
  return offered.find(isOfKind) ?? offered[0] ?? newestFirst.find(isOfKind) ?? null;
}
