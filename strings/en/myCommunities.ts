export const myCommunities = {
  title: 'My communities',
  rowMeta: 'The plan you are on in each',
  run: 'You run',
  joined: 'You joined',
  order: 'Order',
  orders: { latest: 'Latest', unread: 'Unread', name: 'Name' },
  empty: 'No communities yet',
  emptyBody: 'Join one and it shows here, with what is new.',
  find: 'Find communities',
  scanQr: 'Scan a QR code',
  paymentFailed: 'Payment didn’t go through',
};
