/**
 * Confirms a booked call; the note promises a full refund up to the start, so it has to agree with
 * the refund rule applied.
 */
export const buyOne04 = {
  titleCallBooked: 'Call booked',
  subPurchases0: 'Purchases · {0}',
  actionJoinOnGoogle: 'Join on Google Meet',
  actionAddToCalendar: 'Add to calendar',
  actionCancelCall: 'Cancel call',
  sectionWhatHappens: 'What happens',
  noteCancelBy1: 'Cancel before the call starts and you get back all that you paid.',
};
