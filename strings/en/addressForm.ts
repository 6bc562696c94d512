export const addressForm = {
  addrName: 'Full name',
  addrLine1: 'House and street',
  addrLine2: 'Area or landmark (optional)',
  addrCity: 'City',
  addrState: 'State',
  addrPin: 'PIN code',
  addrPhone: 'Phone (optional)',
  addrPrivate: 'Your address is used only to send your parcel. Other members never see it.',
};
