/**
 * Labels the tagging of pieces in a photo; countOfMax(2, 5) gives “2 of 5”.
 */
export const look = {
  changePhoto: 'Change photo',
  countOfMax: (count: number, max: number) => `${count} of ${max}`,
  newPiece: 'New piece',
  tapToTag: 'Tap a piece in the photo to tag it',
};
