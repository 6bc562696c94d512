/*
 * A sample record that shows the hide dialog already open.
 */
import type { DialogA15Record } from './DialogA15Record';

/**
 * The dialog's body and confirming label are spelled out because the dialog has no wording of its
 * own for them.
 */
export const dialogA15Demo: DialogA15Record = {
  title: 'Morning runners',
  subPart: 'Riverside Fitness',
  av: 'RK',
  h: 'Rohit Kulkarni',
  m: '8:45 am',
  body: 'Twenty kilometres before breakfast. Again. Easy.',
  dialogOpen: true,
  dialogTitlePart: 'Rohit',
  dialogBody:
    'You won’t see Rohit’s posts or replies in this community. He isn’t told. You can undo it under Me › Privacy.',
  hideHisPosts: 'Hide his posts',
};
