/**
 * Shows somebody on the waitlist that they have no seat yet, with their place in line, alerts and
 * a way to leave.
 */
export const buyEvent08 = {
  titleYourTicket: 'Your ticket',
  subMyTickets: 'My tickets · {0}',
  mFri0: 'Fri {0} – {1}',
  tagOnTheWaitlist: 'On the waitlist',
  mInLine: 'in line',
  mYouDonTHave: 'You don’t have a seat yet. We’ll tell you when one opens.',
  sectionWhereYouAre: 'Where you are',
  actionAlertsOn: 'Alerts on',
  actionLeaveWaitlist: 'Leave waitlist',
};
