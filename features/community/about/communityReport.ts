import type { NewReport } from '@/contract/moderation';

/** The real creator's handle goes only with an impersonation. */
export function communityReport(communityId: string, category: string, typedHandle: string): NewReport {
  const realCreatorHandle = category === 'impersonation' && typedHandle.trim().replace(/^@/, '');
  return {
    targetKind: 'community',
    targetId: communityId,
    category,
    ...(realCreatorHandle && { realCreatorHandle }),
  };
}
