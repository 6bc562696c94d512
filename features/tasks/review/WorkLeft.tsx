/*
 * Draws the end of a list of sent work: a retry after a failed read, a button that reads more, or
 * nothing.
 */
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ReadFailed } from '@/kit/states/ReadFailed';

import type { useMoreWork } from './useMoreWork';

type WorkLeftProps = ReturnType<typeof useMoreWork>['left'] & { shown: number };

/** The way to the sent work that is not read yet. */
export function WorkLeft({ shown, most, error, refetch, isLoading, readMore }: WorkLeftProps) {
  const { common } = useStrings();
  if (error) return <ReadFailed tight error={error} onRetry={refetch} />;
  // With 20 as most, 19 shown hide the button and 20 keep it. While loading it stays, to show its
  // progress.
  if (shown < most && !isLoading) return null;
  return <Button variant="quiet" title={common.more} loading={isLoading} onPress={readMore} />;
}
