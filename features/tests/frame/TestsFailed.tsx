/*
 * Chooses what stands in for a page of tests that failed to load: a members-only gate for a 403,
 * `LoadFailed` for something missing, and `ReadFailed` for the rest, which alone is given
 * `onRetry`.
 */
import { ApiError } from '@/core/api/ApiError';
import { useStrings } from '@/core/locale/useStrings';
import { MembersOnly } from '@/kit/states/MembersOnly';
import { ReadFailed } from '@/kit/states/ReadFailed';
import { isMissing, LoadFailed } from '@/shell/LoadFailed';

import { useTestsCtx } from './useTestsCtx';

interface TestsFailedProps {
  error: unknown;
  onRetry: () => unknown;
}

export function TestsFailed({ error, onRetry }: TestsFailedProps) {
  const { communityId } = useTestsCtx();
  const { gateTitle, gateBody } = useStrings().nicheA.tests;
  // Checked first, so a 403 shows the gate whatever `isMissing` says.
  if (error instanceof ApiError && error.status === 403)
    return <MembersOnly state="members-only" communityId={communityId} title={gateTitle} body={gateBody} />;
  return isMissing(error) ? <LoadFailed error={error} /> : <ReadFailed error={error} onRetry={onRetry} />;
}
