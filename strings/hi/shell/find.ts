import type { find as enFind, wide as enWide } from '../../en/shell/find';
import type { HindiOf } from '../../HindiOf';
import { topicWords } from '../topicWords';

export const find: HindiOf<typeof enFind> = {
  clear: 'खोज मिटाएँ',
  join: 'जुड़ें',
  topics: topicWords,
};

export const wide: HindiOf<typeof enWide> = {
  find: 'कम्युनिटी खोजें',
  membersTopic: (members, topic) => `${members} · ${topic}`,
};
