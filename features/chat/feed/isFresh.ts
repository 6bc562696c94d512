import type { QueryObserverBaseResult } from '@tanstack/react-query';

export type Read = Pick<
  QueryObserverBaseResult,
  'isFetchedAfterMount' | 'isFetching' | 'isSuccess' | 'isStale'
>;

/** A read has ended since the caller came, well or not. Edits of the cache count as reads, but not while one runs. */
export const wasRead = ({ isFetchedAfterMount, isFetching }: Read) => isFetchedAfterMount && !isFetching;

/** The answer is no longer what an earlier visit left, or nothing newer can be had. */
export const isFresh = (read: Read) => wasRead(read) || (read.isSuccess && !read.isStale);
