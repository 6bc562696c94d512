export const ins = {
  ai: {
    ready: 'Your week is summed up',
    readIt: 'Read your week’s summary',
    quietTitle: 'A quiet week',
    readyAsked: (count: number, topic: string) =>
      count === 1 ? `1 member asked about “${topic}”` : `${count} members asked about “${topic}”`,
    readyQuiet: 'Nobody posted. See an idea to get people talking.',
    readyBody: (mood: string) => `The mood was ${mood}. See what to post next.`,
  },
};
