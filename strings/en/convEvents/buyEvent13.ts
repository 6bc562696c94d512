/**
 * Tells a ticket holder that the community cancelled the trip, and leads on to other trips.
 */
export const buyEvent13 = {
  titleRaftingWeekend: 'Rafting weekend',
  subMyTickets: 'My tickets · {0}',
  tagCancelledByCommunity: 'Cancelled by community',
  t17ThisTripWonT: 'This trip won’t go ahead',
  m01: '{0} · {1}',
  spanAsk0: 'Ask {0}',
  actionSeeOtherTrips: 'See other trips',
};
