import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import { useMutation } from '@/core/writes/useMutation';

import { optimisticOptions, type OptimisticOptions } from './optimistic';

/** A write that shows at once and takes itself back when the server refuses it. */
export function useOptimisticMutation<T, V = void, E = Error>(options: OptimisticOptions<T, V, E>) {
  const client = useQueryClient();
  const [sendOf] = useState(() => new Map<V, (variables: V) => Promise<T>>());
  return useMutation(optimisticOptions(client, options, sendOf));
}
