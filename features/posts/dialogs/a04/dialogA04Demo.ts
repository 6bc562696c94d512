/*
 * A sample record that shows the delete dialog already open.
 */
import type { DialogA04Record } from './DialogA04Record';

/**
 * With no dialogBody given, the dialog builds its text from dialogBodyPart, here '2'.
 */
export const dialogA04Demo: DialogA04Record = {
  title: 'Morning runners',
  subPart: 'Riverside Fitness',
  authorPhoto: 'people/arjun.webp',
  h: 'You',
  m: 'Today, 7:10 am · 2 comments',
  body: 'Who runs to the old bridge on Sunday?',
  dialogOpen: true,
  dialogBodyPart: '2',
};
