export const pasteLink = {
  title: 'Have a link or code?',
  purpose: 'Paste the one your creator sent you.',
  field: 'Link or code',
  placeholder: 'Paste it here',
  paste: 'Paste',
  go: 'Open',
  notFound: 'We couldn’t find a community for this. Check the link or code.',
  scanTitle: 'Scan to join',
  scanHold: 'Hold the QR code inside the frame',
  scanPhoto: 'Pick a photo',
  cameraAsk: 'Allow the camera to scan a QR code.',
  cameraAllow: 'Allow camera',
};
