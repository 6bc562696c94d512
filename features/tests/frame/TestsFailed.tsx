import { isNotAllowed } from '@/core/api/isNotAllowed';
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
  if (!isNotAllowed(error) && isMissing(error)) return <LoadFailed error={error} />;
  if (!isNotAllowed(error)) return <ReadFailed error={error} onRetry={onRetry} />;
  return <MembersOnly state="members-only" communityId={communityId} title={gateTitle} body={gateBody} />;
}
