/**
 * Asks for a calendar over the open ticket; the dialog body supplies the word “pickup” after {1}.
 */
export const dialogB05 = {
  titleYourTicket: 'Your ticket',
  subMyTickets: 'My tickets · {0}',
  m01: '{0} · {1}',
  dialogTitleAddToCalendar: 'Add to calendar',
  dialogBody01Pickup: '{0}, {1} pickup. Choose a calendar.',
  actionAdd: 'Add',
  actionNotNow: 'Not now',
};
