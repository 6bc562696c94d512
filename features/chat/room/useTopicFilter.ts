import { useEffect, useEffectEvent, useState } from 'react';

import type { GroupMessage } from '@/contract/groupMessage';

import { oldestFirst } from '../feed/feedOrder';
import { useTopicPosts } from '../feed/useGroupFeed';
import type { Topic } from './TopicPicker';

interface Options {
  communityId: string;
  groupId: string;
  posts: readonly GroupMessage[];
  topics: readonly Topic[];
}

/** A screen full of posts. */
const ENOUGH = 12;

const timeOf = ({ publishedAt, createdAt }: GroupMessage) => publishedAt ?? createdAt;

/** Narrows a chat to one of its topics. What lies further back than the chat was read comes from the topic's own list. */
export function useTopicFilter({ communityId, groupId, posts, topics }: Options) {
  const [wanted, setFilter] = useState<string | null>(null);
  const topic = topics.find(({ topicId }) => topicId === wanted);
  const filter = topic ? topic.topicId : 'all';
  const older = useTopicPosts(communityId, groupId, topic?.topicId);
  const [first] = posts;
  const before = oldestFirst(older.data?.pages).filter((post) => first && timeOf(post) < timeOf(first));
  const shown = topic
    ? [...before, ...posts].filter(({ id, topicId }) => topicId === topic.topicId || id === topic.topicId)
    : posts;
  // Whoever writes wants to see it: a poll has no topic.
  const last = posts.at(-1);
  if (last?.sending && !shown.includes(last)) setFilter('all');

  const readOlder = () => {
    if (older.hasNextPage && !older.isFetching) void older.fetchNextPage();
  };
  const isShort =
    topic && shown.length < Math.min(ENOUGH, topic.count) && older.hasNextPage && !older.isFetching;
  const read = useEffectEvent(readOlder);
  useEffect(() => {
    if (isShort) read();
  }, [isShort]);

  const isReading = older.isPending || older.isFetchingNextPage;
  return {
    filter,
    setFilter,
    shown,
    isChosen: wanted !== null,
    /** Of the topic that is chosen. */
    older: topic ? { error: older.error, refetch: older.refetch, isReading, readOlder } : null,
  };
}
