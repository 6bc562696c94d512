import type { NicheKey } from '@/contract/niche';
import type { Task } from '@/contract/tasks';

import { usePageWords } from './pieces';
import { useAnswerPages } from './useAnswerPages';
import { useSendWork } from './useSendWork';

/**
 * Who prepares for an exam or learns a language writes on paper. In their classes children do, too, and everybody where
 * nobody says what is taught.
 */
const writesOnPaper = (niche: NicheKey | null, { accepts, batchId }: Task) =>
  accepts.includes('image') &&
  (niche === 'exam_prep' ||
    niche === 'languages' ||
    (batchId !== null && ['other', 'parenting_kids'].includes(niche ?? 'other')));

/** What a member sends to a task: a photo of each page where people write on paper, or else one file or a link. */
export function useWork(communityId: string, task: Task) {
  const { community } = usePageWords(communityId);
  const work = useSendWork(communityId, task);
  const answer = useAnswerPages(task);
  const hasPages = answer.pages.length > 0;
  const onPaper = !!community && writesOnPaper(community.niche, task);
  // What is shown is what is sent: the pages, or else one file.
  const others = task.accepts.filter((medium) =>
    hasPages ? medium === 'link' : medium !== 'image' || work.picked?.medium === 'image',
  );
  return {
    ...work,
    pages: onPaper && (hasPages || !work.picked) ? answer : null,
    accepts: onPaper ? others : task.accepts,
    canSend: hasPages ? answer.uploads !== null : work.canSend,
    unsent: hasPages ? null : work.unsent,
    isWaiting: work.uploading || answer.uploading,
    body: () => work.body(answer.uploads),
  };
}
