export const commerce = {
  hubCrumb: (community: string) => `Book & buy · ${community}`,
  ago: {
    now: 'just now',
    min: (minutes: number) => `${minutes} min ago`,
    hr: (hours: number) => `${hours} h ago`,
    day: (days: number) => `${days} d ago`,
  },
};
