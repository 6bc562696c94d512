import type { Comm25Record } from './Comm25Record';

export const comm25Demo: Comm25Record = {
  title: 'Morning sky',
  subPart: '2,140 members',
  div: 'Pinned',
  m: 'Moon times for this month',
  imageAstroCreator: 'people/devika.webp',
  h: 'Devika Menon',
  m2: 'Today, 6:00 am',
  body: 'A quiet day. Finish one old thing before you begin a new one.',
  imageAstroCreator2: 'people/devika.webp',
  h2: 'Devika Menon',
  type: 'Goes out tomorrow, 6:00 am',
  body2: 'The moon changes sign at noon. Keep the big talk for the evening.',
  edit: 'Edit',
  postNow: 'Post now',
  cancel: 'Cancel',
};
