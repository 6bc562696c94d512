import { paidPost } from '../chatLines';
export const post = {
  title: 'Title',
  budgetLabel: 'Budget',
  photosHeading: 'Photos',
  paidPartnership: paidPost.paidPartnership,
  photoHeld: 'Sent. Others see your photo once the team has looked at it.',
  openChallenge: 'Open the challenge',
  pick: 'Pick',
  markPick: 'Make it a pick',
  unpick: 'No longer a pick',
  approve: 'Approve',
  reject: 'Reject',
  likes: (count: number) => (count === 1 ? '1 like' : `${count} likes`),
  types: { photo: 'Photo post', recipe: 'Recipe', itinerary: 'Itinerary' },
};
