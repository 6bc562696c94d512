export const polishL = {
  notNow: 'Not now',
  on: 'On',
  variantsPurpose: 'Sizes, colours, and how many you have of each.',
  comingSoon: 'Coming soon',
  purchasesCrumb: 'Purchases',
  invoicePurpose: 'What you paid, and the invoice for it.',
  noOrderTitle: 'We can’t find this order',
  noOrderInvoice: 'The link may be old, or of another account.',
  goToPurchases: 'Go to purchases',
};
