import type { WorkRequest } from '@/contract/workRequests';

import type { useWorkStep } from './useWorkStep';

/** What the pages of both sides get: the creator's `CreatorRequest`, and the member's. */
export interface RequestPageProps {
  communityId: string;
  request: WorkRequest;
  step: ReturnType<typeof useWorkStep>;
}
