import { createContext, useContext } from 'react';

/** The names of a chat's topics by their ids. */
export const TopicNames = createContext<ReadonlyMap<string, string>>(new Map());

export function useTopicName(id: string | null | undefined) {
  const names = useContext(TopicNames);
  return (id && names.get(id)) || null;
}
