/**
 * Labels for things a member has already bought, with actions to open them.
 */
export const owned = {
  yours: (count: number) => `Yours · ${count}`,
  bought: (date: string) => `Bought on ${date}`,
  download: 'Download',
  open: 'Open',
};
