import { grouped } from '../grouped';

export const shareKit = {
  savedToGallery: 'Saved to your photos',
  row: 'Share your community',
  rowHint: 'A link, a card and a QR code',
  published: 'It’s out',
  spread: 'Let people know while it’s new.',
  inGroups: 'Post in your groups',
  postIn: (count: number) => (count > 1 ? `Post in ${count} groups` : 'Post'),
  looksLabel: 'Card look',
  looks: { light: 'Light', dark: 'Dark' },
  onlyYouPost: 'Only you post here',
  members: (count: number) => (count === 1 ? '1 member' : `${grouped(count)} members`),
  posted: (count: number) => (count === 1 ? 'Posted in 1 group' : `Posted in ${count} groups`),
  postFailed: (names: string) => `Couldn’t post in ${names}. Try again.`,
};
