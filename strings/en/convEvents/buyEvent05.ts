/**
 * Labels a booked trip's page, with sharing, cancelling and the cancellation terms.
 */
export const buyEvent05 = {
  subMyTickets: 'My tickets · {0}',
  sectionIfYouCancel: 'If you cancel',
  actionShareTrip: 'Share trip',
  actionCancelTicket: 'Cancel ticket',
};
