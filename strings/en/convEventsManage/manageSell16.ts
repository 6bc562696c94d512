/**
 * Labels a bookings list that is split by time: today, upcoming and past.
 */
export const manageSell16 = {
  titleBookings: 'Bookings',
  subSelling0: 'Selling · {0}',
  labelCalendar: 'Calls and hours',
  segToday: 'Today',
  segUpcoming: 'Upcoming',
  segPast: 'Past',
};
