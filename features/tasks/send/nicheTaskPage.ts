import type { NicheKey } from '@/contract/niche';
import type { Task } from '@/contract/tasks';

/** Dancers film themselves, and who prepares for an exam writes on paper: both have a page made for it. */
export function nicheTaskPage(
  niche: NicheKey | null | undefined,
  { kind, accepts }: Pick<Task, 'kind' | 'accepts'>,
): 'dance' | 'answer' | null {
  if (niche === 'music_dance' && accepts.includes('video')) return 'dance';
  return niche === 'exam_prep' && kind === 'answer' && accepts.includes('image') ? 'answer' : null;
}
