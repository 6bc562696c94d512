/**
 * Headings for free call times and box contents, plus a read button.
 */
export const hubV7CA = {
  howItWorks: 'How it works',
  nextSlots: 'Next free times',
  inTheBox: 'In the box',
  read: 'Read',
};
