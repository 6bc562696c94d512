import { useEffect, useEffectEvent, useState } from 'react';

import type { GroupMessage } from '@/contract/groupMessage';

import type { Topic } from './TopicPicker';

interface Options {
  posts: readonly GroupMessage[];
  topics: readonly Topic[];
  /** There are older messages to read. */
  hasOlder: boolean;
  isReading: boolean;
  readOlder: () => void;
}

/** A screen full of posts. */
const ENOUGH = 12;

/** Narrows a chat to one of its topics, and reads on until there is something to see. */
export function useTopicFilter({ posts, topics, hasOlder, isReading, readOlder }: Options) {
  const [wanted, setFilter] = useState<string | null>(null);
  const topic = topics.find(({ topicId }) => topicId === wanted);
  const filter = topic ? topic.topicId : 'all';
  const shown = topic
    ? posts.filter(({ id, topicId }) => topicId === topic.topicId || id === topic.topicId)
    : posts;
  // Whoever writes wants to see it: a poll has no topic.
  const last = posts.at(-1);
  if (last?.sending && !shown.includes(last)) setFilter('all');

  const isShort = topic && shown.length < Math.min(ENOUGH, topic.count) && hasOlder && !isReading;
  const read = useEffectEvent(readOlder);
  useEffect(() => {
    if (isShort) read();
  }, [isShort]);

  return { filter, setFilter, shown, isChosen: wanted !== null };
}
