export const muting = {
  muteFailed: 'Could not change alerts. Check your connection and try again.',
  muteShort: 'Mute',
  unmuteShort: 'Unmute',
};

export const reading = {
  count: (count: number) => `${count} read up to here`,
};

export const topics = {
  all: 'All',
  postIn: (topic: string) => `Post in ${topic}`,
  addTopic: 'Topic',
};
