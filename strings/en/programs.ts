import { follow } from './programs/follow';
import { manage } from './programs/manage';

export const programs = {
  ...manage,
  ...follow,
  photoSlots: { front: 'Front', side: 'Side', back: 'Back' },
  openPhoto: 'Open photo',
  closePhoto: 'Close',
  ok: 'OK',
  tickFailed: 'That tick wasn’t saved. Try again.',
  title: 'Programs',
  weekdayShort: ['Sun', 'Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat'],
};
