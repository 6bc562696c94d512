export const final1121ChatsMe = {
  time: {
    clock: (time: string, hour: number) => `${time} ${hour < 12 ? 'am' : 'pm'}`,
    yesterday: 'Yesterday',
    dateLocale: 'en-IN',
  },
  tipTitle: 'How messages work',
  tipOnce: 'We show this only once.',
  newN: (count: number) => `${count} new`,
  pageRowMeta: (address: string) => `Your page: ${address}`,
};
