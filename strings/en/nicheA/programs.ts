export const programs = {
  freeToWatch: (minutes: number | null) => (minutes ? `Free to watch · ${minutes} min` : 'Free to watch'),
  watch: 'Watch',
};
