export const password = {
  minChars: 'At least 8 characters',
  setTitle: 'Set your password',
  setPurpose: 'You use it to sign in on other phones.',
  resetTitle: 'Reset your password',
  resetPurpose: 'We send a code to your phone, then you pick a new one.',
  newPassword: 'New password',
  save: 'Save password',
  saved: 'Password saved',
  sendCode: 'Send code',
  skip: 'Not now',
};
