export const post = {
  title: 'Title',
  budgetLabel: 'Budget',
  photosHeading: 'Photos',
  paidPartnership: 'Paid partnership',
  photoHeld: 'Sent. Others see your photo once the team has looked at it.',
  openChallenge: 'Open the challenge',
  types: { photo: 'Photo post', recipe: 'Recipe', itinerary: 'Itinerary' },
};
