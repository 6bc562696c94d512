/**
 * Asks before a seat is given up; {2} and {3} form a range of days, so the smaller goes first.
 */
export const dialogB02 = {
  subMyTickets: 'My tickets · {0}',
  dialogTitleCancelYourSeat: 'Cancel your seat?',
  dialogBodyFreeCancelIs: 'Free cancel is open until {0}. You get {1} back in {2}–{3} days.',
  actionCancelTicket: 'Cancel ticket',
  actionKeepTicket: 'Keep ticket',
};
