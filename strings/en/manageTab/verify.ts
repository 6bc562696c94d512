export const verify = {
  title: 'Verification',
  section: 'Community',
  identityTitle: 'Who you are',
  copyCode: 'Copy your code',
  codeCopied: 'Copied',
  short: { identity: 'Identity', selfie: 'Selfie', bank: 'Bank account', social: 'Social profile' },
  inReview: (step: string) => `${step}: being checked`,
  /** What is still being done for a step. */
  meta: {
    identity: 'We compare your name with your PAN',
    selfie: 'We compare your face with your papers',
    bank: 'We ask your bank whose account it is',
    social: 'We look for your code in your profile',
  },
  passed: {
    identity: 'Your name and PAN match',
    selfie: 'It is you',
    bank: 'The account is yours',
    social: 'We look for your code in your profile',
  },
  passedPan: (last4: string, name: string) => `PAN ending in ${last4} · ${name}`,
  checking: (link: string) => `Your profile: ${link}`,
  verifiedStep: 'Verified',
  verifiedMeta: 'You can sell in all your communities',
  reviewTitle: 'We’re checking your details',
  reviewBody: 'This takes a day at most. We tell you as soon as it is done.',
  keepSelling: 'You can go on selling meanwhile.',
  sellingOpensLater: 'You can sell as soon as this is done.',
  /** Follows an amount. */
  heldThen: ' waits for you until then.',
  numberMismatch: 'The two numbers differ',
};
