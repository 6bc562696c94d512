/**
 * Heads a trip's terms and keeps the traveller's cancelling apart from the organiser's, which
 * returns all the money.
 */
export const buyTravel04 = {
  titleTermsAndCancellation: 'Terms and cancellation',
  subRoadTrip: 'Road trip · {0}',
  purposeReadBeforeYou: 'Read before you book.',
  sectionIfYouCancel: 'If you cancel',
  noteIfWeCancel: 'If we cancel the trip, you get all your money back.',
};
