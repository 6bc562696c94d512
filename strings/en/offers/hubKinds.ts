export const hubKinds = {
  nextSlots: 'Next free times',
};
