/**
 * Labels a booked stay, with a section for what belongs to every night.
 */
export const buyEvent14 = {
  titleYourStay: 'Your stay',
  subMyTickets: 'My tickets · {0}',
  labelShare: 'Share',
  sectionEveryNight: 'Every night',
};
