import { createContext, use } from 'react';

/** The one message of a list that says how many have read up to it. */
export const ReadMarkAt = createContext<string | null>(null);

export function useReadMarkHere(messageId: string) {
  const marked = use(ReadMarkAt);
  return marked === null || marked === messageId;
}
