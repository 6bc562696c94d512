export const newLookLearn = {
  quiz: { accent: 'check' },
  one: { time: 'time', call: '1:1 call', booked: 'Booked' },
  events: {
    purpose: 'Meet the people from your communities.',
    comingUp: 'Coming up',
    kicker: 'Event',
    ticketWord: 'Ticket',
  },
  cohorts: { soonHead: 'Starting soon' },
  bookings: { planWord: 'Plan' },
};
