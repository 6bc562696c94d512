import {
  // oxlint-disable-next-line no-restricted-imports -- the one place that adds the lock
  useMutation as useUnlockedMutation,
  type DefaultError,
  type MutateOptions,
  type UseMutationOptions,
  type UseMutationResult,
} from '@tanstack/react-query';
import { useState } from 'react';

import { screenReads } from '@/core/api/screenReads';
import { sameAccount } from '@/core/cache/sessionOwner';

import { createWriteLock } from './createWriteLock';

/**
 * The package's `useMutation` with a lock that holds at once: `isPending` is still false when the second of two quick
 * taps comes. What is already on its way is not sent again, and `onSuccess` runs once; other variables (another row
 * of a list) pass.
 */
export function useMutation<T = unknown, E = DefaultError, V = void, Context = unknown>(
  options: UseMutationOptions<T, E, V, Context>,
): UseMutationResult<T, E, V, Context> {
  const result = useUnlockedMutation(options);
  const [locked] = useState(() => lockedCalls(result.mutateAsync));
  return { ...result, ...locked };
}

function lockedCalls<T, E, V, Context>(send: UseMutationResult<T, E, V, Context>['mutateAsync']) {
  const once = createWriteLock();
  const mutateAsync = (variables: V, more?: MutateOptions<T, E, V, Context>) =>
    once(variables, () => {
      // A form builds on the record as it stands now, not on what a screen has just fetched ahead.
      screenReads.drop();
      const isSamePerson = sameAccount();
      const { onError, ...others } = more ?? {};
      const sent = send(variables, others);
      // The package tells of the last press alone, and only while its page is open: on a slow network both are over.
      const tell = onError as ((error: E, variables: V) => unknown) | undefined;
      if (tell) sent.catch((error: E) => isSamePerson() && tell(error, variables));
      return sent;
    });
  return {
    mutateAsync,
    mutate: (variables: V, more?: MutateOptions<T, E, V, Context>) =>
      void mutateAsync(variables, more).catch(() => undefined),
  } as Pick<UseMutationResult<T, E, V, Context>, 'mutate' | 'mutateAsync'>;
}
