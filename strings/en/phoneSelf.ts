export const phoneSelf = {
  password: 'Your password',
  passwordWhy: 'So that nobody else can do this with your phone.',
  wrongPassword: 'That password is wrong.',
  locked: 'Too many wrong passwords. Try again in 15 minutes.',
  google: 'Confirm with your Google account that it is you.',
  googleWhy: 'Google confirms that it is you when you save.',
  setPassword: 'Set a password first. It keeps your account yours.',
  setPasswordNow: 'Set password',
};
