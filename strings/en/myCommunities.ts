export const myCommunities = {
  scanQr: 'Scan a QR code',
  paymentFailed: 'Payment didn’t go through',
};
