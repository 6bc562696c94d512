/**
 * Presents an event before its tickets go on sale; hTicketsOpen0 needs two values for the opening,
 * in order.
 */
export const buyEvent15 = {
  subEvents0: 'Events · {0}',
  labelShare: 'Share',
  tagNotOnSale: 'Not on sale yet',
  mThreeDaysOf: '{0} seats in all',
  hTicketsOpen0: 'Tickets open {0}, {1}',
  mMembersGetA: 'Set a reminder, so that you do not miss it.',
  spanAsk0: 'Ask {0}',
  actionRemindMe: 'Remind me',
};
