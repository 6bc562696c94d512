/**
 * Labels a confirmed ticket that is paid in parts, with a reminder promised before each one.
 */
export const buyEvent11 = {
  subMyTickets: 'My tickets · {0}',
  mStandard0: 'Standard · {0}',
  tagConfirmed: 'Confirmed',
  sectionYourPayments: 'Your payments',
  noteWeRemindYou: 'We remind you before each part is due.',
  actionShowTicket: 'Show ticket',
};
