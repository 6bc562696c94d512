import { courseManage } from './nicheB/courseManage';

export const nicheB = {
  ai: {
    clinic: { composer: 'Ask about your prompt' },
    topicNote: { word: 'Topics keep it tidy.', rest: 'One for each tool works well.' },
    pickNote: { word: 'Share what works.', rest: 'Prompts and tools you use yourself.' },
  },
  channelNext: {
    shareOn: (group: string) => `Share yours in ${group}`,
    ask: 'Ask the creator',
  },
  courseManage,
  filesLocked: (count: number) =>
    count === 1
      ? 'The coach added 1 file. It opens when you pay the fee.'
      : `The coach added ${count} files. They open when you pay the fee.`,
  p25: {
    activityChoice: 'Activity',
    reviewChoice: 'Review',
  },
};
