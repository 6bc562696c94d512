export const playChoice = {
  title: 'How would you like to pay?',
  purpose: 'You get the same thing either way.',
  play: 'Google Play',
  playMeta: 'With what is saved in your Google account',
  upi: 'UPI, card or net banking',
  upiMeta: 'Straight to zelmora',
  priceLabel: (price: string) => `Costs ${price}`,
  retry: 'Couldn’t reach Google Play. Try again in a moment.',
  undecided: 'Couldn’t start the payment. Check your internet and try again.',
  priceTooLow: 'This costs less than Google Play can charge, so it cannot be bought in the app.',
  notHere: 'This cannot be bought in the app at the moment.',
};
