import { keepPreviousData, useQuery, type UseQueryOptions } from '@tanstack/react-query';
import { useState } from 'react';

import { SENT_MOST } from '@/core/queries/tasks';

/**
 * Sent work is read a hundred at a time: the others come when they are asked for, and what is there stays meanwhile.
 * Each `list` begins anew.
 */
export function useMoreWork<Answer, Key extends readonly unknown[]>(
  list: number,
  read: (most: number) => UseQueryOptions<Answer, Error, Answer, Key>,
) {
  const [asked, setAsked] = useState({ list, most: SENT_MOST });
  const most = asked.list === list ? asked.most : SENT_MOST;
  const isAsked = most > SENT_MOST;
  const query = useQuery(read(SENT_MOST));
  const more = useQuery<Answer, Error, Answer, Key>({
    ...read(most),
    enabled: isAsked,
    placeholderData: keepPreviousData,
  });
  return {
    /** Of the first hundred. */
    query,
    data: (isAsked && more.data) || query.data,
    left: {
      most,
      error: isAsked && !more.data ? more.error : null,
      refetch: more.refetch,
      isLoading: isAsked && more.isPlaceholderData,
      readMore: () => setAsked({ list, most: most + SENT_MOST }),
    },
  };
}
