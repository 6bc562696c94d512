/**
 * Holds the fixed texts for unlocking the app, with one line for a failed try and another for
 * changed fingerprints or faces.
 */
export const lock = {
  title: 'zelmora is locked',
  body: 'Only you can open it.',
  prompt: 'Unlock zelmora',
  unlock: 'Unlock',
  failed: 'That didn’t work. Try again.',
  unavailable: 'The fingerprints or faces on this phone have changed. Sign out, then sign in again.',
  signOut: 'Sign out',
};
