import { useEffect } from 'react';

/** What the result of an endless query has. */
interface PagedQuery {
  hasNextPage: boolean;
  isFetching: boolean;
  isFetchNextPageError: boolean;
  fetchNextPage: () => unknown;
}

/** Reads on to the last page, for whoever counts or looks through a whole list. A failure stops it. */
export function useAllPages(
  { hasNextPage, isFetching, isFetchNextPageError, fetchNextPage }: PagedQuery,
  wanted = true,
) {
  const goesOn = wanted && hasNextPage && !isFetching && !isFetchNextPageError;
  useEffect(() => {
    if (goesOn) void fetchNextPage();
  }, [goesOn, fetchNextPage]);
}
