/**
 * Names the parts a ticket is paid in and says when one was paid or falls due, from dates that
 * arrive as finished text.
 */
export const ticketParts = {
  showTicket: 'Show ticket',
  part: (label: string, amount: string) => `${label} · ${amount}`,
  partDeposit: 'Deposit',
  partSecond: 'Second part',
  partThird: 'Next part',
  partLast: 'Last part',
  paidOnDate: (date: string, note: string | null) => `Paid on ${date}${note ? ` · ${note}` : ''}`,
  // The caller works out days; 1 gives “1 day late” and 3 gives “3 days late”.
  wasDue: (day: string, days: number) => `Was due ${day} · ${days} ${days === 1 ? 'day' : 'days'} late`,
  dueIn: (day: string, days: number) => `Due ${day} · in ${days} ${days === 1 ? 'day' : 'days'}`,
  dueOn: (day: string) => `Due ${day}`,
  dueNow: 'Due now',
};
