export const manage = {
  seatsTitle: 'Seats',
  seatsExample: '30',
  waitlist: 'Waiting list',
  seatsTaken: (taken: number, seats: number) => `${taken} of ${seats}`,
  booked: (taken: number, seats: number) => `${taken} of ${seats} seats booked`,
  awaitingDeposit: 'Not paid yet',
  paidFull: 'Paid',
  instLate: (part: string) => `Part ${part} is late`,
  instDue: (part: string, day: string) => `Part ${part} due ${day}`,
  checkedInWord: 'Checked in',
  notYet: 'Not in yet',
  status: {
    cancelled: 'Cancelled',
    sold_out: 'Sold out',
  },
};
