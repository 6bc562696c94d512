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
  // After a failed read the old answer is still there, and counts as fetched: only a success opens the form.
  if (!isOpen && query.isSuccess && query.isFetchedAfterMount) setOpen(true);
  return isOpen
    ? { data: query.data, error: null, refetch: query.refetch }
    : { data: undefined, error: query.error, refetch: query.refetch };
}
