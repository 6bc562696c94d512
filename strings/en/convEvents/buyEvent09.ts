/**
 * Announces an opened seat and makes clear that only choosing to pay costs anything.
 */
export const buyEvent09 = {
  titleASeatOpened: 'A seat opened',
  subMyTickets: 'My tickets · {0}',
  noteNothingIsCharged: 'Nothing is charged unless you choose to pay.',
  actionNotGoing: 'Not going',
};
