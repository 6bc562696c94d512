import type { ApiErrorBody } from '@/contract/call';
import { toApiError } from '@/core/api/toApiError';
import { useErrorText } from '@/core/api/useErrorText';

/** Why something cannot be had now, in the words that a press would be answered with. Null when it can. */
export function useRefusalText() {
  const explain = useErrorText();
  return (refusal: ApiErrorBody | null | undefined) => (refusal ? explain(toApiError(409, refusal)) : null);
}
