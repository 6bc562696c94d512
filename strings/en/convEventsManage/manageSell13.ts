/**
 * Labels a trip's sales figures beside editing, sharing and cancelling it.
 */
export const manageSell13 = {
  subTrips0: 'Trips · {0}',
  labelEdit: 'Edit event',
  statBooked: 'Booked',
  statSeatsLeft: 'Seats left',
  statCollected: 'Collected',
  actionShareTrip: 'Share trip',
  actionCancelTrip: 'Cancel trip',
};
