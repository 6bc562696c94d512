import { type QueryKey, useQuery, type UseQueryOptions } from '@tanstack/react-query';
import { useState } from 'react';

/**
 * The record that a form is filled from: `data` comes once it was read after the form opened, as an answer from
 * before would write a colleague's old words back. Until then hand the result to `ListState` or `ManagePageLoading`.
 * Afterwards `data` is the record as it stands. Another record needs another `key` on the component.
 */
export function useOpened<Answer, Data = Answer, Key extends QueryKey = QueryKey>(
  options: UseQueryOptions<Answer, Error, Data, Key>,
) {
  const query = useQuery({ ...options, refetchOnMount: 'always', networkMode: 'always' });
  const [isOpen, setOpen] = useState(false);
  // The old answer counts as fetched after a failed read, and when live news changes it before the read is through.
  const isRead = query.isSuccess && query.isFetchedAfterMount && !query.isFetching;
  if (!isOpen && isRead) setOpen(true);
  return isOpen
    ? { data: query.data, error: null, refetch: query.refetch }
    : { data: undefined, error: query.error, refetch: query.refetch };
}
