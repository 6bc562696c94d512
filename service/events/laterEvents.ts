import type { ToldEvent } from './demoEvent';

/** Riverside's events of the coming months, in the states that a sale and a ticket go through. */
export const laterEvents = (): ToldEvent[] => [
  {
    key: 'bib-evening',
    title: 'Dinner with the marathoners',
    when: ['+30d 19:00', '+30d 22:00'],
    location: 'Gangapur Road, Nashik',
    tiers: [{ name: 'Plate', price: 450, sold: 18, closes: '2d 23:59', others: [['arjun', 'refunded']] }],
  },
  {
    key: 'stadium',
    title: 'An hour on the stadium track',
    when: ['+36d 06:00', '+36d 07:00'],
    location: 'Divisional stadium, Nashik',
    picture: 'park-track',
    seats: 8,
    waitlistEnabled: true,
    tiers: [{ name: 'Lane', price: 150, sold: 8, waiting: ['dev', 'arjun'] }],
  },
  {
    key: 'coast',
    kind: 'trip',
    title: 'Konkan beach runs',
    when: ['+45d 06:00', '+47d 20:00'],
    location: 'Guhagar',
    seats: 14,
    deposit: { rupees: 2500, rest: ['+25d 12:00', '+35d 12:00'] },
    cancellationDays: 10,
    tiers: [{ name: 'Shared room', price: 7500, going: ['arjun'], sold: 4 }],
  },
  {
    key: 'vineyard',
    title: 'Vineyard run',
    when: ['+52d 06:30', '+52d 09:30'],
    location: 'Dindori, Nashik',
    tiers: [{ name: 'Entry', price: 399, sold: 9, others: [['arjun', 'pending']] }],
  },
  {
    key: 'winter-relay',
    title: 'Riverside relay',
    description: 'Teams of four, five kilometres each.',
    when: ['+58d 06:00', '+58d 10:00'],
    location: 'Goda Park gate, Nashik',
    picture: 'river-sunrise',
    seats: 80,
    tiers: [
      { name: 'One runner', price: 299, description: 'We find you a team', opens: '+28d 10:00' },
      { name: 'Team of four', price: 999, opens: '+28d 10:00' },
    ],
  },
  {
    key: 'talk-english',
    kind: 'online',
    delivery: 'phone',
    title: 'Talk about your run in English',
    description: 'Six people on one call. Everybody speaks, and nobody is corrected in public.',
    when: ['+62d 19:00', '+62d 19:45'],
    seats: 6,
    cancellationDays: 1,
    tiers: [{ name: 'Entry', price: 99, sold: 2 }],
  },
];
