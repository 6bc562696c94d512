import type { NewReport } from '@/contract/moderation';

/** The real creator's handle goes only with an impersonation; a page is never named as its own original. */
export function communityReport(
  communityId: string,
  category: string,
  typedHandle: string,
  pageHandle?: string,
): NewReport {
  const typed = typedHandle.trim().replace(/^@/, '');
  const isItself = typed.toLowerCase() === pageHandle?.toLowerCase();
  const realCreatorHandle = category === 'impersonation' && !isItself && typed;
  return {
    targetKind: 'community',
    targetId: communityId,
    category,
    ...(realCreatorHandle && { realCreatorHandle }),
  };
}
