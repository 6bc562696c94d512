/**
 * Heads the end of a booking, with the total as {0} and the number of parts as {1}.
 */
export const buyEvent10 = {
  titleFinishYourBooking: 'Finish your booking',
  subMyTickets: 'My tickets · {0}',
  spanTotal0In: 'Total {0} in {1} parts',
};
