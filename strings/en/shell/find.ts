import { topicWords } from '../topicWords';

export const find = {
  clear: 'Clear search',
  join: 'Join',
  topics: topicWords,
};

export const wide = {
  find: 'Find communities',
  membersTopic: (members: string, topic: string) => `${members} · ${topic}`,
};
