export const perm = {
  cameraOff: 'Camera is off for zelmora. Turn it on in Settings.',
  micOff: 'Microphone is off for zelmora. Turn it on in Settings.',
  cameraWeb: 'Camera is off for this site. Allow it in your browser.',
  micWeb: 'Microphone is off for this site. Allow it in your browser.',
  openSettings: 'Open Settings',
};
