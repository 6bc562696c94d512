export const google = {
  continue: 'Continue with Google',
  orPhone: 'or use your phone number',
  unavailable: 'Google sign-in doesn’t work on this phone. Use your phone number.',
  failed: 'Google sign-in didn’t work. Try again, or use your phone number.',
  inAppTitle: 'Open this page in your browser',
  inAppBody: 'Google doesn’t allow signing in from inside another app.',
  inAppBodyIos:
    'Google doesn’t allow signing in from inside another app. Copy the link and open it in Safari.',
  openInChrome: 'Open in Chrome',
  copyLink: 'Copy link',
  linkCopied: 'Link copied',
};
