import { grouped } from '../../grouped';

export const shareCard = {
  title: 'Share card',
  purpose: 'A picture with your link and a code to scan.',
  whose: 'Whose card',
  me: 'Me',
  format: 'Where it goes',
  formats: { story: 'Story', post: 'Post', whatsapp: 'WhatsApp', linkedin: 'LinkedIn' },
  look: 'Look',
  looks: { light: 'Light', dark: 'Dark', brand: 'Colour', photo: 'Photo' },
  verified: 'Verified',
  members: (count: number) => (count === 1 ? '1 member' : `${grouped(count)} members`),
  join: 'Scan or open to join',
  making: 'Making…',
  saved: 'Saved',
  sharedHint: 'Put your link beside the picture, so people can tap it.',
  copiedHint: 'Your link is copied. Save the picture and post both.',
  failed: 'The picture could not be made. Try again.',
  noHandle: 'Take a link for your page first. The card leads people there.',
  toPage: 'Take a link',
};
